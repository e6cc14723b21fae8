/*
 * Drives the home-building and treasure pages of the Wenji activities through a TestGame set in
 * autumn. The SCENARIO blocks bring a screen into a given state and check nothing themselves,
 * while the TESTs play a page through and check texts, red dots and requests. Both start from
 * openPage, which goes through ActivityController by activity id, so the id decides which page and
 * which variant comes up. Taps change the page through the replies they bring, which is why nearly
 * every step settles before the next look.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/props/PropsScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kHome = 608, kMirroredHome = 667, kTreasures = 612, kFestiveTreasures = 648;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

// The award view must be up after two seconds. It is closed through the UI manager instead of by a
// tap, so the steps that follow find the page beneath it.
void closeAward(TestGame& game) {
    game.advance(2);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

}  // namespace

SCENARIO(ActivityWenjiGoHomeView, .season = Season::Autumn) {
    openPage(game, kHome);
}
SCENARIO(ActivityWenjiGoHomeView, .variant = "route", .season = Season::Autumn) {
    openPage(game, kHome);
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ActivityWenjiGoHomeView, .variant = "mirrored", .season = Season::Autumn) {
    openPage(game, kMirroredHome);
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ActivityWenjiGoHomeTaskView, .season = Season::Autumn) {
    openPage(game, kHome);
    game.tap("wt_task9");
}
SCENARIO(ActivityWenjiGoHomeTargetView, .season = Season::Autumn) {
    openPage(game, kHome);
    tapAndSettle(game, "sc_tab2.btn_up");
    game.tap("wt_building2");
}
SCENARIO(ActivityWenjiStrangeTreasuresView, .season = Season::Autumn) {
    openPage(game, kTreasures);
}
SCENARIO(ActivityWenjiStrangeTreasuresView, .variant = "festive", .season = Season::Autumn) {
    openPage(game, kFestiveTreasures);
}

TEST(WenjiGoHome, TheLastTaskOpensTheBoxAndReachesABuilding) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kHome);
    EXPECT_EQ(game.text("lab_count"), "(8/9)");
    EXPECT_FALSE(game.isVisible("wt_task8"));
    tapAndSettle(game, "wt_task9");
    tapAndSettle(game, "btn_go");
    EXPECT_FALSE(game.isOpen(UI::ActivityWenjiGoHomeTaskView));
    // The fight button leads away from the page, so everything is closed and the page opened anew.
    // The red dot on the task then shows that the visit counted.
    tapAndSettle(game, "btn_fight");
    Game().UI.closeAllDialogOpenUI2();
    openPage(game, kHome);
    EXPECT_TRUE(hasRedDot(game.find("wt_task9")));
    tapAndSettle(game, "wt_task9");
    tapAndSettle(game, "btn_claim");
    closeAward(game);
    EXPECT_TRUE(hasRedDot(game.find("btn_box")));
    tapAndSettle(game, "btn_box");
    closeAward(game);
    EXPECT_EQ(game.text("btn_box"), "Claimed");
    EXPECT_EQ(game.text("lab_count"), "(9/9)") << "the page stays at its stage";

    tapAndSettle(game, "sc_tab2.btn_up");
    tapAndSettle(game, "wt_building1");
    EXPECT_TRUE(game.shows("You have claimed this already."));
    tapAndSettle(game, "wt_building2");
    tapAndSettle(game, "btn_claim");
    closeAward(game);
    // The count covers two buildings: the first, claimed before the test began, and the second,
    // claimed just now.
    EXPECT_EQ(game.findAll("img_claimed").size(), 2u);
    tapAndSettle(game, "wt_building3");
    EXPECT_FALSE(game.isVisible("btn_claim"));
    tapAndSettle(game, "btn_cancel");
    EXPECT_FALSE(game.isOpen(UI::ActivityWenjiGoHomeTargetView));
}

// Targets stand 45 apart and have three markers each. A total of 70 is 25 past the first target, a
// little over half of the next stretch, hence pos_2_2, while exactly 45 is still pos_1_3. 999 lies
// beyond the last target, 360, and stops at the last marker. The mirrored page runs the same way
// from pos_8_3 down to pos_1_1.
TEST(WenjiGoHome, TheHeroStandsWhereTheTotalHasBroughtHim) {
    TestGame game({.season = Season::Autumn});
    for (const auto& [activityId, total, marker] : {std::tuple(kHome, 0, "pos_1_1"),
                                                    {kHome, 45, "pos_1_3"},
                                                    {kHome, 70, "pos_2_2"},
                                                    {kHome, 999, "pos_8_3"},
                                                    {kMirroredHome, 0, "pos_8_3"},
                                                    {kMirroredHome, 999, "pos_1_1"}}) {
        SCOPED_TRACE(fmt::format("{} at {}", activityId, total));
        openPage(game, activityId);
        tapAndSettle(game, "sc_tab2.btn_up");
        SC_SEND_YUNYING_WEN_JI_BACK home{.activityId = activityId, .total = total};
        for (int id = 1; id <= 8; ++id) home.targets.push_back({id, TextId(1085051), 45 * id, 0});
        // The push arrives while the route is on screen, so an open page has to move the hero by
        // itself.
        game.push(home);
        EXPECT_EQ(game.find("wt_hero")->getPosition(), game.find(marker)->getPosition());
        tapAndSettle(game, "btn_close");
    }
}

TEST(WenjiTreasures, AreChosenOnce) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kTreasures);
    const auto icons = game.findAll("wt_icon");
    // Place 1 is tapped twice and so is dropped again, which leaves 0, 4 and 5, the full three.
    for (int place : {0, 1, 1, 4, 5}) game.tap(icons[place]);
    game.tap(icons[6]);
    EXPECT_TRUE(game.shows("You can only choose 3."));
    game.tap(icons[5]);
    game.longPress(icons[6]);
    game.settle();
    EXPECT_EQ(game.findAll("img_tick").size(), 2u) << "a long press only explains";
    // A tap elsewhere puts away the explanation that the long press brought up.
    game.tapAt({360, 1240});
    game.settle();
    tapAndSettle(game, "btn_confirm");
    EXPECT_TRUE(game.shows("Choose 3 rewards first."));
    game.tap(icons[2]);
    tapAndSettle(game, "btn_confirm");
    confirm(game);
    // The ids are one above the places and keep the order of choosing: places 0, 4 and 2 become 1,
    // 5 and 3.
    EXPECT_EQ(game.lastSent<CS_WENJI_SELECT_LOGIN_AWARD>(), R"({"activityId":612,"awardIds":[1,5,3]})");
    EXPECT_EQ(game.text("btn_confirm"), "Chosen");
    game.tap(icons[0]);
    EXPECT_EQ(game.findAll("img_tick").size(), 3u);
}
