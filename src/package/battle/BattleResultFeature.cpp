/*
 * Registers the result screens, the harm and buff dialogs and the overlays of a battle with their
 * display options. Screens of one group share an options object, so changing it affects the whole
 * group.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/view/BattleBuffViews.h"
#include "package/battle/view/BattleDuelResultViews.h"
#include "package/battle/view/BattleFailView.h"
#include "package/battle/view/BattleHarmViews.h"
#include "package/battle/view/BattleMatchResultViews.h"
#include "package/battle/view/BattleModeResultViews.h"
#include "package/battle/view/BattleOverlayViews.h"
#include "package/battle/view/BattleSuccView.h"

void registerBattleResultFeature(ModuleDefine& modules) {
    // The controller itself is added in `registerBattleFeature`; this adds further screens to it.
    auto battle = modules.screensOf<BattleController>();
    const ScreenOptions result{.maskColor = {0, 0, 0, 210}};
    battle.addScreen(UI::BattleSuccView, result);
    battle.addScreen(UI::BattleFailView, result);

    battle.addScreen(UI::BattleArenaSuccView, result);
    battle.addScreen(UI::BattleArenaFailView, result);
    battle.addScreen(UI::BattleJzArenaSuccView, result);
    // Keeps the mask of the other results but also closes on a touch, which `result` does not ask
    // for.
    battle.addScreen(UI::BattleJzArenaStepupView, {.touchClose = true, .maskColor = result.maskColor});
    battle.addScreen(UI::BattleTeamArenaSuccView, result);
    battle.addScreen(UI::BattleLshySuccView, result);
    battle.addScreen(UI::BattleLshySuccPveView, result);
    battle.addScreen(UI::BattleWorldbossSuccView, result);
    const ScreenOptions tapResult{.touchClose = true, .maskColor = result.maskColor};
    battle.addScreen(UI::BattleExcursionSuccView, tapResult);
    battle.addScreen(UI::BattleWrangleSuccView, tapResult);

    // No mask colour is given, so these keep the default of `ScreenOptions`.
    const ScreenOptions dialog{.touchClose = true};
    battle.addScreen(UI::BattleHarmView, dialog);
    battle.addScreen(UI::BattleHarmListView, dialog);
    battle.addScreen(UI::BattleBuffListView, dialog);
    battle.addScreen(UI::BattleBuffDetailView, dialog);

    // The overlays use the same order constant as the battle scene and are marked as covering
    // nothing, since they appear along with it.
    const ScreenOptions overlay{.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI, .coversNothing = true};
    battle.addScreen(UI::BattleStartTipView, overlay);
    battle.addScreen(UI::BattleInfoJzView, overlay);
    battle.addScreen(UI::BattleInfoJzFightBossView, overlay);
}
