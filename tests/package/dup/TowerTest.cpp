/*
 * Plays through both towers, the trial tower and the high tower, as a player would: tapping
 * widgets, answering questions and fighting. Scenarios open single screens, while the tests follow
 * longer paths and compare labels, the model and the requests sent. Where a test needs an exact
 * state it pushes the server's message itself, and where an automatic answer would disturb it, it
 * first tells the server to ignore that request. The helpers in the middle carry the steps that
 * both towers share.
 */
#include "package/battle/BattleScreens.h"
#include "package/dup/DupFixture.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/props/PropsScreens.h"
#include "platform/qx/StatePicture.h"

using namespace dup_test;

namespace {

DupTowerController& towers() {
    return DupTowerController::get();
}

}  // namespace

SCENARIO(TrialTowerView) {
    towers().openTrialTower();
    game.advance(2);
}
SCENARIO(TrialTowerView, .variant = "new", .boot = Boot::NewPlayer) {
    towers().openTrialTower();
}
SCENARIO(TowerFloorInfoView) {
    towers().openTowerFloorView(157);
}
// Floor 157 is the next one to clear for the default player, so 156 is the highest cleared floor.
SCENARIO(TowerFloorInfoView, .variant = "cleared") {
    towers().openTowerFloorView(156);
}
SCENARIO(TowerVideoView) {
    towers().reqTowerVideo(30);
}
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
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(HightTowerUnlockView) {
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

/// One of the shown tower.
Ref<Widget> floorOf(TestGame& game, int floor) {
    const auto floors = game.find<List>("pgv_floors");
    // The list runs from the top floor down and its last row is floor 0. With 10 rows, floor 3 is
    // therefore at index 10 - 1 - 3 = 6.
    const int index = floors->getItemCount() - 1 - floor;
    // The list may hold no widget for a row out of view, so it is scrolled there and given a frame
    // before the row is fetched again.
    if (!floors->getItem(index)) floors->scrollToItem(index);
    game.frames(1);
    return floors->getItem(index);
}

// Settling lets either outcome appear: the floor's own screen, or the message that refuses it.
void openFloor(TestGame& game, int floor) {
    game.tap(floorOf(game, floor)->find("btn_floor"));
    game.settle();
}

/// Through the line-up editor to the result.
void fightShownFloor(TestGame& game, BATTLE_TYPE type) {
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    finishBattle(game, type);
}

// Results and awards can follow one another, so btn_sure is pressed until none is visible. The
// loop has no other end: a button that stayed after its tap would hang the test. GetItemView is
// closed by its id afterwards, without a button.
void closeAwards(TestGame& game) {
    game.settle();
    while (game.isVisible("btn_sure")) tapAndSettle(game, "btn_sure");
    Game().UI.closeUI(UI::GetItemView);
}

TEST(TrialTower, AVeteranClimbsSweepsAndBuysATry) {
    TestGame game;
    game.tap("btn_tower");
    game.advance(2);
    openFloor(game, 157);
    // Floor 157 has not been won yet, and only a cleared floor can be swept.
    EXPECT_FALSE(game.isVisible("btn_sweep"));
    fightShownFloor(game, BATTLE_TYPE::TowerDup);
    EXPECT_EQ(game.findAll("img_awardState").size(), 2u) << "the first victory's awards are marked";
    closeAwards(game);
    EXPECT_EQ(game.text("lab_times"), "2/2") << "it took no try";

    // The victory on 157 makes 158 the next floor, so 159 is the nearest one that is still
    // refused.
    openFloor(game, 159);
    EXPECT_TRUE(game.shows("Clear the floors below it first"));
    openFloor(game, 155);
    // Each sweep uses one of the two tries, and its awards must be closed before the button can be
    // tapped again.
    for (const char* left : {"1/2", "0/2"}) {
        game.tap("btn_sweep");
        closeAwards(game);
        EXPECT_EQ(game.text("lab_times"), left);
    }
    // With no tries left the button shows the price of another one, and sweeping now asks before
    // it buys.
    EXPECT_EQ(game.text("lab_sweep"), "50 Sweep");
    game.tap("btn_sweep");
    confirm(game);
    // The request names the floor, so one message both buys the try and spends it. That is why the
    // sweep's result opens at once and no try remains for the fight below.
    EXPECT_EQ(game.lastSent<CS_TOWER_BUY_TIMES>(), R"({"kind":2,"floor":155})");
    EXPECT_TRUE(game.isOpen(UI::TowerBattleSuccView));
    closeAwards(game);
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    // A cleared floor can still be taken as far as the line-up editor; the lack of tries is
    // noticed only when the battle is started.
    EXPECT_TRUE(game.shows("No tries are left to fight this floor again"));
    EXPECT_FALSE(game.isOpen(UI::TowerFloorInfoView));

    // Counted after the first purchase, so the difference below is the price of the second alone,
    // which has risen from 50 to 100.
    const Amount diamonds = Holdings::count(kDiamonds);
    game.tap("btn_add");
    confirm(game);
    EXPECT_EQ(game.text("lab_times"), "1/2");
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds - 100);

    tapAndSettle(game, "btn_award");
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_TOWER_EXTRA_GET>(), R"({"floor":140})");
    closeAwards(game);
    // Floor 140 has lost its button, and one other extra award is still waiting.
    EXPECT_EQ(game.findAll("btn_claim").size(), 1u);
}

TEST(TrialTower, ABoughtCourseOpensItsTiers) {
    TestGame game({.settings = R"({"platform": "android"})"});
    towers().openTowerWarKey();
    game.settle();
    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    game.advance(1);
    Game().UI.closeUI(UI::GetItemView);
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isVisible("btn_unlock"));
    game.tap("btn_claim");
    // Tier 20 comes first because claimable tiers are listed by rising goal.
    EXPECT_EQ(game.lastSent<CS_TOWER_GET_COURSE_AWARD>(), R"({"numCustoms":20})");
}

TEST(TrialTower, RefusalsSendNothing) {
    TestGame game;
    towers().openTrialTower();
    // buyTimes is left out and counts as zero, so a cost is known but nothing can be bought.
    game.push(SC_TOWER_INFO{.curFloor = 20, .cost = 50});
    game.settle();
    game.tap("btn_add");
    EXPECT_TRUE(game.shows("No purchases are left today"));
    EXPECT_FALSE(game.isVisible("btn_highTower"));
    openFloor(game, 19);
    game.tap("btn_sweep");
    EXPECT_TRUE(game.shows("Neither tries nor purchases"));

    // One diamond short of the cost of 50.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 49);
    game.push(SC_TOWER_INFO{.curFloor = 20, .buyTimes = 1, .cost = 50});
    game.tap("btn_sweep");
    EXPECT_TRUE(game.shows("You do not have enough diamonds"));
    tapAndSettle(game, "btn_close");
    // The floor's screen merely reports the missing diamonds, while the tower's own button goes on
    // to offer a top-up.
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("Top up now?"));
    // Both lists cover the whole test: every refusal above was decided before anything was sent.
    EXPECT_TRUE(game.sent<CS_TOWER_BUY_TIMES>().empty());
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
}

TEST(TrialTower, TheNextTryIsNotSoldAtTheOldPrice) {
    TestGame game;
    // Without an answer the first purchase stays pending, which is the state this test is about.
    game.server().ignore<CS_TOWER_BUY_TIMES>();
    towers().openTrialTower();
    game.settle();
    game.tap("btn_add");
    confirm(game);
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("Your last request is still being handled"));
    // The new tower info ends the wait and brings the next price. Only then is another try
    // offered, for 100 instead of the old price.
    game.push(SC_TOWER_INFO{.curFloor = 157, .fightTimes = 3, .buyTimes = 2, .cost = 100});
    game.tap("btn_add");
    game.settle();
    EXPECT_TRUE(game.shows("100?"));
}

TEST(TrialTower, RecordsOfAnotherFloorDoNotCount) {
    TestGame game;
    // An automatic answer could fill in the records before the ones pushed below.
    game.server().ignore<CS_TOWER_PASS_INFO>();
    towers().openTowerFloorView(30);
    game.settle();
    game.push(SC_TOWER_PASS_INFO{31, {{1, 5}, {2, 900}}});
    EXPECT_TRUE(game.shows("Lowest power to win: nobody yet"));
    // The same records count once their floor number matches the floor on the screen.
    game.push(SC_TOWER_PASS_INFO{30, {{1, 5}, {2, 900}}});
    EXPECT_TRUE(game.shows("Lowest power to win: 900"));
    EXPECT_TRUE(game.shows("Lowest level to win: 5"));
    game.push(SC_TOWER_PASS_INFO{30, {{1, 7}}});
    EXPECT_TRUE(game.shows("Lowest power to win: 7"));
    EXPECT_TRUE(game.shows("Lowest level to win: 5")) << "a line without a record stays";
}

TEST(TrialTower, OnlyClimbersSeeTheHighTower) {
    TestGame game;
    towers().openTrialTower();
    struct Case {
        int cleared;
        bool isShown, isOpen;
    };
    // The cases lie on either side of two limits: the button appears at 150 cleared floors and the
    // tower opens at 155. The opening case must stay last, since nothing closes the view between
    // rounds and a later case would find it still open.
    for (const Case c :
         {Case{149, false, false}, Case{150, true, false}, Case{154, true, false}, Case{155, true, true}}) {
        // curFloor is the floor to clear next, one above the last cleared.
        game.push(SC_TOWER_INFO{.curFloor = c.cleared + 1});
        game.advance(2);
        EXPECT_EQ(towers().isShowHightTower(), c.isShown) << c.cleared;
        ASSERT_EQ(game.isVisible("btn_highTower"), c.isShown) << c.cleared;
        // Called even while the button is hidden, so the controller has to check the limit by
        // itself.
        towers().openHightTowerView();
        EXPECT_EQ(game.isOpen(UI::HightTowerView), c.isOpen) << c.cleared;
    }
}

TEST(HightTower, IsClimbedStarByStar) {
    TestGame game;
    game.tap("btn_tower");
    game.advance(2);
    tapAndSettle(game, "btn_highTower");
    EXPECT_FALSE(game.isOpen(UI::TrialTowerView));
    openFloor(game, 25);
    fightShownFloor(game, BATTLE_TYPE::HightTower);
    // Two of three stars are won: the second is lit, the third is not, and the model agrees below.
    EXPECT_EQ(game.find<StatePicture>("simg_downStar2")->getState(), 1);
    EXPECT_EQ(game.find<StatePicture>("simg_downStar3")->getState(), 0);
    closeAwards(game);
    EXPECT_EQ(towers().getModel().getHightTowerVo().getPassStarNumById(25), 2);

    game.tap(floorOf(game, 10)->find("btn_challenge"));
    EXPECT_TRUE(game.shows("You are the master of this floor"));
    game.tap(floorOf(game, 20)->find("btn_challenge"));
    finishBattle(game, BATTLE_TYPE::HightTowerChallenge);
    EXPECT_TRUE(game.shows("You are the master of floor 20"));
    closeAwards(game);
    // A challenge is followed by a pause. The tap right after the one on floor 20 is refused, and
    // the same tap works once time has run on.
    game.tap(floorOf(game, 15)->find("btn_challenge"));
    EXPECT_TRUE(game.shows("Catch your breath"));
    game.advance(10);
    game.tap(floorOf(game, 15)->find("btn_challenge"));
    // The three battles are the climb on 25 and the challenges on 20 and 15; the two refused taps
    // sent nothing.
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
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 1u);
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(HightTower, SweepsNeedThreeStars) {
    TestGame game;
    towers().openHightTowerView();
    // No tries but one purchase at 80, so a sweep can only be had by paying.
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 8, .buyTimes = 1, .buyPrice = 80, .totalStar = 20});
    game.push(SC_HIGH_TOWER_PASS_LIST{{{7, 3}, {6, 2}}});
    game.settle();
    EXPECT_TRUE(game.shows("80 Sweep"));
    // Floor 7 was the only one with three stars. With two, like floor 6, it no longer offers a
    // sweep, neither in the list nor on its own screen.
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{7, 2}}});
    EXPECT_FALSE(game.shows("80 Sweep"));
    openFloor(game, 7);
    EXPECT_FALSE(game.isVisible("btn_sweep"));
    tapAndSettle(game, "btn_close");

    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{7, 3}}});
    openFloor(game, 7);
    setPlayer(game, AttributeDefine::KING_DIAMOND, 79);
    game.tap("btn_sweep");
    EXPECT_FALSE(game.shows("Top up now?")) << "the diamonds are counted later";
    confirm(game);
    EXPECT_TRUE(game.shows("Top up now?"));
    // This accepts the top-up, which closes the floor's screen without any purchase having been
    // sent.
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::HightTowerInfoView));
    EXPECT_TRUE(game.sent<CS_HIGH_TOWER_BUY_TIMES>().empty());
}

TEST(HightTower, TheFilterListsFloorsWithOneAndTwoStars) {
    TestGame game;
    towers().openHightTowerView();
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 4});
    // Every cleared floor has three stars, so the filter would have nothing to list and its button
    // is hidden.
    game.push(SC_HIGH_TOWER_PASS_LIST{{{1, 3}, {2, 3}, {3, 3}}});
    EXPECT_FALSE(game.isVisible("btn_screen"));
    // Zero stars are fewer than three, which brings the button back, although neither tab lists
    // such a floor.
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{2, 0}}});
    tapAndSettle(game, "btn_screen");
    EXPECT_TRUE(game.isVisible("img_empty")) << "a floor without stars is on neither tab";
    game.push(SC_HIGH_TOWER_PASS_LIST_UPDATE{{{2, 2}}});
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 4});
    tapAndSettle(game, "wt_row");
    EXPECT_EQ(game.text("lab_title"), "Floor 2");
}

TEST(HightTower, TheShopShowsTheNextGoodsAndThenTheBest) {
    const auto idsOf = [](const std::vector<HightTowerGoodVo>& goods) { return mapped(goods, &HightTowerGoodVo::id); };
    // max is 1, so a good with bought = 1 is sold out.
    const auto goodsOf = [](int id, int star, int limit, int bought = 0) {
        return HightTowerGoodVo{.id = id, .star = star, .bought = bought, .max = 1, .limit_type = limit};
    };
    TestGame game;
    HightTowerVo tower;
    tower.parseServerData({.totalStar = 12});
    std::vector<HightTowerGoodVo> goods{goodsOf(90, 40, 1), goodsOf(91, 13, 1)};
    // Goods 1 to 12 are within reach of the 12 stars, and the odd ones are sold out.
    for (int id = 1; id <= 12; ++id) goods.push_back(goodsOf(id, id, 1, id % 2));
    tower.updateShopList(goods, ListChange::Whole);
    // One good that still needs stars leads, then come those within reach from the most stars
    // down, ten in all. The sold-out 11, 9, 7 and 5 keep their places here.
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Daily)),
                testing::ElementsAre(90, 12, 11, 10, 9, 8, 7, 6, 5, 4));
    EXPECT_TRUE(tower.getShopList(HightTowerGoodVo::Overall).empty());

    tower.updateShopList({goodsOf(50, 3, 4), goodsOf(51, 3, 4, 1), goodsOf(49, 3, 4), goodsOf(52, 13, 4)},
                         ListChange::Whole);
    // Good 52 needs 13 stars, one more than the tower has, and leads. 49 and 50 need the same
    // number and go by id; the sold-out 51 is dropped, unlike in the daily list.
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Overall)), testing::ElementsAre(52, 49, 50));
    // Part changes just the goods it names: 49 sells out and leaves, while 50 and 52 stay.
    tower.updateShopList({goodsOf(49, 3, 4, 1)}, ListChange::Part);
    EXPECT_THAT(idsOf(tower.getShopList(HightTowerGoodVo::Overall)), testing::ElementsAre(52, 50));
}

TEST(HightTower, ARefusedPurchaseSaysWhy) {
    TestGame game;
    game.server().ignore<CS_HIGH_TOWER_SHOP_BUY>();
    const ServerItems item{{.tid = ItemTid{10403}, .num = 1}};
    const auto diamonds = MoneyType::Diamond;
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 9, .totalStar = 20});
    // With 20 stars, each of the first three goods fails on one point: 1 needs 21 stars, 2 has its
    // single piece bought and 3 costs far too much. Good 4 can be bought, up to three times.
    game.push(SC_HIGH_TOWER_SHOP_INFO{{{1, 21, item, diamonds, 5, 0, 0, 1, 1},
                                       {2, 20, item, diamonds, 5, 0, 1, 1, 1},
                                       {3, 19, item, diamonds, 999'999'999, 0, 0, 1, 1},
                                       {4, 18, item, diamonds, 5, 0, 0, 3, 1}}});
    towers().openHightTowerShop();
    game.settle();
    // All four goods are daily ones, so the first tab is empty and the second holds them.
    EXPECT_TRUE(game.shows("Nothing is for sale here"));
    tapAndSettle(game, "sc_tab2");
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
    // The count was never touched, so the window asks for all three pieces that good 4 allows.
    EXPECT_EQ(game.lastSent<CS_HIGH_TOWER_SHOP_BUY>(), R"({"goodsId":4,"count":3})");
    EXPECT_EQ(game.sent<CS_HIGH_TOWER_SHOP_BUY>().size(), 1u) << "the second waits for the answer";
}

}  // namespace
