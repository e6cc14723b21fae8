/*
 * Registers the journey with the module registry: first its config tables, then its controller,
 * and on the handle that this returns, the controller's screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightAwardViews.h"
#include "package/jzfight/view/JzFightBossViews.h"
#include "package/jzfight/view/JzFightBuffViews.h"
#include "package/jzfight/view/JzFightEnemyView.h"
#include "package/jzfight/view/JzFightShopView.h"
#include "package/jzfight/view/JzFightView.h"

void registerJzFightFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    // Each getter comes from a TABLE line in JzFightTables.h; a new journey table has to be added
    // to this call as well.
    modules.addTables(getJZFightCfg, getJZFightBuffCfg, getJZFightDiffCfg, getJourneyCourseCfg);
    auto journey = modules.addController<JzFightController>(ModuleID::JZFight);
    // The map is the one full screen; the others are added with addScreen.
    journey.addFullScreen(UI::JzFightView);
    journey.addScreen(UI::JzFightEnemyView, {.touchClose = true});
    journey.addScreen(UI::JzFightBossView, {.touchClose = true});
    journey.addScreen(UI::JzFightVideoView, {.touchClose = true});
    journey.addScreen(UI::JzFightBossSkillView, {.touchClose = true});
    // Leaves touchClose at its default, unlike the other addScreen calls here. Keep that
    // difference when copying a line, as this is where the player picks buffs.
    journey.addScreen(UI::JzFightBuffSelectView);
    journey.addScreen(UI::JzFightSelectBuffTipsView, {.touchClose = true});
    journey.addScreen(UI::JzFightPassStarView, {.touchClose = true});
    journey.addScreen(UI::JzFightFistPassAwardView, {.touchClose = true});
    journey.addScreen(UI::JzFightTargetView, {.touchClose = true});
    journey.addScreen(UI::JzFightShopView, {.touchClose = true});
}
