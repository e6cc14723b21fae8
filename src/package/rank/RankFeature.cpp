/*
 * Registers the leaderboard feature: its config tables, its controller and its screens. The
 * screens are added through the handle that `addController` returns, so the controller has to come
 * first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/rank/RankController.h"
#include "package/rank/RankTables.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/view/RankActivityViews.h"
#include "package/rank/view/RankAwardViews.h"
#include "package/rank/view/RankGuildView.h"
#include "package/rank/view/RankPlayerBoards.h"
#include "package/rank/view/RankView.h"
#include "package/rank/view/RankWishHotView.h"

void registerRankFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getRankTaskAwardCfg, ConfigManager::getWishWellAwardsCfg);
    auto ranks = modules.addController<RankController>(ModuleID::Rank);
    // `RankController` opens screens by these same ids, so a new board needs an entry here as well
    // as an opener there.
    ranks.addScreen(UI::RankView);
    ranks.addPages(UI::RankListView);
    // The two goal screens are the ones that set `touchClose`; the boards keep the default.
    ranks.addScreen(UI::RankAwardView, {.touchClose = true});
    ranks.addScreen(UI::RankTopFiveView, {.touchClose = true});
    ranks.addScreen(UI::RankDramaView);
    ranks.addScreen(UI::RankTrialTowerView);
    ranks.addScreen(UI::RankHightTowerView);
    ranks.addScreen(UI::RankArenaView);
    ranks.addScreen(UI::RankFightView);
    ranks.addScreen(UI::RankAdventureView);
    ranks.addScreen(UI::RankGuildView);
    ranks.addScreen(UI::RankActivityView);
    ranks.addScreen(UI::RankActivityTwoView);
    ranks.addScreen(UI::RankWishHotView);
}
