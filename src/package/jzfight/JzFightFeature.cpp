#include "core/mvc/ModuleDefine.h"
#include "package/jzfight/JzFightController.h"

void registerJzFightFeature(ModuleDefine& modules) {
    modules.addController<JzFightController>(ModuleID::JZFight);
}
