/*
 * Puts the VIP and shop screens up as scenarios, then tests payments, VIP gifts and the red dots.
 * A payment starts in VIPController, becomes a web request for an order, goes on to the SDK as a
 * payGoods call, and ends as diamonds in KingData or as bought offers in the models. The tests
 * start it by taps or by direct calls, feed in server messages with push, and use settle or
 * advance to let the answers arrive before they look. Controllers and models are reached through
 * get(), so the TestGame has to exist before they are used.
 */
#include "core/utils/Common.h"
#include "package/activity/ActivityController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPProtocol.h"
#include "package/vip/VIPScreens.h"
#include "package/vip/model/VIPModel.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCENARIO(VIPView) {
    VIPController::get().openVIPView();
}
SCENARIO(VIPRechargeView) {
    VIPController::get().openVIPView(VIPTab::Recharge);
}
SCENARIO(VIPLevelView) {
    VIPController::get().openVIPView(VIPTab::Vip);
}
// Shows the same tab as the scenario above, but for an account booted as a new player.
SCENARIO(VIPLevelView, .variant = "new", .boot = Boot::NewPlayer) {
    VIPController::get().openVIPView(VIPTab::Vip);
}
SCENARIO(VIPDailyGiftView) {
    VIPController::get().openVIPView(VIPTab::DailyGift);
}
SCENARIO(VIPPrivilegeView) {
    VIPController::get().openVIPView(VIPTab::Privilege);
}
SCENARIO(PaySuccessView) {
    VIPController::get().paySuccess();
}

namespace {

// Payment needs this platform setting: under the default settings a tap on a price is only
// answered with a message, as TellsWhyThereIsNone checks.
constexpr auto kAndroid = R"({"platform": "android"})";

VIPModel& vip() {
    return VIPController::get().getModel();
}

// Counts the order requests the server has received, including those it answered with an error.
// Comparing this with the number of payGoods calls shows which orders went on to the SDK.
long orders(const TestGame& game) {
    return std::ranges::count_if(game.server().webRequests, [](const auto& request) {
        return request.path.find("/Pay/order") != std::string::npos;
    });
}

}  // namespace

// Follows one purchase from the main screen to the gift of the new level. The ¥68 tier brings 680
// diamonds and, the first time, 680 more, so 8880 grows by 1360 to 10240. The level 7 gift then
// costs 480 and leaves 9760.
TEST(Pay, ARechargeBringsDiamondsAndTheNextLevelsGift) {
    TestGame game({.settings = kAndroid});
    tapAndSettle(game, fmt::format("btn_func{}", static_cast<int>(Func_ID_Charge)));
    EXPECT_TRUE(game.isOpen(UI::VIPDailyGiftView)) << "the best offer first";
    game.tapText("Top Up");
    game.settle();
    EXPECT_TRUE(game.shows("First time: +680"));
    game.tapText("¥68");
    game.advance(1);
    EXPECT_TRUE(game.shows("Payment Received"));
    // Reports the success a second time while the first confirmation is still open. A single tap
    // on btn_ok must then close it, so the two reports may not stack two screens.
    VIPController::get().paySuccess();
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::PaySuccessView)) << "one confirmation is enough";
    EXPECT_EQ(KingData::get().getDiamond(), 8880 + 1360);
    EXPECT_EQ(KingData::get().getVipLevel(), 7);
    EXPECT_TRUE(game.shows("+68 bonus")) << "the first time is over";

    game.tapText("VIP");
    game.settle();
    EXPECT_TRUE(game.shows("VIP 7 gift"));
    tapAndSettle(game, "btn_buy");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_VIP_GIFT_BUY>(), R"({"level":7})");
    EXPECT_TRUE(vip().hasBuyVipGift(7));
    EXPECT_EQ(KingData::get().getDiamond(), 8880 + 1360 - 480);
}

// Takes the free daily gift, then buys the whole set of deals and two privilege goods, checking
// after each that the models have changed.
TEST(Pay, BuysWhatTheDealsAndThePrivilegeShopOffer) {
    TestGame game({.settings = kAndroid});
    VIPController::get().openVIPView(VIPTab::DailyGift);
    game.settle();
    EXPECT_TRUE(vip().checkRedDayGift());
    tapAndSettle(game, "btn_buy");
    EXPECT_FALSE(vip().checkRedDayGift());
    EXPECT_EQ(game.sent<CS_DAILY_DEAL_GET>().size(), 1u);
    Game().UI.closeAllTopUI();
    game.settle();

    // One purchase of the bundle has to count for each deal in the list as well as for the bundle
    // itself.
    VIPController::get().sendPayByPayIDItemType(104);
    game.advance(1);
    for (const ChargeGiftVo& deal : vip().getDailyGiftList()) EXPECT_GT(deal.times, 0) << deal.id;
    EXPECT_TRUE(vip().getDailyGiftOnekeyBuy()->isSoldOut());

    VIPController::get().sendPay(PayItemId("113"));
    game.advance(1);
    EXPECT_TRUE(vip().getPrivilegeShopVoById(9)->isSoldOut());
    // Taken before the second purchase and read again after it: the same object must show the
    // remaining quick fights rise from 3 to 8.
    const auto& quickFights = OnHookController::get().getModel().getOnHookVipVo();
    EXPECT_EQ(quickFights->remainBuyTimes, 3);
    VIPController::get().sendPay(PayItemId("111"));
    game.advance(1);
    EXPECT_TRUE(quickFights->isActivedFastFightVip());
    EXPECT_EQ(quickFights->remainBuyTimes, 8);
}

// Checks that a pending order blocks the next one, that a failed order frees the way, and that
// logging out drops an order still under way.
TEST(Pay, OneOrderAtATimeAndNoneForTheNextAccount) {
    TestGame game({.settings = kAndroid});
    VIPController& pay = VIPController::get();
    pay.sendPay(PayItemId("1"));
    // Sent before any time has passed, so the first order is still open and this one gets the
    // message instead of a request.
    pay.sendPay(PayItemId("2"));
    EXPECT_TRUE(game.shows("Your last request is still being handled"));
    game.settle();
    EXPECT_EQ(orders(game), 1);
    EXPECT_EQ(game.sdk().callsOf("payGoods").size(), 1u);

    // The error ends the second order before it reaches the SDK. The answer is put back to normal
    // afterwards, so that the third order could go through if the logout did not stop it.
    game.server().amendWebResponse = [](const auto&, standin::WebResponse& response) { response.status = 500; };
    pay.sendPay(PayItemId("2"));
    game.settle();
    game.server().amendWebResponse = nullptr;
    pay.sendPay(PayItemId("2"));
    // Leaves the account while the third order is unanswered. The server has then seen three
    // orders, but payGoods stays at the one call from the first.
    Game().doBackLogin();
    game.settle();
    EXPECT_EQ(orders(game), 3) << "an order that has failed stands in no one's way";
    EXPECT_EQ(game.sdk().callsOf("payGoods").size(), 1u) << "the last one would have named another role";
}

TEST(Pay, AFractionAndAnIdWithLettersReachTheOrder) {
    TestGame game({.settings = kAndroid});
    VIPController::get().openVIPView(VIPTab::Recharge);
    game.settle();
    const PayItemId id("gold.60");
    // The goods list gives the price as 499 and the tier below gives it as 4.99. The payment must
    // carry 4.99 with its fraction, and the item id as text.
    game.push(
        SC_PAY_GOODS_LIST{{{.item_id = id, .item_type = CHARGE_ITEM_TYPE::DIAMOND, .amount = 499, .attr2 = "1"}}});
    game.push(SC_PAY_DATA{{{.rmb = 4.99, .diamond = 60, .item_id = id, .pay_id = 1}}});
    game.tapText("¥4.99");
    game.settle();
    const Json payment = Json::parse(game.sdk().callsOf("payGoods").at(0).elements().at(0).asText());
    EXPECT_EQ(payment["goodsId"].asText(), "gold.60");
    EXPECT_EQ(payment["price"].asNumber(), 4.99);
    EXPECT_THAT(payment["ext"].asText(), testing::HasSubstr("#itemId=gold.60#"));
}

// In binary floating point 0.7 + 0.1 comes out just below 0.8, which the assertion makes sure of
// first. The tier must still count as reached, while the tolerance has to stay small enough that
// 0.81 does not.
TEST(Pay, FractionsAddUpToWhatATierNeeds) {
    const double paid = 0.7 + 0.1;
    ASSERT_LT(paid, 0.8);
    EXPECT_TRUE(FirstChargeInfoVo({.amount = 0.8, .charge_amount = paid}).isReached());
    EXPECT_FALSE(FirstChargeInfoVo({.amount = 0.81, .charge_amount = paid}).isReached());
}

// The order and the SDK call work without the game link, so the payment goes through while the
// diamonds cannot be delivered. They must arrive after the reconnection.
TEST(Pay, WhatIsPaidWithoutALinkComesAfterTheReconnection) {
    TestGame game({.settings = kAndroid});
    VIPController::get().openVIPView(VIPTab::Recharge);
    game.settle();
    VIPController::get().sendPay(PayItemId("1"));
    // New connections are refused as well, or the client could restore the cut link within the two
    // seconds before the balance is checked.
    game.server().refusesConnections = true;
    game.server().cutLinks();
    game.advance(2);
    ASSERT_EQ(game.sdk().callsOf("payGoods").size(), 1u);
    EXPECT_EQ(KingData::get().getDiamond(), 8880);
    game.server().refusesConnections = false;
    game.advance(10);
    EXPECT_EQ(KingData::get().getDiamond(), 8880 + 120);
}

TEST(Pay, TellsWhyThereIsNone) {
    TestGame game;
    VIPController::get().openVIPView();
    game.settle();
    game.tapText("¥6");
    EXPECT_TRUE(game.shows("Payment is not available in this version"));
    // This id is looked up under a type that does not offer it, which gives a different message
    // from the missing platform support above. Neither attempt may place an order.
    VIPController::get().sendPayByPayIDItemType(101, CHARGE_ITEM_TYPE::ADMIN_GIFT);
    EXPECT_TRUE(game.shows("This offer is not on sale"));
    EXPECT_EQ(orders(game), 0);
}

// Compares two sources of the same price: what a tier or offer displays, and what the goods entry
// found for it would charge.
TEST(Pay, TheSampleGoodsCostWhatTheirOffersShow) {
    TestGame game;
    VIPController::get().openVIPView();
    game.settle();
    for (const ChargePayVo& tier : vip().getPayList())
        EXPECT_EQ(vip().getPayGoodsVoByID(tier.item_id)->getPayPrice(), tier.rmb);
    std::vector<ChargeGiftVo> offers = vip().getDailyGiftList();
    appendAll(offers, vip().getPrivilegeShopList());
    offers.push_back(*vip().getDailyGiftOnekeyBuy());
    for (const ChargeGiftVo& offer : offers) {
        // An offer with direct_id 0 has no goods entry to look up, so there is no second price to
        // compare.
        if (offer.direct_id == 0) continue;
        const PayGoodsVo* goods = vip().getPayGoodsVoByPayID(offer.direct_id, CHARGE_ITEM_TYPE::DIRECT_PAY);
        EXPECT_EQ(goods->getPayPrice(), offer.rmb) << offer.id;
    }
}

TEST(VIP, ListsKeepTheirOrderThroughUpdates) {
    TestGame game;
    // An empty shop counts as fully bought.
    game.push(SC_PRIVILEGE_SHOP_INFO{});
    EXPECT_TRUE(vip().checkPrivilegeShopAllBuy());
    const auto goods = [](std::initializer_list<int> ids) {
        return mapped(std::vector(ids), [](int id) { return ChargeGiftVo{.id = id, .rmb = 1, .limits = 1}; });
    };
    game.push(SC_PRIVILEGE_SHOP_INFO{goods({5, 6, 7, 8})});
    // The update brings three new ids and repeats 5. The known entry must be replaced rather than
    // added again, which leaves seven ids, and the result follows neither the order of arrival nor
    // that of the ids.
    game.push(SC_PRIVILEGE_SHOP_UPDATE{goods({9, 33, 98, 5})});
    EXPECT_THAT(mapped(vip().getPrivilegeShopList(), &ChargeGiftVo::id), ElementsAre(6, 98, 9, 7, 8, 5, 33));

    game.push(SC_DAILY_DEAL_INFO{goods({4, 2})});
    // The bundle is kept apart from the deals, so the list stays at 2 and 4. Its price of 0 must
    // not make it look like a free gift waiting to be taken.
    game.push(SC_DAILY_DEAL_UPDATE{{{.id = 3, .rmb = 0, .limit_type = ChargeGiftVo::kBundle, .limits = 1}}});
    EXPECT_THAT(mapped(vip().getDailyGiftList(), &ChargeGiftVo::id), ElementsAre(2, 4));
    EXPECT_FALSE(vip().checkRedDayGift()) << "the bundle lights no dot";
}

TEST(VIP, TheDotOfUnboughtGiftsIsSeenOnceForAll) {
    TestGame game;
    // Gifts 0, 1 and 3 are bought at level 3, which leaves gift 2 open and lights the dot.
    game.push(SC_VIP_INFO{.level = 3, .buyList = {0, 1, 3}});
    EXPECT_TRUE(vip().checkRedVIP());
    vip().setHasShowVipRed();
    EXPECT_FALSE(vip().checkRedVIP());
    Game().doBackLogin();
    game.enter("veteran");
    // Nothing is bought here, yet the dot stays dark, because having been seen outlasts the
    // logout. The month state in the next message lights it on its own account.
    game.push(SC_VIP_INFO{.level = 3});
    EXPECT_FALSE(vip().checkRedVIP());
    game.push(SC_VIP_INFO{.level = 3, .monthState = 1});
    EXPECT_TRUE(vip().checkRedVIP());

    // A level marked special_red has a dot of its own, which goes out when that level's reward is
    // clicked and not when the gifts are seen.
    game.setTable("vip_config", R"({"0": {}, "1": {"special_red": 1}})");
    game.push(SC_VIP_INFO{.level = 1});
    EXPECT_TRUE(vip().checkRedVIP());
    vip().setHasClickVipReward(1);
    EXPECT_FALSE(vip().checkRedVIP());
}

// The three rows share the param 25000 and differ in num_type: form 0 gives 2.5, forms 1 and 2
// give 2. A privilege without a row gives 0. Only level 6 has rows, so the calls without a level
// must be reading that level too.
TEST(VIP, APrivilegeCountsInTheFormOfItsRow) {
    TestGame game;
    game.setTable("vip_config", R"({"6": {"auth_list": [{"auth_type": 1, "num_type": 0, "param": 25000},
        {"auth_type": 2, "num_type": 1, "param": 25000}, {"auth_type": 3, "num_type": 2, "param": 25000}]}})");
    const auto& vips = VIPController::get();
    EXPECT_EQ(vips.getPrivilegeValue(1), 2.5);
    EXPECT_EQ(vips.getPrivilegeValue(2), 2);
    EXPECT_EQ(vips.getPrivilegeValue(3, 6), 2);
    EXPECT_EQ(vips.getPrivilegeValue(4), 0);
}

TEST(Recharge, LeadsToTheBestOffer) {
    TestGame game;
    const auto lead = [&game] {
        ActivityController::get().openWelfareViewByCharge();
        game.settle();
    };
    game.push(SC_DAILY_DEAL_INFO{{{.id = 1, .rmb = 6, .limits = 1}}});
    // Keeps the server from answering a request for the deals, since its own list would replace
    // the one pushed above.
    game.server().ignore<CS_DAILY_DEAL_INFO>();
    lead();
    EXPECT_TRUE(game.isOpen(UI::VIPDailyGiftView));
    // With times equal to limits the only deal is sold out, so the same call now leads to the VIP
    // level screen.
    game.push(SC_DAILY_DEAL_UPDATE{{{.id = 1, .rmb = 6, .limits = 1, .times = 1}}});
    lead();
    EXPECT_TRUE(game.isOpen(UI::VIPLevelView));
}
