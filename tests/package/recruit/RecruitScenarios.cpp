/*
 * Opens the recruiting screens for the scenarios and brings each to the state its variant names,
 * by messages, taps or steps of the clock. The award screens use fixed heroes, so what they show
 * does not depend on a draw. Settings and messages come before the screen is opened, taps and time
 * after it.
 */
#include "package/global/GameData.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitModel.h"
#include "support/Scenario.h"

using namespace RecruitDefine;

namespace {

/// Ten heroes of all kinds, two of them with five stars.
const std::vector<RecruitedHero> kTen = [] {
    // The ids stay empty, so the screens show these heroes by their templates.
    std::vector<RecruitedHero> heroes;
    for (const int tid : {10303, 30508, 10401, 20301, 30303, 50509, 10405, 10303, 20401, 30401})
        heroes.push_back({{}, tid});
    return heroes;
}();

void showTen() {
    RecruitController::get().openRecruitAwardView({.type = RECRUIT_TYPE_ADVANCE, .heroList = kTen});
}

}  // namespace

SCENARIO(RecruitView) {
    RecruitController::get().openRecruitView();
}
SCENARIO(RecruitView, .variant = "waiting") {
    const Timestamp now = GameData::get().getServerTime();
    // The waits are 3:05:11 and 41:40:00, so one of them is longer than a day.
    game.push(SC_RECRUIT_INFO{{{RECRUIT_TYPE_NORMAL, now + 11'111}, {RECRUIT_TYPE_ADVANCE, now + 150'000}}});
    RecruitController::get().openRecruitView();
}
SCENARIO(RecruitRuleView) {
    RecruitController::get().openRecruitRuleView();
}
SCENARIO(RecruitScoreView) {
    RecruitController::get().openRecruitScoreView();
}
SCENARIO(HeroTipsView) {
    RecruitController::get().openHeroTipsView(30508);
}
SCENARIO(RecruitAwardView) {
    showTen();
    // Two seconds let the cards land.
    game.advance(2);
}
SCENARIO(RecruitAwardView, .variant = "flying") {
    showTen();
    // Stops the clock while the cards are still on their way.
    game.advance(0.6);
}
SCENARIO(RecruitAwardView, .variant = "turning") {
    showTen();
    game.advance(2);
    // The taps come after the landing, and one more second catches six cards in their turn beside
    // four that lie face down.
    for (int i = 1; i <= 6; ++i) game.tap("wt_itemCard" + std::to_string(i));
    game.advance(1);
}
SCENARIO(RecruitAwardView, .variant = "turned") {
    // Has to come before the cards are dealt; they are then face up without taps.
    RecruitModel::setSkipState(true);
    showTen();
}
SCENARIO(RecruitAwardView, .variant = "hero") {
    RecruitController::get().openRecruitAwardView({.type = RECRUIT_TYPE_NORMAL, .heroList = {{{}, 30508}}});
    // One second for the card to land, three for it to turn and for the page of a hero with five
    // stars to open.
    game.advance(1);
    game.tap("wt_itemCard1");
    game.advance(3);
}
SCENARIO(RecruitAwardView, .variant = "one") {
    // The same steps with a hero of four stars, who gets no page, so the turned card stays in
    // view.
    RecruitController::get().openRecruitAwardView({.type = RECRUIT_TYPE_NORMAL, .heroList = {{{}, 10401}}});
    game.advance(1);
    game.tap("wt_itemCard1");
    game.advance(3);
}
SCENARIO(RecruitAwardView2) {
    RecruitController::get().openRecruitAwardView2({.heroList = {{{}, 30508}}, .noStartEff = true});
    game.advance(2);
}
SCENARIO(RecruitAwardView2, .variant = "intro") {
    RecruitController::get().openRecruitAwardView2({.heroList = {{{}, 30508}}});
    // Early enough to stop within the intro.
    game.advance(0.3);
}
SCENARIO(RecruitAwardView2, .variant = "list") {
    RecruitController::get().openRecruitAwardView2(
        {.type = RECRUIT_TYPE_ADVANCE, .dataList = kTen, .noStartEff = true});
    game.advance(2);
}
SCENARIO(RecruitHeroSuccView) {
    Game().UI.openUI(UI::RecruitHeroSuccView);
}
