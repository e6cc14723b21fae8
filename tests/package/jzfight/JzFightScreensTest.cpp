/*
 * Brings the journey screens into the states worth showing. A scenario opens its screen through
 * the controller and, where the plain opening is not enough, adds a server message or a tap. These
 * extras follow a settle when they must meet a screen that is already built, and come before the
 * opening when the screen should start from them.
 */
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kBoss = 13;

JzFightController& journey() {
    return JzFightController::get();
}

}  // namespace

SCENARIO(JzFightView) {
    journey().openView();
}
SCENARIO(JzFightView, .variant = "beaten") {
    journey().openView();
    game.settle();
    // Opening the map asks for a floor by itself, so this message waits until that has settled and
    // then has the last word.
    game.push(SC_JOURNEY_FLOOR_INFO{2, 9, {1, 2, 3, 4, 5, 6, 7, 8, 9}, 1});
}
SCENARIO(JzFightEnemyView) {
    journey().openEnemyView(1, 4);
}
SCENARIO(JzFightBossView) {
    journey().openBossView(1, kBoss);
}
SCENARIO(JzFightBossView, .variant = "prepared") {
    journey().openBossView(2, kBoss);
    game.settle();
    game.push(SC_JOURNEY_BOSS_CITY_INFO{2, 1, 4, {1104, 2203}});
}
SCENARIO(JzFightBossSkillView) {
    journey().openBossView(1, kBoss);
    game.settle();
    game.tap("btn_skill");
}
SCENARIO(JzFightBuffSelectView) {
    journey().openBuffSelectView(2, 3);
    game.settle();
    game.tap("wt_checkbox4");
}
SCENARIO(JzFightSelectBuffTipsView) {
    journey().openBuffTipsView({1104, 2203});
}
SCENARIO(JzFightSelectBuffTipsView, .variant = "empty") {
    journey().openBuffTipsView({});
}
SCENARIO(JzFightPassStarView) {
    journey().openPassStarView();
}
SCENARIO(JzFightFistPassAwardView) {
    journey().openFistrPassAwardView();
}
SCENARIO(JzFightTargetView) {
    journey().openJzFightAwardView(CourseTab::Free);
}
SCENARIO(JzFightTargetView, .variant = "course") {
    // Sent before the opening, so that the view starts with nine stars, more than the 6 at which
    // the second tab opens.
    game.push(SC_JOURNEY_INFO{.maxFloor = 2, .courseTotalStar = 9});
    journey().openJzFightAwardView(CourseTab::Paid);
}
SCENARIO(JzFightShopView) {
    journey().openShopView();
}
SCENARIO(JzFightVideoView) {
    journey().openFightVideoView(1, 4);
}
SCENARIO(JzFightVideoView, .variant = "empty") {
    journey().openFightVideoView(3, 12);
}
