/*
 * Exercises the activities in which the player draws prizes: fish, altar, dragon, wheel, divine
 * cards and beauty tower. A draw sends a request, a light runs on most of these pages, and a popup
 * then shows the awards; the tests check where the light stops, what can be tapped meanwhile, and
 * what happens when the page is closed during the run. They let game time pass in chosen amounts,
 * since much depends on whether a run is still going. Tickets are counted through Holdings, and
 * refused draws are proved by counting the requests sent.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/common/Holdings.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kFish = 712, kWeekFish = 547, kNextWeekFish = 548;
constexpr int kAltar = 713, kDryDragon = 715, kMagicHero = 653, kDivine = 635, kTower = 598;
constexpr int kTicket = 87001, kWeekTicket = 87002;
constexpr auto kAndroid = R"({"platform": "android"})";

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// The popup may come only after the light has run, so time passes until it is there. If it does
// not come, the text on the screen is printed with the failure.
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
    // The award popup is closed if it is there and passed over if not, because the report's button
    // can be tapped either way.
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
    // The activity is announced by packet before its page is opened. Its end lies 86400 seconds,
    // one day, after the server's present time, so it is still running whenever the scenario is
    // played.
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
SCENARIO(ActivityBlessingAltarView, .season = Season::Spring) {
    openPage(game, kAltar);
}
SCENARIO(ActivityDryDragonFortuneView, .season = Season::Summer) {
    openPage(game, kDryDragon);
}
SCENARIO(ActivityDryDragonFortuneMoreAwardView, .season = Season::Summer) {
    openPage(game, kDryDragon);
    game.tap("btn_more");
}
SCENARIO(ActivityMagicHeroTreasure, .season = Season::Autumn) {
    openPage(game, kMagicHero);
}
SCENARIO(ActivityDivineView, .season = Season::Autumn) {
    openPage(game, kDivine);
    game.advance(2);
}
SCENARIO(ActivityDivineAwardView, .season = Season::Autumn) {
    openPage(game, kDivine);
    game.tap("btn_award");
}
SCENARIO(ActivityBeautyDrawView, .season = Season::Summer) {
    openPage(game, kTower);
}
SCENARIO(ActivityBeautyShopView, .season = Season::Summer) {
    openPage(game, kTower);
    game.tap("btn_shop");
}
SCENARIO(ActivityNewYearsDayFlipCardAwardList) {
    // This screen takes its awards as a parameter and needs no activity page beneath it. The last
    // of the five entries leaves out the number that follows the award in the others.
    Game().UI.openUI(UI::ActivityNewYearsDayFlipCardAwardList,
                     {{{{3, 500}, 1}, {{10403, 2}, 2}, {{11102, 1}, 3}, {{10001, 50}, 4}, {{1, 50000}}}});
}

TEST(LuckyFish, ThePackBringsTicketsAndEachDrawsAPrize) {
    TestGame game({.season = Season::Spring, .settings = kAndroid});
    openPage(game, kFish);
    EXPECT_EQ(game.text("lab_winner"), "None");
    buyPack(game);
    EXPECT_EQ(Holdings::count(kTicket), 3);
    // With the draws unanswered, the fall from 3 tickets to "×2" can come from the page alone. The
    // second tap is sent as well, although the first is still open.
    game.server().ignore<CS_YUNYING_DIVINE>();
    game.tap("btn_divination");
    EXPECT_EQ(game.text("lab_left"), "×2") << "at once";
    game.tap("btn_divination");
    EXPECT_EQ(game.sent<CS_YUNYING_DIVINE>().size(), 2u) << "taps are not held back";

    game.tap("btn_record");
    EXPECT_TRUE(game.shows("Draw Records"));
    Game().UI.closeUI(UI::ActivityLuckyFishRecordListView);
    game.settle();
    game.tap("btn_award");
    // The list of awards has six icons, whether or not a draw has been answered.
    EXPECT_EQ(game.findAll("wt_icon").size(), 6u);
}

TEST(LuckyFish, IsSoldForALimitedTime) {
    TestGame game({.season = Season::Spring});
    openPage(game, kNextWeekFish);
    // Finding the text at position 0 means that the label begins with it. The remainder changes
    // with the clock and is left out of the comparison.
    EXPECT_EQ(game.text("lab_onSaleFor").rfind("On sale: 1d", 0), 0u) << game.text("lab_onSaleFor");
    EXPECT_FALSE(game.isVisible("wt_winner"));
    // This item is a chest, so its button leads on to a list of contents and not to the usual item
    // tip.
    game.tap(game.findAll("wt_item").at(1));
    game.settle();
    tapAndSettle(game, "wt_btn1");
    EXPECT_TRUE(game.isOpen(UI::ActivityLuckyFishWeekAwardList)) << "the chest shows what it holds";
    EXPECT_FALSE(game.isOpen(UI::TipsItemView));
    tapAndSettle(game, "btn_close");
    // Both the sale and the opening end two seconds from now, and three seconds are let pass. The
    // label, the buy button and the winner must then change without another packet.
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
    // A cell counts as lit when the centre of the light lies inside its rectangle, which leaves
    // room for a light that is larger or smaller than the cell.
    const auto isLit = [&](int cell) {
        const Vec2 light = game.find("img_light")->getScreenRect().center();
        return game.find(fmt::format("wt_cell{}", cell))->getScreenRect().contains(light);
    };
    game.tap("btn_divination");
    // The first draw is still running, so this tap must not cost a ticket. On the other fish page
    // both taps are sent.
    game.tap("btn_divination");
    EXPECT_EQ(game.sent<CS_YUNYING_DIVINE>().size(), 1u) << "a double tap pays once";
    // The popup is awaited by hand because the light's place is read before closeAward is called.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    EXPECT_TRUE(isLit(3));
    closeAward(game);
    EXPECT_EQ(Holdings::count(kWeekTicket), 2);

    game.tap("btn_divination");
    // After 0.3 seconds the light is still running, so the page is left in the middle of a draw.
    game.advance(0.3);
    Game().UI.closeUI(UI::ActivityLuckyFishWeekView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView)) << "who leaves sees the awards at once";
    Game().UI.closeUI(UI::GetItemView);
    // Long enough for the interrupted run to have ended, had it gone on. The popup must not come a
    // second time.
    game.advance(5);
    EXPECT_FALSE(game.isOpen(UI::GetItemView)) << "and only once";

    openPage(game, kWeekFish);
    game.tap("btn_divination");
    closeAward(game);
    // Three draws have used up the tickets: two were left after the first, one after the draw that
    // was cut short, none after this last one.
    game.tap("btn_divination");
    EXPECT_TRUE(game.shows("You have no fish token left."));
    game.tap("btn_record");
    EXPECT_TRUE(game.shows("This Week's Catch"));
}

TEST(LuckyFish, ADrawWithoutAnAnswerAsksHowThingsStand) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWeekFish);
    // The draw stays unanswered, and the log is cleared so that the request made on opening the
    // page is not counted.
    game.server().ignore<CS_YUNYING_DIVINE>();
    game.clearSent();
    game.tap("btn_divination");
    // Within six seconds the page gives up waiting and asks for the activity's state. That also
    // lifts the block on tapping, as the second draw shows.
    game.advance(6);
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_THEME_INFO>().size(), 1u);
    game.tap("btn_divination");
    EXPECT_EQ(game.sent<CS_YUNYING_DIVINE>().size(), 2u) << "and the page is free again";
}

TEST(DrawRecords, ListTheFindsOfTheTreasureHunt) {
    TestGame game;
    // No page has been opened before. The packet alone brings up the list, and its line is put
    // together from the name, the item and the number.
    game.push(SC_QXXB_RECORD{{{.player_name = "Zhen", .tid = 3, .num = 20, .item_name = "Diamond"}}});
    EXPECT_THAT(textsOf(game, "rlab_record"), ElementsAre("Zhen drew Diamond ×20"));
    EXPECT_TRUE(game.shows("Treasures Found"));
}

TEST(BlessingAltar, TheLightStopsOnThePrizeThatThePopupShows) {
    TestGame game({.season = Season::Spring});
    openPage(game, kAltar);
    game.tap("btnBuy");
    // While the light runs none of these buttons may start anything. The single request counted
    // afterwards is the one from the tap before.
    for (const char* button : {"btnBuy", "btnBuyAuto", "btnReset", "btnShop", "btnHero"}) game.tap(button);
    EXPECT_EQ(game.sent<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY>().size(), 1u);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    // Checked with the popup still open, so that light and award are compared at the same moment.
    EXPECT_TRUE(game.find("wt3")->getScreenRect().contains(game.find("imgLight")->getScreenRect().center()));
    EXPECT_TRUE(game.shows("Elite Recruit Order")) << game.screenText();
    closeAward(game);
    EXPECT_EQ(game.text("lab_filled"), "8/10");

    game.tap("btnBuy");
    // The page is left while the light is running. The popup comes all the same, and the five
    // seconds at the end make sure that it comes once.
    game.advance(0.3);
    Game().UI.closeUI(UI::ActivityBlessingAltarView);
    game.settle();
    closeAward(game);
    game.advance(5);
    EXPECT_FALSE(game.isOpen(UI::GetItemView)) << "the awards of a page that was left show once";
}

TEST(BlessingAltar, IsRefreshedAndPrayedAtForAllIncense) {
    TestGame game({.season = Season::Spring});
    openPage(game, kAltar);
    // Two refreshes are allowed, and each has to be confirmed. The third tap is answered by a
    // message without a confirmation.
    for (int times = 1; times <= 2; ++times) {
        game.tap("btnReset");
        confirm(game);
        EXPECT_EQ(game.text("labQifuLin"), fmt::format("Refreshed: {}/2", times));
    }
    game.tap("btnReset");
    EXPECT_TRUE(game.shows("No refresh is left."));
    game.tap("btnBuyAuto");
    confirm(game);
    closeAward(game);
    // The bar has gone past 10 and begun again, so 3/10 here is more than it was before and not
    // less.
    EXPECT_EQ(game.text("lab_filled"), "3/10") << "the full bar has brought the grand prize";
    game.tap("btnBuy");
    EXPECT_TRUE(game.shows("You do not have that many"));
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    // The prayer for all incense uses another request, and the tap after it was refused for want
    // of incense, so this count stays at zero.
    EXPECT_EQ(game.sent<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY>().size(), 0u);
}

TEST(BlessingAltar, ItsFirstPrizeLeadsToTheHero) {
    TestGame game({.season = Season::Spring});
    openPage(game, kAltar);
    // A tap on this icon opens the hero's own view and not an item tip.
    tapAndSettle(game, "wt1.wt_icon");
    EXPECT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_TRUE(game.shows("Demon Lu Bu")) << game.screenText();
}

TEST(DryDragon, DrawsOnceAtATimeAndCountsTheCost) {
    TestGame game({.season = Season::Summer});
    openPage(game, kDryDragon);
    EXPECT_EQ(game.text("rlabCount"), "Draws until the grand prize: 12 at most");
    EXPECT_EQ(game.sent<CS_SUCK_BLESSING_HIT>().size(), 1u);
    game.tap("btnQifu2");
    // The draw of ten is still running, so this single draw is dropped and the last request keeps
    // its 10 times.
    game.tap("btnQifu");
    EXPECT_EQ(game.lastSent<CS_SUCK_BLESSING>(), R"({"activityId":715,"times":10})");
    closeAward(game);
    EXPECT_EQ(game.text("lab_filled"), "5/100");
    // Two are left and ten are needed. The page shows where to get more and sends nothing.
    game.tap("btnQifu2");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "two are left";
    EXPECT_EQ(game.sent<CS_SUCK_BLESSING>().size(), 1u);
    game.push(SC_YUNYING_SUCK_BLESSING_INFO{
        .activityId = kDryDragon, .maxTimesList = {0, 20000}, .costList = {{87004, 1}}, .hitState = 1});
    EXPECT_EQ(game.text("rlabCount"), "Draws until the grand prize: 10000 at most");
}

TEST(MagicHero, StopsOnTheBestPrizeAndDrawsAgainWithoutARun) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kMagicHero);
    // btn2 draws ten times and btn1 once. The second tap comes during the run and is answered by a
    // message.
    game.tap("btn2");
    game.tap("btn1");
    EXPECT_TRUE(game.shows("The wheel is still turning"));
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
    // Ten prizes were drawn but the light can stop on just one of them, the best. Its place is
    // read before the popup has settled.
    const Vec2 light = game.find("img_select")->getScreenRect().center();
    EXPECT_TRUE(game.find("wt_awardItem7")->getScreenRect().contains(light)) << "the second top prize";
    game.settle();
    game.tapText("Draw ×10 Again");
    // Ten keys are needed again and two remain, so the popup's button leads to the sources and no
    // draw is sent.
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "two keys are left";
    Game().UI.closeUI(UI::ProItemSourceView);
    game.settle();

    game.tap("btn1");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
    game.settle();
    game.tapText("Draw ×1 Again");
    // One second is too short for a run of the light, so a repeat from the popup brings its awards
    // directly.
    game.advance(1);
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView)) << "at once";
    // One draw of ten and two single ones. The tap during the run and the repeat without enough
    // keys are not among them.
    EXPECT_EQ(game.sent<CS_MJZB_DRAW>().size(), 3u);
}

TEST(MagicHero, KeepsTheAwardsOfAPageThatWasLeft) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kMagicHero);
    game.tap("btn1");
    game.advance(1);
    Game().UI.closeUI(UI::ActivityMagicHeroTreasure);
    // Unlike the fish and the altar, this page shows no popup once it has been left, even after
    // far more time than a run takes.
    game.advance(15);
    EXPECT_FALSE(game.isOpen(UI::RewardDisplayView));
}

TEST(DivineDraw, TheLightGoesOutBeforeTheCardThatWasDrawn) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kDivine);
    game.advance(3);
    EXPECT_TRUE(hasRedDot(game.find("btn_ten")));
    // Makes one draw and returns the seconds until its popup. A refresh is tried on the way and
    // must be refused. The award is then closed and three more seconds pass, so that the next draw
    // starts from a page at rest.
    const auto stepsOfDraw = [&] {
        game.tap("btn_one");
        game.tap("btn_refresh");
        EXPECT_TRUE(game.shows("The light is still running."));
        double seconds = 0;
        // Time moves in steps of 0.05, which is also how exact the result is. The limit of ten
        // seconds ends the loop if no popup comes.
        for (; !game.isOpen(UI::GetItemView) && seconds < 10; seconds += 0.05) game.advance(0.05);
        closeAward(game);
        game.advance(3);
        return seconds;
    };
    // Two rounds of eight cards are 16 steps, which at 0.1 seconds each take 1.6. The fifth card
    // needs 20 steps, hence 2 seconds. The 0.5 is the pause before the popup.
    EXPECT_NEAR(stepsOfDraw(), 1.6 + 0.5, 0.3) << "the first card, after two rounds";
    EXPECT_NEAR(stepsOfDraw(), 2 + 0.5, 0.3) << "the fifth, which is next after 20 steps";
    // The two single draws have used enough that a draw of ten can no longer be paid, so its dot
    // goes out and the tap sends nothing.
    EXPECT_FALSE(hasRedDot(game.find("btn_ten")));
    game.tap("btn_ten");
    EXPECT_TRUE(game.shows("You do not have enough for this draw."));
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_EQ(game.sent<CS_TAI_BAI_DRAW>().size(), 2u);
}

TEST(DivineDraw, CardsAreExchangedAndMirrorsBought) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kDivine);
    game.advance(3);
    // The place is noted before the exchange, during which the cards move. Afterwards the last
    // card must be back exactly there.
    const Vec2 place = game.find("wt_card8")->getPosition();
    game.tap("btn_refresh");
    confirm(game);
    game.tap("btn_one");
    EXPECT_TRUE(game.shows("The cards are being exchanged."));
    game.advance(3);
    EXPECT_EQ(game.find("wt_card8")->getPosition(), place);
    EXPECT_EQ(game.text("lab_refreshes"), "Left: 1/2");

    // The page's button opens a dialog that has a btn_buy too, and the second tap is meant for
    // that one.
    game.tap("btn_buy");
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_TAI_BAI_DRAW_BUY>(), R"({"activityId":635,"count":1})") << game.screenText();
    EXPECT_EQ(Holdings::count(87006), 12);
}

TEST(BeautyDraw, ClimbsTheTowerAndFallsFromIt) {
    TestGame game({.season = Season::Summer});
    openPage(game, kTower);
    // This page shows its awards in RewardDisplayView, so closeAward, which waits for the other
    // popup, would not do.
    const auto closeReward = [&] {
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
        game.settle();
        Game().UI.closeUI(UI::RewardDisplayView);
        game.settle();
    };
    game.tap("btn_gold");
    confirm(game);
    game.tap("btn_one");
    EXPECT_EQ(game.sent<CS_BEAUTY_DRAW_ONE>().size(), 1u);
    // The answer may already be there, but the lock must not open before the light has come to
    // rest, or it would give the result away.
    EXPECT_TRUE(game.isVisible("wt_lock1")) << "until the light has stopped";
    closeReward();
    EXPECT_FALSE(game.isVisible("wt_lock1"));
    EXPECT_TRUE(game.isVisible("wt_item4.img_selected"));
    EXPECT_TRUE(game.isVisible("wt_item4.img_opened"));
    EXPECT_EQ(game.text("rlbl_remain_times"), "Tries left: 2/3");

    game.tap("btn_one");
    // Awaited by hand, because the message about the fall has to be read, and the repeat tapped,
    // while the popup is open.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
    EXPECT_TRUE(game.shows("You have fallen to a lower floor."));
    game.settle();
    game.tapText("Visit ×1 Again");
    closeReward();
    EXPECT_EQ(game.sent<CS_BEAUTY_DRAW_ONE>().size(), 3u);

    game.tap("btn_five");
    game.advance(0.3);
    // The page is left during the run of five, and the awards must still be shown.
    Game().UI.closeUI(UI::ActivityBeautyDrawView);
    closeReward();
}

TEST(BeautyDraw, TheShopMakesRoomForABeauty) {
    TestGame game({.season = Season::Summer});
    openPage(game, kTower);
    tapAndSettle(game, "btn_shop");
    const Ref<BaseView> shop = Game().UI.getOpenUI(UIName(UI::ActivityBeautyShopView));
    // The order is noted so that the test can tell whether the shop returns to the very same
    // place.
    const int order = shop->getOrder();
    // The beauty's view opens while the shop is still open, so the shop has to go beneath it and
    // come back up once that view is closed.
    BeautyController::get().openMainView(BeautyController::get().getModel().getBeautyVo(2));
    game.settle();
    EXPECT_LT(shop->getOrder(), Game().UI.getOpenUI(UIName(UI::BeautyMainView))->getOrder());
    Game().UI.closeUI(UI::BeautyMainView);
    game.settle();
    EXPECT_EQ(shop->getOrder(), order);
}

TEST(BeautyDraw, TheShopTakesBlossoms) {
    TestGame game({.season = Season::Summer});
    openPage(game, kTower);
    tapAndSettle(game, "btn_shop");
    game.tap("wt_item");
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(Holdings::count(87008), 1);
    // A purchase may be shown by either popup, so both are closed if they are there. One left open
    // would cover the second shop's button.
    if (game.isOpen(UI::GetItemView)) closeAward(game);
    if (game.isOpen(UI::RewardDisplayView)) Game().UI.closeUI(UI::RewardDisplayView);
    game.settle();
    tapAndSettle(game, "wt_shop2.btn_up");
    game.tap("wt_item");
    game.settle();
    // One blossom is left after the first purchase, too few for this item, so the tap leads to
    // where more can be had.
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << game.screenText();
}
