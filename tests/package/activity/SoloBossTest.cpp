/*
 * Plays the solo boss activity through its screens, from the first fight to the chests and the
 * ring of draws, and checks both what is shown and what is sent. The scenarios set up two views of
 * it; the tests tap their way along, or push server messages to reach a state without playing up
 * to it. Each test makes its own game, and within a test the steps build on one another. Widgets
 * are found by name, so views that share a name have to be closed in turn.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/common/Holdings.h"
#include "package/dup/DupScreens.h"
#include "package/formation/FormationScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kSolo = 530, kToken = 91001;

void openPage(TestGame& game) {
    ActivityController::get().openActivityViewById(kSolo);
    game.advance(1);
}

// A failed ASSERT leaves only this helper: the settle is skipped, but the calling test runs on.
void waitForAward(TestGame& game) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); })) << game.screenText();
    game.settle();
}

}  // namespace

SCENARIO(ActivitySoloView, .season = Season::Winter) {
    openPage(game);
    game.advance(2);
}
SCENARIO(ActivitySoloView, .variant = "ring", .season = Season::Winter) {
    openPage(game);
    tapAndSettle(game, "sc2.btn_up");
}

namespace {

TEST(SoloBoss, FallsLevelByLevelAndHisChestsOpen) {
    TestGame game({.season = Season::Winter});
    tapAndSettle(game, fmt::format("btn_func{}", Func_ID_NewYear));
    EXPECT_EQ(game.text("wt1.lab_name"), "Captain of Horse");
    game.advance(2);
    EXPECT_EQ(game.find("wt_talk")->getAlpha(), 1) << "he greets the player";
    tapAndSettle(game, "btn_battle");
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    // Both screens have a btn_battle: the first tap opened the formation, this one starts the
    // fight. The check between them ends the test if the formation is not there to take the tap.
    tapAndSettle(game, "btn_battle");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::EndlessBattleSuccView); }, 240)) << game.screenText();
    Game().UI.closeUI(UI::EndlessBattleSuccView);
    game.settle();
    EXPECT_EQ(game.text("wt1.lab_name"), "Hu Zhen");
    EXPECT_EQ(game.text("rlab1"), "Fights left: 3/5");

    // A plain tap, without settling, catches the moment before the request goes out; it is sent
    // while waitForAward lets the time run.
    game.tap("wt_box3.wt_chest");
    EXPECT_TRUE(game.sent<CS_ACTIVITY_YUNYING_AWARD>().empty()) << "it opens first";
    waitForAward(game);
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":530,"itemId":3})");
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
    tapAndSettle(game, "wt_box3.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView)) << "and shows what it held";
    EXPECT_FALSE(game.find("btn_sure")->isEnabled());
}

TEST(SoloBoss, TheFightButtonIsGreyOnceAllChestsAreReachedAndStillWorks) {
    TestGame game({.season = Season::Winter});
    openPage(game);
    SC_YUNYING_BOSS boss{.activityId = kSolo, .boss_id = 53009, .pass_boss_level = 8, .max_boss_level = 10, .limit = 5};
    for (int index = 1; index <= 5; ++index)
        boss.target_list.push_back({.index = index, .target = index, .state = ITEM_AWARD_STATE::Got});
    game.push(boss);
    EXPECT_TRUE(game.find("btn_battle")->isGray());
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.isOpen(UI::FormationView));
    Game().UI.closeUI(UI::FormationView);

    // The first case has 5 of 5 fights used as well as 10 of 10 levels beaten, so it also shows
    // that the notice about levels wins over the one about fights. The second, with 8 levels
    // beaten, leaves only the fights to complain about.
    for (const auto& [passed, times, notice] :
         {std::tuple{10, 5, "Every level has been beaten"}, {8, 5, "You have no fights left"}}) {
        game.push(SC_YUNYING_BOSS_UPDATE{kSolo, 53010, passed, times});
        game.settle();
        game.tap("btn_battle");
        EXPECT_TRUE(game.shows(notice)) << game.screenText();
    }
}

TEST(SoloBoss, TheRingOffersAsManyDrawsAgainWhileTokensLast) {
    TestGame game({.season = Season::Winter});
    openPage(game);
    EXPECT_TRUE(game.sent<CS_YUNYING_BOSS_HIT>().empty());
    EXPECT_TRUE(hasRedDot(game.find("sc2")));
    tapAndSettle(game, "sc2.btn_up");
    EXPECT_EQ(game.sent<CS_YUNYING_BOSS_HIT>().size(), 1u);
    EXPECT_FALSE(hasRedDot(game.find("sc2")));

    // The second tap comes while the first draw is under way and must send nothing: the last
    // request is still for 10, and the test ends with 2 requests, the ten and its repeat.
    game.tap("btnTenth");
    game.tap("btnOnce");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    EXPECT_TRUE(
        game.find("wt_awardItem5")->getScreenRect().contains(game.find("img_select")->getScreenRect().center()));
    game.settle();
    EXPECT_EQ(game.lastSent<CS_YUNYING_DIAL_DRAW>(), R"({"activityId":530,"times":10})");
    tapAndSettle(game, "btn_right");
    waitForAward(game);
    EXPECT_EQ(Holdings::count(kToken), 3);
    EXPECT_FALSE(game.isVisible("btn_right"));
    EXPECT_EQ(game.sent<CS_YUNYING_DIAL_DRAW>().size(), 2u);
}

TEST(SoloBoss, TheRingsLightWalksOnAfterALateAnswer) {
    TestGame game({.season = Season::Winter});
    openPage(game);
    tapAndSettle(game, "sc2.btn_up");
    game.server().ignore<CS_YUNYING_DIAL_DRAW>();
    game.tap("btnOnce");
    game.advance(6);
    // The server was told to ignore the draw, so this answer, pushed by hand after a wait, is the
    // one that ends it.
    game.push(SC_YUNYING_DIAL_DRAW{.activityId = kSolo, .list = {5}, .award_list = {{.tid = kToken, .num = 1}}});
    waitForAward(game);
    Game().UI.closeUI(UI::GetItemView);
    const Vec2 before = game.find("img_select")->getPosition();
    game.advance(1);
    EXPECT_NE(game.find("img_select")->getPosition(), before);
}

}  // namespace
