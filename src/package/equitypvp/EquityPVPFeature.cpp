/*
 * Hands the contest to the module system in one call: its config tables, then the controller under
 * ModuleID::EquityPVP, then its screens, which are added through the handle that addController
 * returns. The screen ids come from EquityPVPScreens.h by way of the view headers, and a screen's
 * options are given along with its id.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/equitypvp/view/EquityPvpBattleResult.h"
#include "package/equitypvp/view/EquityPvpEnemyView.h"
#include "package/equitypvp/view/EquityPvpHeroViews.h"
#include "package/equitypvp/view/EquityPvpListViews.h"
#include "package/equitypvp/view/EquityPvpMatchViews.h"
#include "package/equitypvp/view/EquityPvpRecordViews.h"
#include "package/equitypvp/view/EquityPvpView.h"

void registerEquityPVPFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEquityPvpCfg, ConfigManager::getEquityPvpSkillList,
                      ConfigManager::getEquityPvpHeroStarCfg, ConfigManager::getEquityPvpAwardCfg);
    auto contest = modules.addController<EquityPVPController>(ModuleID::EquityPVP);
    // EquityPvpView alone is added as a full screen. The battle result asks whether it is open to
    // tell if the player came from the contest.
    contest.addFullScreen(UI::EquityPvpView);
    contest.addScreen(UI::EquityPvpMatchView);
    contest.addScreen(UI::EquityPvpScoreChangeView, {.touchClose = true});
    contest.addScreen(UI::EquityPvpEnemyView);
    contest.addScreen(UI::EquityPvpBattleResult);
    contest.addScreen(UI::EquityPvpHeroLibView, {.touchClose = true});
    contest.addScreen(UI::EquityHeroInfo, {.touchClose = true});
    contest.addScreen(UI::EquityPvpRecrod);
    contest.addScreen(UI::EquityPvpRecordDetailView);
    contest.addScreen(UI::EquityPvpAwardView);
    contest.addScreen(UI::EquityPvpStepRank, {.touchClose = true});
    contest.addScreen(UI::EquityPvpTaskView, {.touchClose = true});
}
