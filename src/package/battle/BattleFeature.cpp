#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"

void registerBattleFeature(ModuleDefine& modules) {
    modules.addController<BattleController>(ModuleID::Battle);
}
