#include "core/mvc/ModuleDefine.h"
#include "package/crossboss/CrossBossController.h"

void registerCrossBossFeature(ModuleDefine& modules) {
    modules.addController<CrossBossController>(ModuleID::CrossBoss);
}
