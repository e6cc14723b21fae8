/*
 * Opens the ranking screens one by one as scenarios, mostly through the rank controller. Variants
 * repeat a screen with another scope, tab or kind of player.
 */
#include "package/rank/RankScreens.h"

#include "package/rank/RankController.h"
#include "support/Scenario.h"

namespace {

RankController& ranks() {
    return RankController::get();
}

}  // namespace

SCENARIO(RankView) {
    ranks().openRankView();
}
SCENARIO(RankView, .variant = "cross") {
    ranks().openRankView(RankScope::Cross);
}
SCENARIO(RankListView) {
    ranks().openRankView();
}
SCENARIO(RankAwardView) {
    ranks().openAwardView(RankType::Drama);
}
SCENARIO(RankTopFiveView) {
    ranks().openTopFiveView(101);
}
SCENARIO(RankDramaView) {
    ranks().onOpenDramaView();
}
SCENARIO(RankDramaView, .variant = "cross") {
    ranks().onOpenDramaView(RankScope::Cross);
}
SCENARIO(RankTrialTowerView) {
    ranks().openRankTrialTowerView();
}
SCENARIO(RankHightTowerView) {
    ranks().openRankHightTowerView();
}
SCENARIO(RankArenaView) {
    ranks().openRankArenaView();
}
SCENARIO(RankFightView) {
    ranks().openRankFightView();
}
SCENARIO(RankAdventureView) {
    ranks().onOpenAdventureView();
}
SCENARIO(RankGuildView) {
    ranks().openRankGuildView();
}
SCENARIO(RankGuildView, .variant = "cross") {
    ranks().openRankGuildView(RankScope::Cross);
}
// Booting as a new player gives the board of someone who belongs to no guild.
SCENARIO(RankGuildView, .variant = "no guild", .boot = Boot::NewPlayer) {
    ranks().openRankGuildView();
}
SCENARIO(RankActivityView) {
    ranks().openRankActivityView(RankType::ActivityVoyage);
}
SCENARIO(RankActivityTwoView) {
    ranks().openRankActivityTwoView(RankType::TIME_LIMIT_TASK);
}
// The screen is opened directly, so the list must be requested separately. The open screen then
// receives the answer.
SCENARIO(RankWishHotView) {
    Game().UI.openUI(UI::RankWishHotView);
    ranks().reqRankInfo(RankType::WishLike, RankSubtype::All);
}
// The second tab holds the awards. It is tapped on the screen just opened, and no list is
// requested for it.
SCENARIO(RankWishHotView, .variant = "awards") {
    Game().UI.openUI(UI::RankWishHotView);
    game.tap("wt_rankType2");
}
