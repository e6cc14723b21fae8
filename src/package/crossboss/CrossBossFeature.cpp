#include "core/mvc/ModuleDefine.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/model/CrossBossModel.h"

void registerCrossBossFeature(ModuleDefine& modules) {
    modules.addController<CrossBossController>(ModuleID::CrossBoss);
}
