/*
 * Drives the shop windows through taps and pushed server messages, then checks the texts on the
 * screen, the open windows and the requests that went out. ShopGame enters the mall and empties
 * the log of sent messages, so purchases() counts the test's own requests; choose() stops at the
 * confirmation and buy() goes on through it. Tests that need a silent or scripted server from the
 * start use a bare TestGame and arrange that before the shop opens. The last tests check goods,
 * their order and the red dot on the data itself.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/KingData.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/model/ShopModel.h"
#include "package/shop/view/GoodsPage.h"
#include "package/vip/VIPScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCENARIO(ShopView) {
    Game().UI.openUI(UI::ShopView);
}
SCENARIO(ShopItemView) {
    Game().UI.openUI(UI::ShopView, {.tabIndex = 1});
}
SCENARIO(ShopSkillFashionView) {
    Game().UI.openUI(UI::ShopView, {.tabIndex = 7});
}
SCENARIO(CommonShopView) {
    ShopController::get().openCommonShopView(SHOP_TYPE::NationalWar);
}
SCENARIO(CommonShopView, .variant = "item") {
    ShopController::get().openCommonShopView(SHOP_TYPE::GodHeroes);
}
SCENARIO(ShopBuyTipsView) {
    Game().UI.openUI(UI::ShopView);
    game.settle();
    game.tapText("Recruit Order");
}

namespace {

/// With the general goods on the screen, opened from the city, of which "Recruit Order" costs 40 diamonds, five times a
/// day.
struct ShopGame : TestGame {
    ShopGame() {
        tapAndSettle(*this, "btn_mall");
        clearSent();
    }

    /// Up to the confirmation.
    void choose(std::string_view goods, int count = 1) {
        // The confirmation starts at a count of one, so a count of 3 means two taps on btn_add,
        // and a count of 1 or less means none.
        tapText(goods);
        settle();
        while (count-- > 1) tap("btn_add");
    }
    void buy(std::string_view goods, int count = 1) {
        choose(goods, count);
        tapAndSettle(*this, "btn_buy");
    }
    std::size_t purchases() const { return sent<CS_SHOP_BUY>().size(); }
};

std::vector<int> idsOf(const ShopItemVos& goods) {
    return mapped(goods, &ShopItemVo::id);
}

}  // namespace

TEST(Shop, PriceMoneyBagAndLimitAgreeAfterAPurchase) {
    ShopGame game;
    const Amount held = BagController::get().getModel().getBagItemNumByTID(10401);

    game.choose("Recruit Order", 3);
    // 3 × 40 = 120. The limit still reads 5, since choosing a count uses up nothing; the purchase
    // then takes the diamonds from 8,880 to 8,760.
    EXPECT_EQ(game.text("lab_total"), "120");
    EXPECT_EQ(game.text("lab_limit"), "5 left");
    tapAndSettle(game, "btn_buy");

    EXPECT_EQ(game.lastSent<CS_SHOP_BUY>(), R"({"shopId":1,"goodsId":1,"count":3})");
    EXPECT_TRUE(game.shows("You bought Recruit Order ×3"));
    EXPECT_TRUE(game.shows("Today: 3/5"));
    EXPECT_EQ(game.text("lab_diamond"), "8,760");
    EXPECT_EQ(BagController::get().getModel().getBagItemNumByTID(10401), held + 3);

    tapAndSettle(game, "wt_prop");
    EXPECT_FALSE(game.isOpen(UI::ShopBuyTipsView)) << "the item itself opens its tip";
    game.tapAt({5, 5});
    game.settle();

    // Three of the five are bought, so eight taps on btn_add cannot take the count past 2.
    game.buy("Recruit Order", 9);
    EXPECT_EQ(game.sent<CS_SHOP_BUY>().back().count, 2) << "no more than the limit leaves";
    game.tapText("Recruit Order");
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ShopBuyTipsView)) << "it is sold out";
}

// Missing diamonds lead to a question and from there to the top-up window, missing coins straight
// to the list of sources. Neither way may send a purchase.
TEST(Shop, WhoCannotPayIsLedToTheMoney) {
    ShopGame game;
    game.tapText("Imperial Casket");
    game.settle();
    EXPECT_TRUE(game.shows("You do not have enough diamonds. Top up now?"));
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::VIPView));
    Game().UI.closeUI(UI::VIPView);

    setPlayer(game, AttributeDefine::KING_COIN, 10);
    // The chest lies further down the list, and the frame after the scroll gives its cell time to
    // appear before the text is looked for.
    game.find<List>("pgv1")->scrollToItem(9);
    game.frames(1);
    game.tapText("Tribute Chest");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_EQ(game.purchases(), 0);
}

// Both pages show the same VIP 9 note, but the first refuses at the tap, before a confirmation
// opens, while the Awakening page lets the request go out.
TEST(Shop, OnlyAPageWithAGateRefusesGoodsForAHigherVipLevel) {
    ShopGame game;
    EXPECT_TRUE(game.shows("VIP 9 needed"));
    game.tapText("Armoury Chest");
    game.settle();
    EXPECT_TRUE(game.shows("You need VIP 9 to buy this"));
    EXPECT_FALSE(game.isOpen(UI::ShopBuyTipsView));

    game.tapText("Awakening");
    game.settle();
    EXPECT_TRUE(game.shows("VIP 9 needed"));
    game.buy("Star Stone");
    EXPECT_EQ(game.lastSent<CS_SHOP_BUY>(), R"({"shopId":34,"goodsId":3,"count":1})");
}

// The notice comes with a delay: it is absent after 0.8 s and present after 1.3 s. Goods that
// arrive later still take its place.
TEST(Shop, WithoutAnAnswerItSaysThatThereIsNothing) {
    TestGame game;
    game.server().ignore<CS_SHOP_INFO>();
    game.tap("btn_mall");
    game.advance(0.8);
    EXPECT_FALSE(game.shows("Nothing here yet"));
    game.advance(0.5);
    EXPECT_TRUE(game.shows("Nothing here yet"));
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::Item_Shop,
                           .list = {{.id = 1, .pay_type = MoneyType::Diamond, .tid = 11001, .num = 1}}});
    EXPECT_FALSE(game.shows("Nothing here yet"));
}

TEST(Shop, AWindowWhoseGoodsWereLostCanBeClosedAndAsksForThemAgain) {
    TestGame game;
    game.server().ignore<CS_SHOP_INFO>();
    ShopController::get().openCommonShopView(SHOP_TYPE::NationalWar);
    game.advance(4);
    EXPECT_TRUE(game.isVisible("btn_close"));
    game.server().cutLinks();
    // The first request is the unanswered one from the opening; the second must follow by itself
    // once the link has been cut.
    EXPECT_TRUE(game.advanceUntil([&] { return game.sent<CS_SHOP_INFO>().size() == 2; }));
}

TEST(Shop, APurchaseWaitsForTheLastOneUntilItIsAnswered) {
    ShopGame game;
    game.server().ignore<CS_SHOP_BUY>();
    game.buy("Recruit Order");
    game.buy("Recruit Order");
    EXPECT_TRUE(game.shows("Your last request is still being handled"));
    EXPECT_EQ(game.purchases(), 1);

    // Result 2 is a refusal. It has to end the wait without counting as a purchase, hence 0/5 and
    // then a second request.
    game.push(SC_SHOP_BUY{.id = SHOP_TYPE::Item_Shop, .result = 2});
    EXPECT_TRUE(game.shows("Today: 0/5"));
    game.buy("Recruit Order");
    EXPECT_EQ(game.purchases(), 2) << "a refusal is an answer";
}

TEST(Shop, GoodsOfOtherShopsWithTheSameIdsChangeNothing) {
    ShopGame game;
    // It shares id 1 with Recruit Order, so the shop id has to be compared as well, or the open
    // page would take over this price.
    const ShopItemVo stranger{.id = 1, .pay_type = MoneyType::Coin, .price = 7, .tid = 11001, .num = 1};
    game.push(SC_SHOP_BUY{SHOP_TYPE::Hero_Shop, 1, 11001, 1, {stranger}});
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::Hero_Shop, .list = {stranger}});
    game.settle();
    EXPECT_TRUE(game.shows("Today: 0/5"));
    EXPECT_FALSE(game.shows("\n7\n"));
}

TEST(Shop, NewGoodsCloseTheQuestionAndWhatWasAgreedToIsNotReplaced) {
    ShopGame game;
    game.choose("Recruit Order");
    // Even a list for a shop that is not on the screen closes the question.
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::Ladder});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ShopBuyTipsView));

    game.choose("Recruit Order");
    // There is no settle here, so the new list lands before the request has left. Goods 1 now
    // costs 9 coins instead of 40 diamonds, and sending the old choice would buy on terms the
    // player never saw.
    game.tap("btn_buy");
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::Item_Shop,
                           .list = {{.id = 1, .pay_type = MoneyType::Coin, .price = 9, .tid = 11001}}});
    game.settle();
    EXPECT_EQ(game.purchases(), 0);
}

TEST(Shop, AShopThatHasChangedIsAskedForAgain) {
    ShopGame game;
    // The guild war shop is not on the screen, yet it is loaded again at once, because its dot is
    // worked out from its goods.
    game.push(SC_UPDATE_SHOP{{SHOP_TYPE::Hero_Shop, SHOP_TYPE::GuildWarShop}});
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":25})") << "it is kept for its red dot";
    game.push(SC_UPDATE_SHOP{{SHOP_TYPE::Item_Shop}});
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":1})");
}

TEST(Shop, ARefreshIsPaidFromWhatWasHeldAtTheTap) {
    TestGame game;
    ShopController::get().openCommonShopView(SHOP_TYPE::NationalWar);
    game.settle();
    // The refresh costs 30. With 29 at the tap it is refused although 30 are held when the
    // question is answered; the next try starts with 30 and goes out.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 29);
    game.tap("btn_refresh");
    setPlayer(game, AttributeDefine::KING_DIAMOND, 30);
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    EXPECT_TRUE(game.sent<CS_SHOP_REFRESH>().empty());

    game.server().ignore<CS_SHOP_REFRESH>();
    game.tap("btn_refresh");
    confirm(game);
    tapAndSettle(game, "btn_refresh");
    EXPECT_TRUE(game.shows("New goods are already on their way"));
    EXPECT_EQ(game.lastSent<CS_SHOP_REFRESH>(), R"({"shopId":20})");
}

TEST(Shop, InAShopPaidInItemsThatOfTheFirstGoodsStandsForAll) {
    TestGame game;
    game.server().on<CS_SHOP_INFO>([](standin::Session& session, const CS_SHOP_INFO& request) {
        session.send(
            SC_SHOP_INFO{.id = request.shopId,
                         .list = {{.id = 1, .pay_item = 11012, .price = 30, .tid = 11104, .num = 1, .limit = 1},
                                  {.id = 2, .pay_item = 14002, .price = 40, .tid = 11103, .num = 1, .limit = 1}}});
    });
    ShopController::get().openCommonShopView(SHOP_TYPE::GodHeroes);
    game.settle();
    EXPECT_EQ(game.text("lab_diamond"), "36");
    EXPECT_FALSE(game.isVisible("btn_refresh")) << "nothing pays for a refresh";
    // The casket asks for 40 of item 14002, of which there are 75. The window counts in item
    // 11012, that of the first goods, and 36 of those fall short of 40.
    game.tapText("Imperial Casket");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "36 dumplings count, not 75 crystals";
}

TEST(ShopGoods, TheFirstLimitThatIsSetCounts) {
    TestGame game;
    struct Case {
        ShopItemVo goods;
        std::string_view limit;
        bool isSoldOut;
        Amount left, most;
    };
    for (const Case& expected : {
             // A daily limit goes before a weekly one, and the total goes before both: the second
             // case is past its daily 1, yet 6 - 2 = 4 are left.
             Case{{.buy_count = 5, .limit_day = 5, .limit_week = 9}, "Today: 5/5", true, 0, 0},
             Case{{.buy_count = 2, .limit_day = 1, .limit = 6}, "Bought: 2/6", false, 4, 4},
             Case{{.buy_count = 1, .limit_month = 3, .batch = 50}, "This month: 1/3", false, 2, 2},
             Case{{.buy_count = 70, .batch = 10}, "", false, 0, 10},
             Case{{}, "", false, 0, 0},
         }) {
        EXPECT_EQ(expected.goods.getLimitStr(), expected.limit);
        EXPECT_EQ(expected.goods.getIsSellFinish(), expected.isSoldOut) << expected.limit;
        // Zero left has two meanings: sold out in the first case, no limit at all in the last two.
        // getIsSellFinish tells them apart. Without a limit the batch bounds a single purchase,
        // while with one it does not raise what is left.
        EXPECT_EQ(expected.goods.getCanBuyNum(), expected.left) << expected.limit;
        EXPECT_EQ(expected.goods.getMaxBuyNum(), expected.most) << expected.limit;
    }

    // 1000 / 300 pays for 3 whole pieces, fewer than the limit of 5; at a price of 0 the limit
    // alone decides.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 1000);
    ShopItemVo goods{.pay_type = MoneyType::Diamond, .price = 300, .limit = 5};
    EXPECT_EQ(goods.getRealCanBuyNum(), 3);
    goods.price = 0;
    EXPECT_EQ(goods.getRealCanBuyNum(), 5) << "what costs nothing sets no bound";
}

TEST(ShopGoods, NewOnesComeFirstAndFixedPlacesAreKept) {
    ShopItemVos goods{{.id = 1, .sort = 1},
                      {.id = 2, .sort = 2, .show_pos = 90},
                      {.id = 3, .sort = 3, .is_new = true},
                      {.id = 4, .sort = 4, .is_new = true, .show_pos = 1},
                      {.id = 5, .sort = 5}};
    // Places count from one, so goods 4 leads. Then come the other new goods, 3, and the rest by
    // sort, 1 and 5. Place 90 lies beyond the five goods, which puts goods 2 at the end.
    newGoodsFirst(goods);
    EXPECT_THAT(idsOf(goods), ElementsAre(4, 3, 1, 5, 2));
}

TEST(GuildWarShop, ItsDotTellsOfGoodsThatCanBeBought) {
    TestGame game{{.boot = Boot::NewPlayer}};
    setPlayer(game, AttributeDefine::KING_DIAMOND, 5000);
    const auto goods = [](int id, int level, Amount price) {
        return ShopItemVo{.id = id,
                          .pay_type = MoneyType::Diamond,
                          .price = price,
                          .tid = 11001,
                          .num = 1,
                          .guild_battle_shop_lvl = level};
    };
    const auto isRed = [] { return ShopController::get().getModel().getGuildWarShopRed(); };
    constexpr Amount kTooDear = 1'000'000;
    // Experience sets the shop level: 500 stands for level 2, 1500 reaches level 3 and 3500
    // reaches level 4.
    const auto reach = [&game](Amount exp) { setPlayer(game, AttributeDefine::KING_GUILD_BATTLE_SHOP_EXP, exp); };

    reach(500);
    EXPECT_FALSE(isRed()) << "nothing is known of the shop yet";
    // The 5000 diamonds pay for goods at 10 but not for those at a million. At level 2 goods 1
    // alone is unlocked, and it is too dear.
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::GuildWarShop,
                           .list = {goods(1, 1, kTooDear), goods(2, 3, 10), goods(3, 3, kTooDear),
                                    goods(4, 4, kTooDear), goods(5, 4, 10)}});
    EXPECT_FALSE(isRed()) << "level 2 unlocks the dear goods alone";
    reach(1500);
    EXPECT_TRUE(isRed());

    // Cleared by hand so that the dot lit at level 3 does not carry over. At level 4 the first
    // goods are goods 4, too dear, and the cheap goods 5 behind them do not light it.
    ShopController::get().getModel().setGuildWarShopRed(false);
    reach(3500);
    EXPECT_FALSE(isRed()) << "of a new level the first goods decide";
}
