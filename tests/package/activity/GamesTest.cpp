#include "core/ui/OpeningRequests.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/games/ActivityGamesScreens.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/common/Holdings.h"
#include "package/dragon/DragonScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/maincity/MainCityScreens.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kRaiders = 525, kCave = 623, kSecondCave = 655, kMoneyBox = 572;
constexpr int kSkyGame = 584, kRiverGame = 585;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

}  // namespace

SCENARIO(ActivityRaiders, .season = Season::Spring) {
    openPage(game, kRaiders);
}
SCENARIO(ActivityRaiders, .variant = "ring", .season = Season::Spring) {
    openPage(game, kRaiders);
    // The page has tabs, and the ring of prizes is on the second one.
    tapAndSettle(game, "sc2.btn_up");
}
SCENARIO(ActivityCaveMissionView, .season = Season::Summer) {
    openPage(game, kCave);
}
SCENARIO(ActivityCaveMissionView, .variant = "deep", .season = Season::Games) {
    openPage(game, kSecondCave);
}
SCENARIO(ActivitySurplusBoxFullOfMoneyView, .season = Season::Games) {
    openPage(game, kMoneyBox);
}
SCENARIO(ActivitySurplusBoxFullOfMoneyUpBoxView, .season = Season::Games) {
    openPage(game, kMoneyBox);
    game.tap("btnUpdateBox");
}
SCENARIO(ActivitySurplusBoxFullOfMoneyReviewBoxView, .season = Season::Games) {
    openPage(game, kMoneyBox);
    game.tap("btnRightReview");
}
SCENARIO(ActivitySmallGameView, .season = Season::Games) {
    openPage(game, kSkyGame);
}
SCENARIO(ActivitySmallGameView, .variant = "catching", .season = Season::Games) {
    openPage(game, kSkyGame);
    game.tap("btn_tryPlay");
    // Twelve seconds into a trial run the field has filled, so there is something to see.
    game.advance(12);
}
SCENARIO(ActivitySmallGameView, .variant = "tapping", .season = Season::Games) {
    openPage(game, kRiverGame);
    game.tap("btn_tryPlay");
    game.advance(12);
}

namespace {

using testing::ElementsAre;

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr int kShovel = 106001;

void waitForAward(TestGame& game) {
    // A draw takes its time before the awards come, so this waits for the popup instead of for a
    // fixed time. A failed ASSERT leaves only this helper, and the calling test goes on.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); })) << game.screenText();
    game.settle();
}

void closeAward(TestGame& game) {
    waitForAward(game);
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

TEST(TeamTreasure, TheLightStopsOnTheFirstPrizeAndMoreDrawsFollowFromThePopup) {
    TestGame game({.season = Season::Spring});
    tapAndSettle(game, fmt::format("btn_func{}", Func_ID_JadeAndWalk));
    EXPECT_TRUE(hasRedDot(game.find("sc2")));
    tapAndSettle(game, "sc2.btn_up");
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_HIT>().size(), 1u) << "only the ring counts as a visit";
    EXPECT_FALSE(hasRedDot(game.find("sc2")));

    // The second tap and the change of tab both fall into the running draw and have to be ignored.
    // One draw message is expected once the awards are open.
    game.tap("btnTenth");
    game.tap("btnTenth");
    game.tap("sc1.btn_up");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    // The centre of the light has to lie within the frame of the fourth prize, where the draw
    // ended.
    EXPECT_TRUE(
        game.find("wt_awardItem4")->getScreenRect().contains(game.find("img_select")->getScreenRect().center()));
    game.settle();
    EXPECT_EQ(game.sent<CS_YUNYING_TEAM_TREASURE_TREASURE>().size(), 1u);
    EXPECT_EQ(Holdings::count(kShovel), 12);

    // Draws ten more straight from the popup, which takes the shovels from 12 to 2.
    tapAndSettle(game, "btn_right");
    waitForAward(game);
    EXPECT_EQ(Holdings::count(kShovel), 2);
    EXPECT_FALSE(game.isVisible("btn_right")) << "two are not enough for ten";
    closeAward(game);
    game.tap("btnTenth");
    EXPECT_TRUE(game.shows("You have too few: Jade Shovel"));

    game.tap("btnOnce");
    // Long enough for the draw to be under way, but too short for the light to stop. The page is
    // closed in the middle of it.
    game.advance(0.3);
    Game().UI.closeUI(UI::ActivityRaiders);
    waitForAward(game);
    EXPECT_FALSE(game.isVisible("btn_right")) << "whoever leaves sees the awards, and nothing to go on with";
}

TEST(TeamTreasure, ADrawWithoutAnAnswerAsksHowThingsStand) {
    TestGame game({.season = Season::Spring});
    openPage(game, kRaiders);
    tapAndSettle(game, "sc2.btn_up");
    // The draw message gets no answer, so the page must find its own way out of waiting.
    game.server().ignore<CS_YUNYING_TEAM_TREASURE_TREASURE>();
    game.tap("btnOnce");
    // Forgets the first draw, so that the single message counted at the end is the one from the
    // second tap.
    game.clearSent();
    game.advance(6);
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_THEME_INFO>().size(), 1u);
    game.tap("btnOnce");
    EXPECT_EQ(game.sent<CS_YUNYING_TEAM_TREASURE_TREASURE>().size(), 1u) << "the page is free again";
}

TEST(TeamTreasure, TasksAndChestsAreClaimed) {
    TestGame game({.season = Season::Summer});
    openPage(game, kCave);
    EXPECT_EQ(textsOf(game, "lab_progress").front(), "Team progress: 1840/5000");
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":623,"itemId":1})");
    closeAward(game);
    EXPECT_FALSE(game.isVisible("btn_claim"));

    game.tap("wt_box2.wt_chest");
    // Checked right after the tap, before game time passes. The chest plays its opening first, and
    // the message follows it.
    EXPECT_TRUE(game.sent<CS_YUNYING_TEAM_TREASURE_BOX_AWARD>().empty()) << "it opens first";
    closeAward(game);
    EXPECT_EQ(game.lastSent<CS_YUNYING_TEAM_TREASURE_BOX_AWARD>(), R"({"activityId":623,"boxId":2})");
    EXPECT_TRUE(game.isVisible("wt_box2.imgGot"));
    // The third chest is not earned yet, so it shows its contents.
    tapAndSettle(game, "wt_box3.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
}

TEST(TeamTreasure, TheSkinsPageLeadsToTheCaves) {
    TestGame game({.season = Season::Summer});
    openPage(game, 619);
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_INFO{.activityId = 619});  // for whoever has bought it
    tapAndSettle(game, "btnJumpTask");
    EXPECT_TRUE(game.isOpen(UI::ActivityCaveMissionView)) << game.screenText();
}

TEST(TeamTreasure, ATasksWayOutClosesTheHallOfDoubleTwelve) {
    TestGame game({.season = Season::Spring});
    // Replaces the record of the same activity with another type and panel. It has to be pushed
    // before the page is opened, as the record decides which hall the page appears in.
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{ServerActivity{.id = kRaiders,
                                                         .type = ActivityType::DoubleTwelev,
                                                         .name = TextId{1106101},
                                                         .end_time = 2'000'000'000,
                                                         .state = ActivityState::Running,
                                                         .panel_id = 10602}}});
    openPage(game, kRaiders);
    ASSERT_TRUE(game.isOpen({"ActivityDoubleTwelveView"}));
    tapAndSettle(game, "btn_go");
    EXPECT_FALSE(game.isOpen({"ActivityDoubleTwelveView"}));
}

TEST(MoneyBox, ItsUpgradeOpensTheLockedAwards) {
    TestGame game({.season = Season::Games, .settings = kAndroid});
    tapAndSettle(game, fmt::format("btn_func{}", Func_ID_TheSummerSeason));
    EXPECT_TRUE(game.isVisible("redDocNotice"));
    EXPECT_TRUE(game.isVisible("imgNowLeft"));
    tapAndSettle(game, "btnUpdateBox");
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_HIT>().size(), 1u);
    EXPECT_EQ(game.text("btnUp"), "Buy for ¥30");
    game.tap("btnUp");
    // The purchase closes the upgrade popup and plays an effect. The page is checked after four
    // more seconds, when the marker has moved from the left box to the right and the upgrade
    // button is off.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::DragonUpAttrEffectView); })) << game.screenText();
    EXPECT_FALSE(game.isOpen(UI::ActivitySurplusBoxFullOfMoneyUpBoxView));
    game.advance(4);
    EXPECT_FALSE(game.isVisible("redDocNotice"));
    EXPECT_TRUE(game.isVisible("imgNowRight"));
    EXPECT_FALSE(game.find("btnUpdateBox")->isEnabled());
}

// The catching game.

TEST(SmallGame, OnlyARunThatCountsIsToldToTheServer) {
    TestGame game({.season = Season::Games});
    openPage(game, kSkyGame);
    game.tap("btn_tryPlay");
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView) || game.isOpen(UI::MainUIChatView));
    // A run hides the bottom bar and the chat. A screen opened over the run brings them back, and
    // closing it has to hide them again at once.
    BagController::get().openBagView();
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView) && game.isOpen(UI::MainUIChatView)) << "on what covers the run";
    Game().UI.closeUI(UI::BagView);
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView) || game.isOpen(UI::MainUIChatView));
    game.advance(19);
    tapAndSettle(game, "btnExit");
    EXPECT_TRUE(game.isVisible("btn_startGame")) << "a trial ends without a question";
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView) && game.isOpen(UI::MainUIChatView));
    // A trial must leave no trace on the server, neither for what was caught nor for its end.
    EXPECT_TRUE(game.sent<CS_SMALL_GAME_GET_ITEM>().empty());
    EXPECT_TRUE(game.sent<CS_SMALL_GAME_CHALLENGE_END>().empty());

    game.tap("btn_startGame");
    for (int second = 0; second < 32; ++second) {
        // Moves six steps to the left and then six to the right. With 0.9 seconds a step that is
        // about 5.4 seconds each way, and the 32 steps come to nearly 29 seconds.
        game.tap(second % 12 < 6 ? "img_left" : "img_right");
        game.advance(0.9);
    }
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::SmallGameResultView); })) << game.screenText();
    int score = 0;
    // Works out the score from the messages alone, to compare it with the one on the result
    // screen. Types start at 1, hence the minus one: types 1, 2 and 4 together give 1 + 2 + 5 = 8.
    // A type outside the table makes at() throw.
    for (const CS_SMALL_GAME_GET_ITEM& caught : game.sent<CS_SMALL_GAME_GET_ITEM>())
        score += std::array{1, 2, 1, 5}.at(static_cast<std::size_t>(caught.targetType - 1));
    EXPECT_GT(score, 5);
    EXPECT_EQ(game.text("blab_point"), toText(score));
    tapAndSettle(game, "btn_close");
    // The trial before did not count. Of three runs, one is used.
    EXPECT_EQ(game.text("lab_freeTime"), "Runs left today: 2/3");
}

TEST(SmallGame, ARunGoesOnOverALostLinkAndIsReportedIfItEndsMeanwhile) {
    TestGame game({.season = Season::Games});
    openPage(game, kSkyGame);
    game.tap("btn_startGame");
    game.advance(5);
    game.server().cutLinks();
    // Two seconds are enough to connect again. The run has to be still on screen, with the bars
    // still hidden.
    game.advance(2);
    EXPECT_TRUE(game.isVisible("wt_game"));
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView) || game.isOpen(UI::MainUIChatView));

    // By now 29 seconds of the run have passed. It ends during the eight seconds without a link,
    // and the result can open only when the server accepts connections again.
    game.advance(22);
    // Set before the link is cut, or the game would connect again at once, as it did above.
    game.server().refusesConnections = true;
    game.server().cutLinks();
    game.advance(8);
    EXPECT_TRUE(game.isVisible("wt_starUI"));
    EXPECT_FALSE(game.isOpen(UI::SmallGameResultView));
    game.server().refusesConnections = false;
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::SmallGameResultView); }, 5));
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView) && game.isOpen(UI::MainUIChatView));
}

TEST(SmallGame, ARunThatAnotherScreenEndsAsItOpensIsReportedOnce) {
    TestGame game({.season = Season::Games});
    openPage(game, kSkyGame);
    game.tap("btn_startGame");
    game.advance(5);
    // Closes the game's view as the main city opens after the lost link. The run is then ended
    // from two sides, and its end must still be reported once.
    OpeningRequests::get().record(UI::MainCityView, [] { Game().UI.closeUI(UI::ActivitySmallGameView); });
    game.server().cutLinks();
    game.advance(3);
    EXPECT_EQ(game.sent<CS_SMALL_GAME_CHALLENGE_END>().size(), 1u);
}

TEST(SmallGame, WhoeverLeavesARunIsAsked) {
    TestGame game({.season = Season::Games});
    openPage(game, kRiverGame);
    // Ticks the box that spends the remaining runs on a single one. It comes back as "isAll":true
    // in the message at the end.
    game.tap("cb_all");
    game.tap("btn_startGame");
    game.advance(8);
    const int caught = 2;
    for (int i = 0; i < caught; ++i) {
        // Takes the last child of the field and makes sure by the start of its name that it is a
        // target. It may not be within reach yet, so the test waits until a tap can hit it.
        const Ref<Widget> carp = game.find("wt_field")->getChildWidgets().back();
        ASSERT_EQ(carp->getName().rfind("targetNum", 0), 0u);
        game.advanceUntil([&] { return TestGame::reach(carp).has_value(); });
        game.tap(carp);
        game.advance(2);
    }
    EXPECT_EQ(game.sent<CS_SMALL_GAME_GET_ITEM>().size(), 2u);
    EXPECT_NE(game.text("blab_point"), "0");
    // Unlike a trial, a run that counts asks before it is left. Confirming ends it, reports it and
    // shows the result.
    game.tap("btnExit");
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::ActivitySmallGameView)) << "the hall closes too";
    EXPECT_EQ(game.lastSent<CS_SMALL_GAME_CHALLENGE_END>(), R"({"activityId":585,"isAll":true})");
    EXPECT_TRUE(game.isOpen(UI::SmallGameResultView));

    Game().UI.closeUI(UI::SmallGameResultView);
    openPage(game, kRiverGame);
    game.tap("btn_startGame");
    EXPECT_TRUE(game.shows("You have no challenge left")) << "all runs went at once";
    EXPECT_FALSE(game.isVisible("wt_allRuns"));
}

}  // namespace
