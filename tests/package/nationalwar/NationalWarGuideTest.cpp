/*
 * Checks the guide that leads a new player over the war map, the ways in which it ends early, and
 * the notes shown above the map. The guide is driven by taps at one fixed point, and its progress
 * is read from the model's step, the open views and the swords on a city. The number of taps
 * between two checks is therefore part of what is tested.
 */
#include "package/crosswar/CrosswarScreens.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/nationalwar/NationalWarSteps.h"
#include "platform/qx/List.h"
#include "standin/Server.h"

using namespace NationalWarSteps;
using NationalWarDefine::GuideStep;
using testing::ElementsAre;

SCENARIO(NationalWarStartView, .season = Season::Contests) {
    NationalWarController::get().openNationalWarStartView();
}
SCENARIO(NationalWarNoteView, .season = Season::Contests) {
    Game().UI.openUI(UI::NationalWarNoteView, "S1 has taken Wancheng.");
}
SCENARIO(NationalWarGuideView, .season = Season::Contests) {
    // The first visit has to be declared before the map opens, since opening the map is what
    // starts the guide.
    NationalWarController::get().setFirstOpenState();
    NationalWarController::get().openNationalWarView();
}

namespace {

/// The guide takes a tap anywhere.
void tapOn(TestGame& game) {
    game.tapAt({360, 700});
    game.advance(1);
}

/// On the city beside the player's capital.
bool showsSwords(const TestGame& game) {
    // Reads the city's widget on the map, so the map must be open.
    return game.find("wt_city")->getChild(std::to_string(Zitong))->find("img_attack")->isVisible();
}

/// The war is the last in the menu of wars.
void enterFromMenu(TestGame& game) {
    Game().UI.openUI(UI::CrosswarView);
    game.settle();
    const auto wars = game.find<List>("pgv_wars");
    // The last entry may lie outside the visible part of the list, where a tap could not reach it.
    wars->scrollToItem(wars->getItemCount() - 1);
    game.tap(wars->getItem(wars->getItemCount() - 1));
    game.settle();
}

}  // namespace

TEST(NationalWarGuide, LeadsFromTheIntroductionToTheRules) {
    TestGame game(kContests);
    enterFromMenu(game);
    EXPECT_TRUE(game.isOpen(UI::NationalWarStartView));
    // The guide waits until the introduction has been closed.
    EXPECT_FALSE(game.isOpen(UI::NationalWarGuideView));
    tapAndSettle(game, "btn_close");

    const auto step = [] { return war().getGuideStep(); };
    EXPECT_EQ(step(), GuideStep::Attacks);
    // Counted from the first step, four taps lead to LeaveCapital, the fifth shows the swords, the
    // sixth enters Zitong, the eleventh stands in its market and the thirteenth ends the guide.
    for (int taps = 0; taps < 4; ++taps) tapOn(game);
    EXPECT_EQ(step(), GuideStep::LeaveCapital);
    EXPECT_EQ(game.text("wt_hud.lab_name"), "Chengdu");
    tapOn(game);
    // The neighbour is the player's own, but has swords for as long as the guide points at it.
    EXPECT_TRUE(showsSwords(game));
    tapOn(game);
    EXPECT_FALSE(showsSwords(game));
    EXPECT_EQ(game.text("wt_hud.lab_name"), "Zitong");
    for (int taps = 0; taps < 5; ++taps) tapOn(game);
    EXPECT_TRUE(game.isOpen(UI::NationalWarShopView));
    EXPECT_EQ(step(), GuideStep::LeaveMarket);
    tapOn(game);
    EXPECT_FALSE(game.isOpen(UI::NationalWarCityView));
    tapOn(game);
    EXPECT_EQ(step(), GuideStep::Done);
    EXPECT_FALSE(game.isOpen(UI::NationalWarGuideView));
    EXPECT_TRUE(game.shows("Cities Cut Off"));
}

TEST(NationalWarGuide, ALostLinkOrImpatienceFreesTheMap) {
    TestGame game(kContests);
    NationalWarController::get().setFirstOpenState();
    NationalWarController::get().openNationalWarView();
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::NationalWarGuideView));
    for (int taps = 0; taps < 5; ++taps) tapOn(game);
    ASSERT_TRUE(showsSwords(game));
    // The link is cut while the swords are up, so the guide has to take them away as it ends.
    // Otherwise the player's own city would go on looking like a target.
    game.server().cutLinks();
    ASSERT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::NationalWarGuideView); }));
    game.advance(3);
    EXPECT_FALSE(showsSwords(game));
    tapAndSettle(game, "btn_rule");
    EXPECT_TRUE(game.shows("Cities Cut Off"));

    // A step that leads nowhere: ten taps are patience, the eleventh is not.
    Game().UI.openUI(UI::NationalWarGuideView, {.target = game.find("btn_rule")});
    game.settle();
    // Eleven taps leave the guide open, and the twelfth closes it.
    for (int taps = 0; taps < 11; ++taps) tapOn(game);
    EXPECT_TRUE(game.isOpen(UI::NationalWarGuideView));
    tapOn(game);
    EXPECT_FALSE(game.isOpen(UI::NationalWarGuideView));
}

TEST(NationalWarNotes, FollowEachOtherWhileTheMapIsOpen) {
    TestGame game(kContests);
    // A note that arrives while the map is closed is not kept for later: the map then opens
    // without one.
    game.push(SC_NATIONAL_NOTE{"Nobody looks"});
    openMap(game);
    EXPECT_FALSE(game.isOpen(UI::NationalWarNoteView));
    run(game, Notes);
    for (const auto* note : {"S2 marches on Hanzhong.", "S3 gathers its players", "S4 sends help"}) {
        EXPECT_TRUE(game.shows(note));
        // Long enough for one note to make way for the next. After the third the view is closed.
        game.advance(3.4);
    }
    EXPECT_FALSE(game.isOpen(UI::NationalWarNoteView));
}
