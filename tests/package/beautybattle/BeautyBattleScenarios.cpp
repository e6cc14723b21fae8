/*
 * Brings up the beauty contest's screens, one per scenario, in a game of the contests season. A
 * scenario either walks to its screen by taps, through openContest, openFinal and openMatch, or
 * asks the controller or the UI manager for it directly. The walking helpers build on each other:
 * openMatch starts with openFinal, and that with openContest in stage 4, so a changed tap in one
 * of them reaches each scenario further along the way. Variants tell apart several states of the
 * same screen.
 */
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/BeautyBattleSteps.h"
#include "package/formation/FormationController.h"
#include "support/Scenario.h"

namespace {

BeautyBattleController& contest() {
    return BeautyBattleController::get();
}

// The contest has to be in stage 4 for this: before the final, btn_final only answers that it has
// not begun yet.
void openFinal(TestGame& game) {
    openContest(game, 4);
    tapAndSettle(game, "btn_final");
}

// fillLineUps ends on the tab of the last team, so btn_save is tapped from there and not from the
// overview.
void openMatch(TestGame& game) {
    openFinal(game);
    tapAndSettle(game, "btn_lineUps");
    fillLineUps(game);
    tapAndSettle(game, "btn_save");
    tapAndSettle(game, "btn_fight");
}

}  // namespace

SCENARIO(ActivityBeautyBattleLSHYView, .season = Season::Contests) {
    openContest(game);
}
SCENARIO(ActivityBeautyBattleLSHYView, .variant = "fights", .season = Season::Contests) {
    openContest(game, 2);
}
SCENARIO(ActivityBeautyBattleLSHYView, .variant = "final", .season = Season::Contests) {
    openContest(game, 4);
}
SCENARIO(ActivityBeautyBattleLSHYView, .variant = "end", .season = Season::Contests) {
    openContest(game, 5);
}
SCENARIO(ActivityBeautyBattleView, .season = Season::Contests) {
    runCommand(game, "beauty_battle 2");
    Game().UI.openUI(UI::ActivityBeautyBattleView);
    game.advance(3);  // until the command's answer has gone
    // The greeting may come with the command's answer, so it is closed after the wait; closed
    // sooner, it could still open over the view.
    Game().UI.closeUI(UI::ActivityBeautyBattleGreetLSHYView);
}
SCENARIO(ActivityBeautyBattleGreetLSHYView, .season = Season::Contests) {
    contest().openBeautyBattleGreetView(1);
}
SCENARIO(ActivityBeautyBattleGreetView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattleGreetView, 2);
}
SCENARIO(ActivityBeautyBattlePromptLSHYView, .season = Season::Contests) {
    contest().openBeautyBattlePromptView();
}
SCENARIO(ActivityBeautyBattlePromptView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattlePromptView);
}
SCENARIO(ActivityBeautyBattleStrategyLSHYView, .season = Season::Contests) {
    contest().openBeautyBattleStrategyView();
}
SCENARIO(ActivityBeautyBattleVoteLSHYView, .season = Season::Contests) {
    contest().openBeautyBattleVoteView(5);
}
SCENARIO(ActivityBeautyBattleVoteView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattleVoteView, 4);
}
SCENARIO(ActivityBeautyBattleRankLSHYView, .season = Season::Contests) {
    contest().openBeautyBattleRankView();
}
SCENARIO(ActivityBeautyBattleRankLSHYView, .variant = "awards", .season = Season::Contests) {
    contest().openBeautyBattleRankView();
    game.settle();
    game.tap("sc_tab3");
}
SCENARIO(ActivityBeautyBattleRankView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattleRankView);
}
SCENARIO(ActivityBeautyBattleAwardView, .season = Season::Contests) {
    contest().openBeautyBattleAwardView();
}
SCENARIO(ActivityBeautyBattleShopView, .season = Season::Contests) {
    contest().openBeautyBattleShopView();
}
SCENARIO(ActivityBeautyBattlePveLSHYView, .season = Season::Contests) {
    contest().openBeautyBattlePveView(5);
}
SCENARIO(ActivityBeautyBattlePveView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattlePveView, 4);
}
SCENARIO(ActivityBeautyBattlePvpLSHYView, .season = Season::Contests) {
    openFinal(game);
}
SCENARIO(ActivityBeautyBattlePvpView, .season = Season::Contests) {
    Game().UI.openUI(UI::ActivityBeautyBattlePvpView, 13);
}
SCENARIO(ActivityBeautyBattleFormationView, .season = Season::Contests) {
    FormationController::get().openBeautyBattleFormationView();
    game.settle();
    fillLineUps(game);
    // fillLineUps has left the fourth tab selected, while the boxes that take a team out of the
    // fights are on the first.
    tapAndSettle(game, "sc_tab1");
    game.tap("cb1");
}
SCENARIO(ActivityBeautyBattleMatchView, .season = Season::Contests) {
    openMatch(game);
}
SCENARIO(ActivityBeautyBattleMatchView, .variant = "found", .season = Season::Contests) {
    openMatch(game);
    tapAndSettle(game, "btn_match");
    // A found opponent is not revealed at once. Five seconds are enough to get past the time in
    // which his heroes stay hidden.
    game.advance(5);
}
