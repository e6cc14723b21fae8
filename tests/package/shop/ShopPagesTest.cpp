/*
 * Shows the shop pages as scenarios and tests how they choose a shop, sell, renew their goods and
 * close. The main dialog has groups, each with a strip of tabs, and some tabs hold further shops.
 * Showing a shop asks the server for its goods by shopId, so the last CS_SHOP_INFO tells which
 * page is current. Tests change the player's attributes or fire global events to bring about
 * shortages and closures, and let the game settle before reading the result.
 */
#include "core/config/ConfigManager.h"
#include "package/activity/ActivityEvents.h"
#include "package/fashion/FashionScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

/// Taps a tab of the dialog's strip, which may have to scroll.
static void tapTab(TestGame& game, int index) {
    game.tap(game.find<List>("pgv_tab")->getItem(index)->find("btn_down"));
    game.settle();
}
static void openArenaShop(TestGame& game, int tab) {
    // The dialog opens in its general group, so the arena group has to be chosen first. That group
    // starts on its first tab, which is why tab 0 needs no further tap.
    ShopController::get().openShopView();
    game.settle();
    game.tapText("Arena");
    game.settle();
    if (tab > 0) tapTab(game, tab);
}

SCENARIO(DialogTabShopView) {
    ShopController::get().openShopView();
}
SCENARIO(DialogTabShopView, .variant = "new player", .boot = Boot::NewPlayer) {
    ShopController::get().openShopView();
}
SCENARIO(ShopHeroView) {
    ShopController::get().openShopView(SHOP_TYPE::Hero_Shop);
}
SCENARIO(ShopScoreView) {
    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Lucky);
}
SCENARIO(ShopHeroStarView) {
    ShopController::get().openShopView(SHOP_TYPE::HeroStar_Shop);
}
SCENARIO(ShopSkinView) {
    ShopController::get().openShopView(SHOP_TYPE::Skin_Shop);
}
SCENARIO(ShopSkillView) {
    ShopController::get().openShopView(SHOP_TYPE::Skill_Shop);
}
SCENARIO(LadderChildShopView) {
    openArenaShop(game, 0);
}
SCENARIO(DorAduzeChildShopView) {
    openArenaShop(game, 1);
}
SCENARIO(CommonChildShopView) {
    openArenaShop(game, 2);
}
SCENARIO(TeamArenaChildShopView) {
    openArenaShop(game, 3);
}
SCENARIO(WorldBassChildShopView) {
    // The world boss module is switched on before the dialog opens, because the tab at index 4 is
    // tapped next.
    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_WorldBoss, 1}}});
    openArenaShop(game, 4);
}
SCENARIO(HeroStarShopView) {
    ShopController::get().openHeroStarShop();
}
SCENARIO(DorAduzeShopView) {
    Game().UI.openUI(UI::DorAduzeShopView);
}
SCENARIO(TeamArenaShopView) {
    Game().UI.openUI(UI::TeamArenaShopView);
}
SCENARIO(LadderShopView) {
    Game().UI.openUI(UI::LadderShopView);
}
SCENARIO(LunhuiShopView) {
    ShopController::get().openLunhuiShopView();
}
SCENARIO(ProphetShopView) {
    ShopController::get().openProphetShopView();
}
SCENARIO(ShopBlessingAltarView) {
    Game().UI.openUI(UI::ShopBlessingAltarView, {SHOP_TYPE::BlessingAltar});
}
SCENARIO(ShopActivityView) {
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
}
SCENARIO(ShopLimitChange) {
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
}
SCENARIO(ShopActivityTwoView) {
    ShopController::get().openShopActivityTwoView({.activityId = 536, .shop_id = SHOP_TYPE::BlessingAltar});
}
SCENARIO(ShopYearBeastView) {
    ShopController::get().openShopActivityTwoView({.activityId = 536, .shop_id = SHOP_TYPE::BlessingAltar});
}

namespace {

/// The main dialog, opened from the city.
struct ShopDialog : TestGame {
    ShopDialog() {
        tapAndSettle(*this, "btn_mall");
        clearSent();
    }

    // Finds a tab by its title rather than its position, since the strip depends on what is open
    // to the player. A title that matches no tab taps nothing, and the checks that follow have to
    // notice it.
    void openTab(std::string_view title) {
        const auto tabs = find<List>("pgv_tab");
        for (int index = 0; index < tabs->getItemCount(); ++index)
            if (text(tabs->getItem(index)->find("btn_down")) == title) tapTab(*this, index);
    }
    // Taps the goods by their name, waits for the purchase dialog and buys without changing the
    // count. It must leave no view on top, or the next tab could not be tapped.
    void buy(std::string_view goods) {
        tapText(goods);
        settle();
        tapAndSettle(*this, "btn_buy");
        // A new skin's item asks to be used.
        if (isOpen(UI::FashionTipsView)) tapAndSettle(*this, "btn_close");
    }
};

}  // namespace

TEST(ShopDialog, EachGeneralTabSells) {
    ShopDialog game;
    std::vector<int> shops;
    // Each pair names a tab and one of the goods sold there. The shopId of the newest purchase is
    // collected per tab, so the list below also proves that each tab buys from its own shop.
    for (const auto& [tab, goods] : std::vector<std::pair<std::string, std::string>>{
             {"Items", "Recruit Order"},
             {"Heroes", "Zhou Yu Shard"},
             {"Points", "Advance Stone"},
             {"Stars", "5-Star Wu Shard"},
             {"Skins", "Lord of Wei"},
             {"Skills", "Jade of Bloodlust"},
             {"Awakening", "Frost Dragon Spear"},
         }) {
        game.openTab(tab);
        game.buy(goods);
        EXPECT_TRUE(game.shows("You bought " + goods)) << tab;
        shops.push_back(static_cast<int>(game.sent<CS_SHOP_BUY>().back().shopId));
    }
    EXPECT_THAT(shops, ElementsAre(1, 2, 3, 13, 9, 8, 34));
}

TEST(ShopDialog, EachGroupBeginsWithItsFirstTab) {
    ShopDialog game;
    // Leaving from a later tab matters: returning to the general group must ask for shop 1, its
    // first, and not for shop 8, which was open before.
    game.openTab("Skills");
    game.tapText("Arena");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":12})");
    game.tapText("General");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":1})");

    // The arena group is chosen again just before the dialog is reopened for a shop of the general
    // group. The request for shop 9 shows that the earlier choice does not carry over.
    game.tapText("Arena");
    ShopController::get().openShopView(SHOP_TYPE::Skin_Shop);
    game.settle();
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":9})") << "each opening is in the general group";
}

TEST(ShopDialog, ATabThatIsNotShownLeavesItWithoutAPage) {
    TestGame game({.boot = Boot::NewPlayer});
    // A new player has no tab for this shop, so the dialog opens with neither a page nor a
    // selected list. Tapping a tab that does exist has to bring the page back.
    ShopController::get().openShopView(SHOP_TYPE::SkillFashion);
    game.settle();
    EXPECT_FALSE(game.isVisible("pgv1"));
    EXPECT_FALSE(game.isVisible("sc_group1")) << "no arena is open";
    game.tapText("Items");
    game.settle();
    EXPECT_TRUE(game.shows("Recruit Order"));
}

TEST(ShopScore, ItStartsAtTheShopThatTheDialogWasOpenedFor) {
    TestGame game;
    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Five);
    game.settle();
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":7})");
    // Going to another tab and back drops the shop the dialog was opened for, so the points page
    // asks for shop 3 instead of 7.
    tapTab(game, 0);
    tapTab(game, 2);
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":3})") << "another page came before it";
}

TEST(ShopScore, EachShopBeginsWithItsFirstGoods) {
    // The low screen makes the goods longer than the list, so there is something to scroll. The
    // assertion on the offset guards this, as the test would otherwise pass without having
    // scrolled at all.
    TestGame game({.screen = {720, 1000}});
    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_one);
    game.settle();
    const auto goods = game.find<List>("pgv1");
    goods->jumpToBottom();
    ASSERT_GT(goods->getOffset().y, 0);
    game.tapText("Guild");
    game.settle();
    // The same list widget serves both shops, so its offset has to be reset when the goods are
    // replaced.
    EXPECT_EQ(goods->getOffset().y, 0);
}

TEST(ShopScore, TheGuildsTabIsForMembers) {
    ShopDialog game;
    game.openTab("Points");
    game.tapText("Guild");
    game.settle();
    EXPECT_TRUE(game.shows("Guild Trophy"));

    // The attribute changes before the event is fired, so whoever handles the event already finds
    // a player without a guild.
    setPlayer(game, AttributeDefine::KING_GUILD_ID, 0);
    fireGlobalEvent(Event::GuildQuitSuccess);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::DialogTabShopView)) << "it has shown the guild's goods";

    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_one);
    game.settle();
    game.tapText("Guild");
    game.settle();
    EXPECT_TRUE(game.shows("Only members of a guild can buy here"));
    // The last request is still the one for shop 3: the refused tab asked the server for nothing.
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":3})");
}

TEST(ShopScore, TheLuckyShopIsRenewedForPointsWithoutAQuestion) {
    TestGame game;
    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Lucky);
    game.settle();
    tapAndSettle(game, "btn_refresh");
    EXPECT_EQ(game.lastSent<CS_SHOP_REFRESH>(), R"({"shopId":6})");
    EXPECT_EQ(game.text("lab_diamond"), "2,350");

    // With the reply held back, the first press stays pending and the second is turned away. Two
    // requests are counted in all: the answered one above and the pending one.
    game.server().ignore<CS_SHOP_REFRESH>();
    tapAndSettle(game, "btn_refresh");
    tapAndSettle(game, "btn_refresh");
    EXPECT_TRUE(game.shows("New goods are already on their way"));
    EXPECT_EQ(game.sent<CS_SHOP_REFRESH>().size(), 2);

    game.advance(6);
    // 49 points do not pay for a renewal, so the press leads to the sources of the points and the
    // number of requests stays at 2.
    setPlayer(game, AttributeDefine::KING_TREASURE_INTEGRAL, 49);
    tapAndSettle(game, "btn_refresh");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_EQ(game.sent<CS_SHOP_REFRESH>().size(), 2);
}

TEST(ShopSkill, ItIsRenewedForFreeAndThenForTokensUpToTheLimit) {
    TestGame game;
    ShopController::get().openShopView(SHOP_TYPE::Skill_Shop);
    game.settle();
    std::vector<std::string> states;
    for (int press = 0; press < 6; ++press) {
        // The labels are read before each press, so every entry shows the state that the press
        // starts from. Two free refreshes come first and leave the count at 0/3. Then three cost
        // 20 each, taking 350 to 330, 310 and 290. The sixth press finds 3/3 and is refused, which
        // leaves five requests.
        states.push_back(game.text("btn_refresh") + ", " + game.text("lab_num") + ", " + game.text("lab_diamond"));
        tapAndSettle(game, "btn_refresh");
    }
    EXPECT_THAT(states, ElementsAre("Free refresh: 2/2, Refreshes: 0/3, 350", "Free refresh: 1/2, Refreshes: 0/3, 350",
                                    "20 Refresh, Refreshes: 0/3, 350", "20 Refresh, Refreshes: 1/3, 330",
                                    "20 Refresh, Refreshes: 2/3, 310", "20 Refresh, Refreshes: 3/3, 290"));
    EXPECT_TRUE(game.shows("You have used all refreshes of today"));
    EXPECT_EQ(game.sent<CS_SHOP_REFRESH>().size(), 5);
}

TEST(ShopSkill, OnlyJadesOfSpecialSkillsAreMarked) {
    TestGame game;
    ShopController::get().openShopView(SHOP_TYPE::Skill_Shop);
    game.settle();
    // Returns the rare mark and the talent mark of one cell, in that order, so a single comparison
    // checks that at most one of them is visible.
    const auto marks = [&game](int index) {
        const Ref<Widget> cell = game.find<List>("pgv1")->getItem(index);
        return std::pair(cell->find("img_rare")->isVisible(), cell->find("img_talent")->isVisible());
    };
    EXPECT_EQ(marks(0), std::pair(true, false));
    EXPECT_EQ(marks(1), std::pair(false, true));
    EXPECT_EQ(marks(2), std::pair(false, false)) << "a plain skill";
    EXPECT_EQ(marks(4), std::pair(false, false)) << "a rune";
}

TEST(ShopHero, AResetIsPaidWhenThePlayerAgreesAndOnlyOneIsUnderWay) {
    TestGame game;
    game.server().ignore<CS_RESETTING>();
    ShopController::get().openShopView(SHOP_TYPE::Hero_Shop);
    // Read before the game settles, while the shop's reply is still outstanding. The price of 500
    // appears only after it has arrived.
    EXPECT_EQ(game.text("btn_reset"), "Reset 5000") << "the goods are still to come";
    game.settle();
    EXPECT_EQ(game.text("btn_reset"), "Reset 500");

    // One short of the price of 500. The question still appears, and the shortage is noticed only
    // when the player agrees.
    setPlayer(game, AttributeDefine::KING_GODHOOD, 499);
    game.tap("btn_reset");
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);

    game.tap("btn_reset");
    // The money arrives while the question is open, and the reset goes through. The balance that
    // counts is the one at the moment of agreeing, not at the press of the button.
    setPlayer(game, AttributeDefine::KING_GODHOOD, 1000);
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_RESETTING>(), R"({"shopId":2})");
    game.tap("btn_reset");
    confirm(game);
    EXPECT_TRUE(game.shows("New goods are already on their way"));

    // The reply is for another shop, the ladder's, yet it ends the wait for the reset. The next
    // agreement therefore sends the second request.
    game.push(SC_SHOP_INFO{.id = SHOP_TYPE::Ladder});
    game.tap("btn_reset");
    confirm(game);
    EXPECT_EQ(game.sent<CS_RESETTING>().size(), 2);
}

TEST(ShopSkin, EachCampHasItsOwnTab) {
    ShopDialog game;
    game.openTab("Skins");
    // The page starts with the Wei camp, so these goods can be bought without choosing a camp.
    // Coming back to that camp later must show the purchase counted as 1/1.
    game.buy("Lord of Wei");
    game.tapText("Shu");
    game.settle();
    EXPECT_THAT(textsOf(game, "lab_name"), ElementsAre("Golden Dragon", "Saint of War"));
    game.tapText("Wei");
    game.settle();
    EXPECT_TRUE(game.shows("Bought: 1/1"));
}

TEST(ProphetShop, APurchaseKeepsTheCamp) {
    TestGame game;
    ShopController::get().openProphetShopView();
    game.settle();
    tapAndSettle(game, "wt_property.img3");
    // The names are kept to compare them after the purchase. If the renewed goods dropped the camp
    // filter, the second list would hold other names.
    const std::vector<std::string> names = textsOf(game, "lab_name");
    EXPECT_THAT(names, ElementsAre("5-Star Wei Shard", "Cao Cao Shard"));
    game.tapText(names.front());
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_TRUE(game.shows("This week: 1/2"));
    EXPECT_EQ(textsOf(game, "lab_name"), names);
}

TEST(LadderShop, WhoIsShortOfDiamondsStaysWhereHeIs) {
    TestGame game;
    Game().UI.openUI(UI::LadderShopView);
    game.settle();
    EXPECT_EQ(game.text("lab_diamond"), "2400");
    // Without diamonds a tap on these goods opens neither the purchase dialog nor a question.
    // Being short of the ladder's own currency, tested below, leads to its sources instead.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 0);
    game.tapText("Tribute Chest");
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_ok"));
    EXPECT_FALSE(game.isOpen(UI::ShopBuyTipsView));

    setPlayer(game, AttributeDefine::KING_PLAYER_LADDER, 0);
    game.tapText("Ladder Chest");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
}

TEST(ActivityShop, ItEndsWithItsActivity) {
    TestGame game;
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
    game.settle();
    // Neither of these ids belongs to the shop, so it stays open. The next event names 103, and
    // the view closes although it was opened with 101.
    fireGlobalEvent(Event::DeleteActivity, {105, 536});
    EXPECT_TRUE(game.isOpen(UI::ShopActivityView));
    fireGlobalEvent(Event::DeleteActivity, {7, 103});
    EXPECT_FALSE(game.isOpen(UI::ShopActivityView)) << "whichever of the four has opened it";
}

TEST(ActivityShop, ItsOwnCurrencyHasNoSources) {
    TestGame game;
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
    game.settle();
    // Five badges are too few for the dumpling. The shortage is told in a message, where other
    // currencies would open the view of sources.
    setPlayer(game, AttributeDefine::KING_MYSTERY_BADGE, 5);
    game.tapText("Festival Dumpling");
    game.settle();
    EXPECT_TRUE(game.shows("You do not have enough " + GameDefine::getMoneyTypeName(MoneyType::ASSETS_MYSTERY_BADGE)));
    EXPECT_FALSE(game.isOpen(UI::ProItemSourceView));
}

TEST(ActivityShop, ItCountsDownAndStaysOpenAfterTheEnd) {
    TestGame game;
    ShopController::get().openShopActivityTwoView({.activityId = 536, .shop_id = SHOP_TYPE::BlessingAltar});
    game.settle();
    EXPECT_EQ(game.text("lab_diamond"), "36") << "what the first goods are paid in";
    EXPECT_EQ(game.text("rlab_endTime"), "Time left: 01m 30s");
    // 90 seconds are exactly the 01m 30s shown above, so the countdown reaches its end. The goods
    // can still be tapped afterwards, and the purchase dialog opens.
    game.advance(90);
    EXPECT_EQ(game.text("rlab_endTime"), "Time left: ended");
    game.tapText("Imperial Casket");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ShopBuyTipsView));
}
