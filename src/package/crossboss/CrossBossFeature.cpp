/*
 * Wires the feature into the module system. The config tables are registered first, then the
 * controller under its module id, and the handle that addController() returns takes the screens.
 * The entrance, the map and the boss view are full screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/crossboss/view/CrossBossAwardViews.h"
#include "package/crossboss/view/CrossBossEntranceView.h"
#include "package/crossboss/view/CrossBossMainView.h"
#include "package/crossboss/view/CrossBossRankViews.h"
#include "package/crossboss/view/CrossBossView.h"

void registerCrossBossFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getCrossCfg, getCrossBossCfg, getCrossBossAwardCfg, getCrossBossHurtAwardCfg);
    auto boss = modules.addController<CrossBossController>(ModuleID::CrossBoss);
    boss.addFullScreen(UI::CrossBossEntranceView);
    boss.addFullScreen(UI::CrossBossMainView);
    boss.addFullScreen(UI::CrossBossView);
    // The smaller screens carry touchClose, which the full ones above leave out.
    boss.addScreen(UI::CrossBossTopThreeView, {.touchClose = true});
    boss.addScreen(UI::CrossBossHurtAwardView, {.touchClose = true});
    boss.addScreen(UI::CrossBossRankView, {.touchClose = true});
    boss.addScreen(UI::CrossBossAwardView, {.touchClose = true});
    boss.addScreen(UI::CrossBossShopView, {.touchClose = true});
}
