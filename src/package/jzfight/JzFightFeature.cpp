#include "core/mvc/ModuleDefine.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/model/JzFightModel.h"

void registerJzFightFeature(ModuleDefine& modules) {
    modules.addController<JzFightController>(ModuleID::JZFight);
}
