#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/common/Holdings.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kFish = 712, kWeekFish = 547, kNextWeekFish = 548;
constexpr int kTicket = 87001, kWeekTicket = 87002;
constexpr auto kAndroid = R"({"platform": "android"})";

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

void closeAward(TestGame& game) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); })) << game.screenText();
    game.settle();
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

/// The pack is paid for, and the report of it agreed to.
void buyPack(TestGame& game) {
    tapAndSettle(game, "btn_buy");
    game.advance(1);
    if (game.isOpen(UI::GetItemView)) closeAward(game);
    tapAndSettle(game, "btn_ok");
}

}  // namespace

SCENARIO(ActivityLuckyFishView, .season = Season::Spring) {
    openPage(game, kFish);
}
SCENARIO(ActivityLuckyFishView, .variant = "bought", .season = Season::Spring, .settings = kAndroid) {
    openPage(game, kFish);
    buyPack(game);
}
SCENARIO(ActivityLuckyFishWeekView, .season = Season::Spring) {
    openPage(game, kWeekFish);
}
SCENARIO(ActivityLuckyFishWeekView, .variant = "offer", .season = Season::Spring) {
    openPage(game, kNextWeekFish);
}
SCENARIO(ActivityRatYearsGiftView, .season = Season::Spring) {
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{ServerActivity{.id = 549,
                                                         .type = ActivityType::SpingFestival,
                                                         .name = TextId{1087102},
                                                         .end_time = serverTime() + 86400,
                                                         .state = ActivityState{1},
                                                         .panel_id = 8703}}});
    openPage(game, 549);
}
SCENARIO(ActivityLuckyFishBigAwardView, .season = Season::Spring) {
    openPage(game, kFish);
    game.tap("btn_fish");
}
SCENARIO(ActivityLuckyFishWeekBigAwardView, .season = Season::Spring) {
    openPage(game, kWeekFish);
    game.tap("btn_fish");
}
SCENARIO(ActivityLuckyFishWeekAwardList, .season = Season::Spring) {
    openPage(game, kNextWeekFish);
    game.tap("btn_award");
}
SCENARIO(ActivityLuckyFishRecordListView, .season = Season::Spring) {
    openPage(game, kWeekFish);
    game.tap("btn_record");
}
SCENARIO(ActivityNewYearsDayFlipCardAwardList) {
    Game().UI.openUI(UI::ActivityNewYearsDayFlipCardAwardList,
                     {{{{3, 500}, 1}, {{10403, 2}, 2}, {{11102, 1}, 3}, {{10001, 50}, 4}, {{1, 50000}}}});
}

TEST(LuckyFish, ThePackBringsTicketsAndEachDrawsAPrize) {
    TestGame game({.season = Season::Spring, .settings = kAndroid});
    openPage(game, kFish);
    EXPECT_EQ(game.text("lab_winner"), "None");
    buyPack(game);
    EXPECT_EQ(Holdings::count(kTicket), 3);
    game.server().ignore<CS_YUNYING_DIVINE>();
    game.tap("btn_divination");
    EXPECT_EQ(game.text("lab_left"), "x2") << "at once";
    game.tap("btn_divination");
    EXPECT_EQ(game.sent<CS_YUNYING_DIVINE>().size(), 2u) << "taps are not held back";

    game.tap("btn_record");
    EXPECT_TRUE(game.shows("Draw Records"));
    Game().UI.closeUI(UI::ActivityLuckyFishRecordListView);
    game.settle();
    game.tap("btn_award");
    EXPECT_EQ(game.findAll("wt_icon").size(), 6u);
}

TEST(LuckyFish, IsSoldForALimitedTime) {
    TestGame game({.season = Season::Spring});
    openPage(game, kNextWeekFish);
    EXPECT_EQ(game.text("lab_onSaleFor").rfind("On sale: 1d", 0), 0u) << game.text("lab_onSaleFor");
    EXPECT_FALSE(game.isVisible("wt_winner"));
    game.tap(game.findAll("wt_item").at(1));
    game.settle();
    tapAndSettle(game, "wt_btn1");
    EXPECT_TRUE(game.isOpen(UI::ActivityLuckyFishWeekAwardList)) << "the chest shows what it holds";
    EXPECT_FALSE(game.isOpen(UI::TipsItemView));
    tapAndSettle(game, "btn_close");
    const Timestamp soon = serverTime() + 2;
    game.push(SC_YUNYING_WEEK_DIVINE_INFO{.activityId = kNextWeekFish, .finalOpenTime = soon, .finalBuyTime = soon});
    game.advance(3);
    EXPECT_EQ(game.text("lab_onSaleFor"), "On sale: Already over");
    game.tap("btn_buy");
    EXPECT_TRUE(game.shows("The packs are no longer sold."));
    EXPECT_TRUE(game.isVisible("wt_winner"));
}

TEST(LuckyFish, TheLightRunsToWhatTheWeeklyDrawHasWon) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWeekFish);
    const auto isLit = [&](int cell) {
        const Vec2 light = game.find("img_light")->getScreenRect().center();
        return game.find(fmt::format("wt_cell{}", cell))->getScreenRect().contains(light);
    };
    game.tap("btn_divination");
    game.tap("btn_divination");
    EXPECT_EQ(game.sent<CS_YUNYING_DIVINE>().size(), 1u) << "a double tap pays once";
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    EXPECT_TRUE(isLit(3));
    closeAward(game);
    EXPECT_EQ(Holdings::count(kWeekTicket), 2);

    game.tap("btn_divination");
    game.advance(0.3);
    Game().UI.closeUI(UI::ActivityLuckyFishWeekView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView)) << "who leaves sees the awards at once";
    Game().UI.closeUI(UI::GetItemView);
    game.advance(5);
    EXPECT_FALSE(game.isOpen(UI::GetItemView)) << "and only once";

    openPage(game, kWeekFish);
    game.tap("btn_divination");
    closeAward(game);
    game.tap("btn_divination");
    EXPECT_TRUE(game.shows("You have no fish token left."));
    game.tap("btn_record");
    EXPECT_TRUE(game.shows("This Week's Catch"));
}

TEST(DrawRecords, ListTheFindsOfTheTreasureHunt) {
    TestGame game;
    game.push(SC_QXXB_RECORD{{{.player_name = "Zhen", .tid = 3, .num = 20, .item_name = "Diamond"}}});
    EXPECT_THAT(textsOf(game, "rlab_record"), ElementsAre("Zhen drew Diamond*20"));
    EXPECT_TRUE(game.shows("Treasures Found"));
}
