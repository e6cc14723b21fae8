/*
 * Registers the contest's controller under its module id and ties every screen of
 * BeautyBattleScreens.h to it. It is pure set-up: nothing is opened here, and the controller's
 * open methods decide later which screen is wanted.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ActivityBeautyBattleView.h"
#include "package/beautybattle/view/BeautyBattleAwardViews.h"
#include "package/beautybattle/view/BeautyBattleFormationView.h"
#include "package/beautybattle/view/BeautyBattleMatchView.h"
#include "package/beautybattle/view/BeautyBattlePopups.h"
#include "package/beautybattle/view/BeautyBattleRankView.h"
#include "package/beautybattle/view/BeautyBattleStageViews.h"
#include "package/beautybattle/view/BeautyBattleVoteView.h"

// Each skin of a screen is a UI name of its own, so a screen with two skins needs two entries. The
// strategy screen has only its LSHY skin. The two maps alone are full screens; the others are
// added as ordinary ones.
void registerBeautyBattleFeature(ModuleDefine& modules) {
    auto contest = modules.addController<BeautyBattleController>(ModuleID::BeautyBattle);
    contest.addFullScreen(UI::ActivityBeautyBattleLSHYView);
    contest.addFullScreen(UI::ActivityBeautyBattleView);
    contest.addScreen(UI::ActivityBeautyBattleGreetLSHYView);
    contest.addScreen(UI::ActivityBeautyBattleGreetView);
    contest.addScreen(UI::ActivityBeautyBattlePromptLSHYView);
    contest.addScreen(UI::ActivityBeautyBattlePromptView);
    contest.addScreen(UI::ActivityBeautyBattleStrategyLSHYView);
    contest.addScreen(UI::ActivityBeautyBattleVoteLSHYView);
    contest.addScreen(UI::ActivityBeautyBattleVoteView);
    contest.addScreen(UI::ActivityBeautyBattlePveLSHYView);
    contest.addScreen(UI::ActivityBeautyBattlePveView);
    contest.addScreen(UI::ActivityBeautyBattlePvpLSHYView);
    contest.addScreen(UI::ActivityBeautyBattlePvpView);
    contest.addScreen(UI::ActivityBeautyBattleRankLSHYView);
    contest.addScreen(UI::ActivityBeautyBattleRankView);
    contest.addScreen(UI::ActivityBeautyBattleAwardView);
    // The shop alone sets touchClose; the other screens keep the default options.
    contest.addScreen(UI::ActivityBeautyBattleShopView, {.touchClose = true});
    contest.addScreen(UI::ActivityBeautyBattleFormationView);
    contest.addScreen(UI::ActivityBeautyBattleMatchView);
}
