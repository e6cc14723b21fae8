/*
 * Tests the Heaven shop from the goods list to the purchase request. The HeavenShop helper is a
 * running game with the shop already open; the tests choose goods by their visible text and then
 * look at the dialog, the counters or the last request. Purchases and limits come from the server,
 * by its answers or by pushed messages.
 */
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(HeavenShopView) {
    HeavenController::get().openShopView();
}

namespace {

// A game that starts inside the shop. It is created as a local object, not used as a test fixture,
// so tests that enter the shop another way can take a plain TestGame.
struct HeavenShop : TestGame {
    HeavenShop() {
        HeavenController::get().openShopView();
        settle();
    }
    void choose(std::string_view goods) {
        tapText(goods);
        settle();
    }
};

}  // namespace

TEST(HeavenShop, TheFirstGoodsAreSoldByTheNumberAndOthersOneByOne) {
    HeavenShop game;
    EXPECT_EQ(game.lastSent<CS_HEAVEN_SHOP_INFO>(), R"({"shopType":1})");
    game.choose("Imperial Casket");
    EXPECT_TRUE(game.shows("5 left"));
    // The dialog starts at one piece, so a single tap on add makes the count 2.
    game.tap("btn_add");
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_HEAVEN_SHOP_BUY>(), R"({"shopType":1,"goodsIndex":1,"count":2})");
    // A tap in the corner dismisses the award that covers the list.
    game.tapAt({5, 5});
    game.settle();
    EXPECT_TRUE(game.shows("Today: 2/5"));
    EXPECT_EQ(game.text("lab_diamond"), "2280");

    // These goods bring a plain question without a number, and the request has a count of 1.
    game.choose("Quartermaster's Box");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_HEAVEN_SHOP_BUY>(), R"({"shopType":1,"goodsIndex":2,"count":1})");
}

TEST(HeavenShop, ChaptersUnlockItsGoods) {
    HeavenShop game;
    EXPECT_TRUE(game.shows("Pass Stage 4 first"));
    EXPECT_FALSE(game.shows("Armoury Chest")) << "it is not announced yet";
    game.choose("Elite Recruit Order");
    EXPECT_FALSE(game.isVisible("btn_ok")) << "no question";

    // The tabs are chosen by their text too; this one loads shop 2, and the purchase below must
    // carry that type.
    game.choose("Silver");
    EXPECT_EQ(game.lastSent<CS_HEAVEN_SHOP_INFO>(), R"({"shopType":2})");
    game.choose("Saint's Seal");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_HEAVEN_SHOP_BUY>(), R"({"shopType":2,"goodsIndex":4,"count":1})");

    HeavenController::get().getModel().updateChapters(
        {{1, HeavenChapterState::Perfect}, {2, HeavenChapterState::Passed}});
    EXPECT_EQ(HeavenController::get().getModel().getCurFightingChapter(), 2) << "all that is open is passed";
}

TEST(HeavenShop, WhatIsSoldOutTodayOrTooDearIsNotBought) {
    HeavenShop game;
    game.push(SC_HEAVEN_SHOP_INFO{1, std::vector<ServerHeavenPurchases>{{2, 3}}});
    EXPECT_TRUE(game.shows("Today: 3/3"));
    game.choose("Quartermaster's Box");
    EXPECT_FALSE(game.isVisible("btn_ok")) << "no question";
    // A message without purchases sets the counter back to zero, as at the start of a new day.
    game.push(SC_HEAVEN_SHOP_INFO{.shopType = 1});
    EXPECT_TRUE(game.shows("Today: 0/3"));

    setPlayer(game, AttributeDefine::KING_HEAVEN_NUM, 10);
    // The price is checked after the player agrees: the question appears, but then the view of
    // item sources opens in place of a request. The empty list at the end covers the sold-out
    // goods as well.
    game.choose("Cloud Stone");
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.sent<CS_HEAVEN_SHOP_BUY>().empty());
}

TEST(HeavenShop, AHeroLeadsToIt) {
    TestGame game;
    HeroController::get().openHeroView(HeroController::get().getModel().getHeroById(HeroId{"101"}));
    game.settle();
    tapAndSettle(game, "btn_holyequip");
    tapAndSettle(game, "rlab_shop");
    EXPECT_TRUE(game.isOpen(UI::HeavenShopView));
}
