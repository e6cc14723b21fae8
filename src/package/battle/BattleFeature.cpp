#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleTables.h"
#include "package/battle/model/BattleModel.h"

void registerBattleFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getBattleRoundCfg, getBuffCfg, getBuffSceneShowCfg, getTalkCfg);
    modules.addController<BattleController>(ModuleID::Battle);
}
