/*
 * Covers the high tower: climbing floors for stars, challenging floor masters, sweeping, filtering
 * and the star shop. The long test walks through it all with taps against the test server, while
 * the shorter ones push floor lists or shop goods and check a single rule. Floor lists come whole
 * or as updates that change the listed floors, and several tests depend on sending the whole list
 * first. The shop rules are also checked on a separate HightTowerVo, apart from the one the game
 * holds.
 */
#include "package/battle/BattleScreens.h"
#include "package/dup/TowerFixture.h"
#include "platform/qx/StatePicture.h"

using namespace dup_test;

SCENARIO(HightTowerView) {
    towers().openHightTowerView();
}
SCENARIO(HightTowerInfoView) {
    towers().openHightTowerInfoView(24);
}
SCENARIO(HightTowerInfoView, .variant = "first") {
    towers().openHightTowerInfoView(25);
}
SCENARIO(HightTowerScreenView) {
    Game().UI.openUI(UI::HightTowerScreenView);
}
SCENARIO(HightTowerShopView) {
    towers().openHightTowerShop();
}
SCENARIO(HightTowerShopView, .variant = "daily") {
    towers().openHightTowerShop();
    // The shop has to be built before its second tab can be tapped.
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(HightTowerUnlockView) {
    // The message alone brings the view up; nothing is opened by hand.
    game.push(SC_HIGH_TOWER_OPEN{});
}
SCENARIO(HightTowerVideoView) {
    towers().reqHighTowerVideo(12);
}
SCENARIO(HightTowerBattleSuccView) {
    BattleResult result = resultOf(BATTLE_TYPE::HightTower, 25);
    result.attrs = {{8, 1}, {9, 0}, {10, 1}};
    towers().openHightTowerBattleSuccView(result);
}
SCENARIO(HightTowerChallengeSuccView) {
    towers().openHightTowerChallengeSuccView(resultOf(BATTLE_TYPE::HightTowerChallenge, 20));
}
SCENARIO(HightTowerChallengeFailView) {
    towers().openHightTowerChallengeFailView(resultOf(BATTLE_TYPE::HightTowerChallenge, 20));
}

namespace {

TEST(HightTower, IsClimbedStarByStar) {
    TestGame game;
    game.tap("btn_tower");
    game.advance(2);
    tapAndSettle(game, "btn_highTower");
    // Going on to the high tower must close the tower view it was reached from.
    EXPECT_FALSE(game.isOpen(UI::TrialTowerView));
    openFloor(game, 25);
    fightShownFloor(game, BATTLE_TYPE::HightTower);
    // The second star is lit and the third is not, which agrees with the two stars the model keeps
    // for floor 25.
    EXPECT_EQ(game.find<StatePicture>("simg_downStar2")->getState(), 1);
    EXPECT_EQ(game.find<StatePicture>("simg_downStar3")->getState(), 0);
    closeAwards(game);
    EXPECT_EQ(towers().getModel().getHightTowerVo().getPassStarNumById(25), 2);

    // Searched inside the floor's own row, since several floors have a button of this name. The
    // player already masters floor 10, so no fight starts.
    game.tap(floorOf(game, 10)->find("btn_challenge"));
    EXPECT_TRUE(game.shows("You are the master of this floor"));
    game.tap(floorOf(game, 20)->find("btn_challenge"));
    finishBattle(game, BATTLE_TYPE::HightTowerChallenge);
    EXPECT_TRUE(game.shows("You are the master of floor 20"));
    closeAwards(game);
    // Comes too soon after the last challenge. The same tap works once 10 s have passed.
    game.tap(floorOf(game, 15)->find("btn_challenge"));
    EXPECT_TRUE(game.shows("Catch your breath"));
    game.advance(10);
    game.tap(floorOf(game, 15)->find("btn_challenge"));
    // Floor 25, floor 20 and now floor 15; the two refused taps sent nothing.
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 3u);
    finishBattle(game, BATTLE_TYPE::HightTowerChallenge);
    closeAwards(game);

    tapAndSettle(game, "btn_shop");
    const Amount diamonds = Holdings::count(kDiamonds);
    tapAndSettle(game, "wt_item", 1);
    tapAndSettle(game, "btn_buy");
    EXPECT_LT(Holdings::count(kDiamonds), diamonds);
    closeAwards(game);
    tapAndSettle(game, "btn_close");

    openFloor(game, 24);
    tapAndSettle(game, "btn_video");
    tapAndSettle(game, "btn_view");
    // Viewing the recorded fight asks for its video once and then shows it in the battle scene.
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 1u);
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(HightTower, SweepsNeedThreeStars) {
    TestGame game;
    towers().openHightTowerView();
    // On floor 8, with one sweep to buy for 80. The sweep is offered for floor 7, which has three
    // stars.
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 8, .buyTimes = 1, .buyPrice = 80, .totalStar = 20});
    game.push(SC_HIGH_TOWER_PASS_LIST{{{7, 3}, {6, 2}}});
    game.settle();
    EXPECT_TRUE(game.shows("80 Sweep"));
    // Changes floor 7 alone. With two stars it loses the sweep, both on the tower and in its own
    // view.
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{7, 2}}});
    EXPECT_FALSE(game.shows("80 Sweep"));
    openFloor(game, 7);
    EXPECT_FALSE(game.isVisible("btn_sweep"));
    tapAndSettle(game, "btn_close");

    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{7, 3}}});
    openFloor(game, 7);
    // One diamond less than the price of 80.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 79);
    game.tap("btn_sweep");
    EXPECT_FALSE(game.shows("Top up now?")) << "the diamonds are counted later";
    // The first question is about the price, and just its confirmation leads to the check of the
    // diamonds. Agreeing to top up then leaves the floor, and no purchase is sent.
    confirm(game);
    EXPECT_TRUE(game.shows("Top up now?"));
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::HightTowerInfoView));
    EXPECT_TRUE(game.sent<CS_HIGH_TOWER_BUY_TIMES>().empty());
}

TEST(HightTower, TheFilterListsFloorsWithOneAndTwoStars) {
    TestGame game;
    towers().openHightTowerView();
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 4});
    game.push(SC_HIGH_TOWER_PASS_LIST{{{1, 3}, {2, 3}, {3, 3}}});
    // All passed floors have three stars, so there is nothing to filter and the button is hidden.
    EXPECT_FALSE(game.isVisible("btn_screen"));
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{2, 0}}});
    tapAndSettle(game, "btn_screen");
    EXPECT_TRUE(game.isVisible("img_empty")) << "a floor without stars is on neither tab";
    // With two stars floor 2 is listed, and its row opens that floor.
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{2, 2}}});
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 4});
    tapAndSettle(game, "wt_row");
    EXPECT_EQ(game.text("lab_title"), "Floor 2");
}

TEST(HightTower, TheShopShowsTheNextGoodsAndThenTheBest) {
    const auto idsOf = [](const std::vector<HightTowerGoodVo>& goods) { return mapped(goods, &HightTowerGoodVo::id); };
    // The limit type decides the shop tab: 1 for Daily and 4 for Overall. As max is 1, a good with
    // bought = 1 is sold out.
    const auto goodsOf = [](int id, int star, int limit, int bought = 0) {
        return HightTowerGoodVo{
            .id = id, .star = star, .award_list = {{.tid = 1}}, .bought = bought, .max = 1, .limit_type = limit};
    };
    TestGame game;
    HightTowerVo tower;
    tower.parseServerData({.totalStar = 12});
    std::vector<HightTowerGoodVo> goods{goodsOf(90, 40, 1), goodsOf(91, 13, 1)};
    // Goods 1 to 12 need as many stars as their id, and the odd ones are sold out.
    for (int id = 1; id <= 12; ++id) goods.push_back(goodsOf(id, id, 1, id % 2));
    tower.updateShopList(goods, ListChange::Whole);
    // One good beyond the player's 12 stars leads, then those within reach by falling stars. The
    // list ends at ten entries: 90 and the nine from 12 down to 4. Sold-out daily goods stay in
    // it.
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Daily)),
                testing::ElementsAre(90, 12, 11, 10, 9, 8, 7, 6, 5, 4));
    EXPECT_TRUE(tower.getShopList(HightTowerGoodVo::Overall).empty());

    tower.updateShopList({goodsOf(50, 3, 4), goodsOf(51, 3, 4, 1), goodsOf(49, 3, 4), goodsOf(52, 13, 4)},
                         ListChange::Whole);
    // In this tab a sold-out good disappears, here 51. Goods with equal stars are ordered by id,
    // so 49 precedes 50.
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Overall)), testing::ElementsAre(52, 49, 50));
    // A partial list changes the goods it names and keeps the rest: 49 is now sold out and goes,
    // while 52 and 50 stay.
    tower.updateShopList({goodsOf(49, 3, 4, 1)}, ListChange::Part);
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Overall)), testing::ElementsAre(52, 50));
}

TEST(HightTower, ARefusedPurchaseSaysWhy) {
    TestGame game;
    // Leaves the purchase unanswered, which the last check needs.
    game.server().ignore<CS_HIGH_TOWER_SHOP_BUY>();
    const ServerItems item{{.tid = ItemTid{10403}, .num = 1}};
    const auto diamonds = MoneyType::Diamond;
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 9, .totalStar = 20});
    // With 20 stars, the first good is one star out of reach, the second sold out, the third too
    // dear and the fourth can be bought three times. They are listed by falling stars, so these
    // are cells 0 to 3.
    game.push(SC_HIGH_TOWER_SHOP_INFO{{{1, 21, item, diamonds, 5, 0, 0, 1, 1},
                                       {2, 20, item, diamonds, 5, 0, 1, 1, 1},
                                       {3, 19, item, diamonds, 999'999'999, 0, 0, 1, 1},
                                       {4, 18, item, diamonds, 5, 0, 0, 3, 1},
                                       {5, 17, {{.tid = 99}}, diamonds, 5, 0, 0, 3, 1}}});
    game.expectError("can't find the item:99");
    towers().openHightTowerShop();
    game.settle();
    EXPECT_TRUE(game.shows("Nothing is for sale here"));
    tapAndSettle(game, "sc_tab2");
    EXPECT_EQ(game.find<List>("pgv1")->getItemCount(), 4) << "nobody knows what the last is";
    for (const auto& [cell, refusal] : std::vector<std::pair<int, std::string>>{
             {0, "You need 21 stars to buy this"}, {1, "Sold out"}, {2, "Top up now?"}}) {
        tapAndSettle(game, "wt_item", cell);
        EXPECT_TRUE(game.shows(refusal)) << refusal;
    }
    tapAndSettle(game, "btn_cancel");
    for (int purchase = 0; purchase < 2; ++purchase) {
        tapAndSettle(game, "wt_item", 3);
        tapAndSettle(game, "btn_buy");
    }
    // The count offered is the good's whole limit of 3.
    EXPECT_EQ(game.lastSent<CS_HIGH_TOWER_SHOP_BUY>(), R"({"goodsId":4,"count":3})");
    EXPECT_EQ(game.sent<CS_HIGH_TOWER_SHOP_BUY>().size(), 1u) << "the second waits for the answer";
}

}  // namespace
