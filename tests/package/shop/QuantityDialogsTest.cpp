/*
 * Checks two dialogs that ask for a quantity: one is bounded by the items the player holds, the
 * other by the batch its caller passes in. The first sends its own request when confirmed, while
 * the second hands the chosen count to a callback.
 */
#include "package/shop/ShopProtocol.h"
#include "package/shop/ShopScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(ExchangeTipsView) {
    Game().UI.openUI(UI::ExchangeTipsView, {1});
}
SCENARIO(AdventureBuyPoisonView) {
    Game().UI.openUI(UI::AdventureBuyPoisonView,
                     {{.id = 1, .pay_type = MoneyType::Diamond, .price = 20, .limit_day = 8, .batch = 5}, {}});
}

TEST(ExchangeTips, TheItemsHeldAreTheBound) {
    TestGame game;
    game.setTable("exchange_config",
                  R"({"7": {"need_item": [[11012, 13], [11017, 20]], "target_item": [[11104, 1]]}})");
    Game().UI.openUI(UI::ExchangeTipsView, {7});
    game.settle();
    EXPECT_EQ(game.text("wt_cost1"), "13");
    EXPECT_FALSE(game.isVisible("lab_max"));
    game.tap("btn_max");
    // The items held cover two exchanges, so both costs double: 13 becomes 26 and 20 becomes 40.
    EXPECT_EQ(game.text("wt_cost1"), "26");
    EXPECT_EQ(game.text("wt_cost2"), "40");
    EXPECT_TRUE(game.isVisible("lab_max"));
    game.tap("btn_ok");
    EXPECT_EQ(game.lastSent<CS_EXCHANGE>(), R"({"exchangeId":7,"count":2})");
    EXPECT_FALSE(game.isOpen(UI::ExchangeTipsView));
}

TEST(AdventureBuyPoison, HandsOverTheCountOnceItHasClosed) {
    TestGame game;
    Amount chosen = 0;
    const auto take = [&chosen](Amount count) { chosen = count; };
    Game().UI.openUI(UI::AdventureBuyPoisonView,
                     {{.pay_type = MoneyType::Diamond, .price = 12500, .batch = 5}, detached(take)});
    game.settle();
    EXPECT_EQ(game.text("lab_price"), "12500");
    EXPECT_EQ(game.text("lab_total"), "12500");
    // No daily limit was given, so the label for it is absent.
    EXPECT_EQ(game.findAll("lab_limit").size(), 0u);
    game.tap("btn_max");
    // The batch of 5 is the maximum, and 5 times 12500 makes 62500.
    EXPECT_EQ(game.text("lab_total"), "62500");
    game.tap("btn_buy");
    EXPECT_FALSE(game.isOpen(UI::AdventureBuyPoisonView));
    // The callback runs after the view has closed, so the count can be read only once the game has
    // settled.
    game.settle();
    EXPECT_EQ(chosen, 5);
}
