/*
 * Covers the trial tower alone: climbing, sweeping, buying tries, the bought course, floor records
 * and the way on to the high tower. The tests act through widgets with the steps from the fixture
 * and check both what is shown and what is sent. State that matters to a test is pushed as a
 * server message, and later pushes replace earlier ones, so the order of the steps counts.
 */
#include "package/dup/TowerFixture.h"

using namespace dup_test;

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
SCENARIO(TowerFloorInfoView, .variant = "cleared") {
    towers().openTowerFloorView(156);
}
SCENARIO(TowerVideoView) {
    towers().reqTowerVideo(30);
}

namespace {

TEST(TrialTower, AVeteranClimbsSweepsAndBuysATry) {
    TestGame game;
    game.tap("btn_tower");
    game.advance(2);
    // The first floor not yet cleared: it can be fought, but not swept.
    openFloor(game, 157);
    EXPECT_FALSE(game.isVisible("btn_sweep"));
    fightShownFloor(game, BATTLE_TYPE::TowerDup);
    EXPECT_EQ(game.findAll("img_awardState").size(), 2u) << "the first victory's awards are marked";
    closeAwards(game);
    EXPECT_EQ(game.text("lab_times"), "2/2") << "it took no try";

    openFloor(game, 159);
    EXPECT_TRUE(game.shows("Clear the floors below it first"));
    openFloor(game, 155);
    // The labels are the tries left after each sweep, so the loop ends with none and the next
    // sweep has to be paid for.
    for (const char* left : {"1/2", "0/2"}) {
        game.tap("btn_sweep");
        closeAwards(game);
        EXPECT_EQ(game.text("lab_times"), left);
    }
    EXPECT_EQ(game.text("lab_sweep"), "50 Sweep");
    game.tap("btn_sweep");
    confirm(game);
    // Buying and sweeping travel in one request, so the new try is gone again when the fight below
    // asks for one.
    EXPECT_EQ(game.lastSent<CS_TOWER_BUY_TIMES>(), R"({"kind":2,"floor":155})");
    EXPECT_TRUE(game.isOpen(UI::TowerBattleSuccView));
    closeAwards(game);
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.shows("No tries are left to fight this floor again"));
    EXPECT_FALSE(game.isOpen(UI::TowerFloorInfoView));

    const Amount diamonds = Holdings::count(kDiamonds);
    game.tap("btn_add");
    confirm(game);
    EXPECT_EQ(game.text("lab_times"), "1/2");
    // The second purchase of the day costs 100, twice the first.
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds - 100);

    tapAndSettle(game, "btn_award");
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_TOWER_EXTRA_GET>(), R"({"floor":140})");
    closeAwards(game);
    EXPECT_EQ(game.findAll("btn_claim").size(), 1u);
}

TEST(TrialTower, ABoughtCourseOpensItsTiers) {
    TestGame game({.settings = R"({"platform": "android"})"});
    towers().openTowerWarKey();
    game.settle();
    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    // Time runs on so that the bought course's awards are on screen before they are closed.
    game.advance(1);
    Game().UI.closeUI(UI::GetItemView);
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isVisible("btn_unlock"));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_TOWER_GET_COURSE_AWARD>(), R"({"numCustoms":20})");
}

TEST(TrialTower, RefusalsSendNothing) {
    TestGame game;
    towers().openTrialTower();
    // Nineteen cleared floors, no tries and no purchases: the omitted counts are zero.
    game.push(SC_TOWER_INFO{.curFloor = 20, .cost = 50});
    game.settle();
    game.tap("btn_add");
    EXPECT_TRUE(game.shows("No purchases are left today"));
    EXPECT_FALSE(game.isVisible("btn_highTower"));
    // Floor 19 is cleared, so the sweep is refused for want of tries and not because of the floor.
    openFloor(game, 19);
    game.tap("btn_sweep");
    EXPECT_TRUE(game.shows("Neither tries nor purchases"));

    setPlayer(game, AttributeDefine::KING_DIAMOND, 49);
    // One purchase is now left, which moves the refusal on to the diamonds: 49 against a cost of
    // 50.
    game.push(SC_TOWER_INFO{.curFloor = 20, .buyTimes = 1, .cost = 50});
    game.tap("btn_sweep");
    EXPECT_TRUE(game.shows("You do not have enough diamonds"));
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("Top up now?"));
    EXPECT_TRUE(game.sent<CS_TOWER_BUY_TIMES>().empty());
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
}

TEST(TrialTower, TheNextTryIsNotSoldAtTheOldPrice) {
    TestGame game;
    // Keeps the first purchase unanswered, so the second tap meets a pending request.
    game.server().ignore<CS_TOWER_BUY_TIMES>();
    towers().openTrialTower();
    game.settle();
    game.tap("btn_add");
    confirm(game);
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("Your last request is still being handled"));
    // This message serves as the answer: it lifts the block and sets the price that the next
    // question must show.
    game.push(SC_TOWER_INFO{.curFloor = 157, .fightTimes = 3, .buyTimes = 2, .cost = 100});
    game.tap("btn_add");
    game.settle();
    EXPECT_TRUE(game.shows("100?"));
}

TEST(TrialTower, RecordsOfAnotherFloorDoNotCount) {
    TestGame game;
    game.server().ignore<CS_TOWER_PASS_INFO>();
    towers().openTowerFloorView(30);
    game.settle();
    // Floor 30 is on the screen, so records for 31 must leave it untouched.
    game.push(SC_TOWER_PASS_INFO{31, {{1, 5}, {2, 900}}});
    EXPECT_TRUE(game.shows("Lowest power to win: nobody yet"));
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
    for (const Case c :
         {Case{149, false, false}, Case{150, true, false}, Case{154, true, false}, Case{155, true, true}}) {
        // A player who has cleared 149 floors stands on 150, hence the added one.
        game.push(SC_TOWER_INFO{.curFloor = c.cleared + 1});
        game.advance(2);
        EXPECT_EQ(towers().isShowHightTower(), c.isShown) << c.cleared;
        // Stops the test at the first wrong case, as the rounds share one game and build on each
        // other.
        ASSERT_EQ(game.isVisible("btn_highTower"), c.isShown) << c.cleared;
        towers().openHightTowerView();
        EXPECT_EQ(game.isOpen(UI::HightTowerView), c.isOpen) << c.cleared;
    }
}

}  // namespace
