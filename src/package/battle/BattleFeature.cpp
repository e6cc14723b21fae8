#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleTables.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/view/BattleScene.h"

void registerBattleFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getBattleRoundCfg, getBuffCfg, getBuffSceneShowCfg, getTalkCfg);
    auto battle = modules.addController<BattleController>(ModuleID::Battle);
    // The scene plays the music of its battle itself. No other screen's begins before it has closed.
    battle.addScreen(UI::BattleScene, {.style = UIStyle::FULLSCREEN,
                                       .order = UI_ORDER_BATTLESCENE_UI,
                                       .music = ScreenMusic{},
                                       .hidesMainCity = true});
}
