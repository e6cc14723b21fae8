/*
 * Plays through buying funds, monthly cards and a limited pack inside a TestGame, then checks the
 * texts on screen, the messages sent and the player's diamonds. A test opens a page by id, by icon
 * or through a controller, pays, dismisses the payment report with finishPayment and the award
 * popup with closeAward. Clearing the sent messages before a repeated claim is what lets an empty
 * lastSent prove that the refusal came without a request.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/card/ActivityCardProtocol.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/fund/ActivityFundProtocol.h"
#include "package/activity/fund/ActivityFundScreens.h"
#include "package/activity/fund/model/ActivityFundModel.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/props/PropsScreens.h"
#include "package/vip/VIPController.h"
#include "support/Steps.h"

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr int kDiamondTid = 3;

// Settles first so that the popup has time to open, and prints the screen's text if it has not.
// The popup is closed through the UI manager, without a tap.
void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView)) << game.screenText();
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

/// Agrees to the report that a payment has gone through.
void finishPayment(TestGame& game) {
    // Some purchases hand out an award at once. That popup is closed first, so that the tap on
    // btn_ok goes to the payment report.
    game.advance(1);
    if (game.isOpen(UI::GetItemView)) closeAward(game);
    tapAndSettle(game, "btn_ok");
}

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

TEST(Fund, AMonthlyFundIsBoughtAndPaysItsFirstDay) {
    TestGame game({.settings = kAndroid});
    const std::string icon = fmt::format("btn_func{}", static_cast<int>(Func_ID_Fund));
    EXPECT_TRUE(game.text(icon).find("2d 05h") != std::string::npos) << game.text(icon);
    tapAndSettle(game, icon);
    tapAndSettle(game, "btn_buy");
    finishPayment(game);
    EXPECT_EQ(game.text("lab_curday"), "Day 1 of 30");
    EXPECT_TRUE(hasRedDot(game.find("sc_fund1")));
    // Counted after the purchase, so the 100 more below can come only from the first day's claim.
    const Amount diamonds = Holdings::count(kDiamondTid);
    game.tap("btn_getAward");
    closeAward(game);
    EXPECT_EQ(Holdings::count(kDiamondTid), diamonds + 100);
    EXPECT_FALSE(hasRedDot(game.find("sc_fund1")));
    // Without this the first claim would still be found as the last message sent.
    game.clearSent();
    game.tap("btn_getAward");
    EXPECT_TRUE(game.shows("Claimed"));
    EXPECT_EQ(game.lastSent<CS_MONTH_FUND_AWARD>(), "");
    EXPECT_EQ(ActivityFundController::get().getModel().getFundEndTime(), "") << "all are bought";
}

TEST(Fund, WithoutARecordTheFirstFundIsShown) {
    TestGame game;
    // An empty record leaves no fund tabs, yet the page must still show a fund and survive a tap
    // on its buy button.
    game.push(SC_MONTH_FUND{});
    ActivityFundController::get().openFundView();
    game.settle();
    EXPECT_TRUE(game.findAll("sc_fund1").empty());
    EXPECT_EQ(game.text("blab_diamond"), "1280");
    game.tap("btn_buy");
    EXPECT_TRUE(game.isOpen(UI::ActivityFundView));
}

TEST(Fund, TheGrowthFundPaysLevelsOnceItIsBought) {
    TestGame game({.settings = kAndroid});
    openPage(game, 14);
    game.tap("btn_get");
    EXPECT_TRUE(game.shows("Buy the fund first."));
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), "");
    game.advance(4);
    game.tap("btn_buy");
    finishPayment(game);
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree());
    const Amount diamonds = Holdings::count(kDiamondTid);
    game.tap("btn_get");
    closeAward(game);
    EXPECT_EQ(Holdings::count(kDiamondTid), diamonds + 400);
    // The claimed level no longer stands first in the list.
    EXPECT_EQ(textsOf(game, "lbl_level").front(), "At level 60") << "the next that can be claimed";
}

TEST(Cards, TheMonthCardPaysOnceADay) {
    TestGame game;
    openPage(game, 11);
    game.tap("btn_receive");
    closeAward(game);
    game.clearSent();
    game.tap("btn_receive");
    EXPECT_TRUE(game.shows("You have claimed today's reward."));
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), "");
}

TEST(Cards, ToppingUpStartsTheMonthCard) {
    TestGame game({.boot = Boot::NewPlayer, .settings = kAndroid});
    VIPController::get().sendPay(PayItemId("1"));
    finishPayment(game);
    ActivityController::get().openWelfareView(11);
    game.settle();
    EXPECT_EQ(game.text("lab_barValue"), "¥6/¥30") << "with what was paid before the first look";
    // The first payment left the bar at 6 of 30. This one fills it, and the card starts with day
    // 1.
    VIPController::get().sendPay(PayItemId("2"));
    finishPayment(game);
    EXPECT_EQ(game.text("rlab_day"), "Day 1");
    game.tap("btn_receive");
    closeAward(game);
}

TEST(Cards, APackIsSoldUntilItsLimit) {
    TestGame game({.season = Season::Autumn, .settings = kAndroid});
    openPage(game, 508);
    for (const char* bought : {"Bought: 1/2", "Bought: 2/2"}) {
        EXPECT_TRUE(game.find("btn_buy")->isEnabledInTree());
        game.tap("btn_buy");
        finishPayment(game);
        EXPECT_EQ(game.text("lbl_limit_num"), bought);
    }
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree());
    // The pushed id differs from the open page's 508, so its limit of 9 must not reach the label.
    game.push(SC_LIMIT_WEEK_CARD_INFO{.activityId = 643, .limitTimes = 9, .giveTid = 3});
    EXPECT_EQ(game.text("lbl_limit_num"), "Bought: 2/2") << "that was about another card";
}

}  // namespace
