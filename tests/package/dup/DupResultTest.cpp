/*
 * Opens the result screens with hand-built battle results, or with a pushed award message, and
 * checks what they show and when they close. The scenarios only bring a screen up; the tests then
 * move the game clock and read the labels. No battle is run, so nothing here depends on how a
 * fight goes.
 */
#include "package/dup/DupFixture.h"

using namespace dup_test;

SCENARIO(EndlessBattleSuccView) {
    DupController::get().openEndlessBattleSuccView(resultOf(BATTLE_TYPE::EndlessDup, 18));
}
SCENARIO(TowerBattleSuccView) {
    DupController::get().openTowerBattleSuccView(resultOf(BATTLE_TYPE::TowerDup, 5));
}
SCENARIO(DamageBattleSuccView) {
    BattleResult result = resultOf(BATTLE_TYPE::MergeServer2, 1);
    result.attrs = {{22, 18450320}};
    DupController::get().openDamageBattleSuccView(result);
}
SCENARIO(JzFightBattleSuccView) {
    BattleResult result = resultOf(BATTLE_TYPE::JZ_FIGHT, 1);
    result.extraItems = {{.tid = 10403, .num = 2}};
    DupController::get().openJzFightBattleSuccView(result);
}
SCENARIO(TempleBattleSuccView) {
    DupController::get().openTempleBattleSuccView(resultOf(BATTLE_TYPE::StarRiverTemple, 2));
}

namespace {

TEST(DupResult, TheCountdownRestartsOnReopeningAndCloses) {
    TestGame game;
    const BattleResult result = resultOf(BATTLE_TYPE::EndlessDup, 1);
    DupController::get().openEndlessBattleSuccView(result);
    game.advance(3.5);
    EXPECT_EQ(game.text("lbl_cd"), "Closes in 1 s");
    // Reopened after 3.5 s, the label is back at 4. The screen still stands 4.8 s later and is
    // gone at 5.2 s, so the time counts from the second opening.
    DupController::get().openEndlessBattleSuccView(result);
    EXPECT_EQ(game.text("lbl_cd"), "Closes in 4 s");
    game.advance(4.8);
    EXPECT_EQ(game.text("lbl_cd"), "Closes in 0 s");
    game.advance(0.4);
    EXPECT_FALSE(game.isOpen(UI::EndlessBattleSuccView));
}

TEST(DupResult, ASweptExpeditionNamesItsFloorAndHasNoStatistics) {
    TestGame game;
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::HeroExpedition, {}, {{0, 6}}});
    game.advance(2);
    EXPECT_EQ(game.text("lbl_cd"), "Cleared up to floor 6");
    EXPECT_TRUE(game.isVisible("img_empty"));
    EXPECT_FALSE(game.isVisible("btn_harm"));
    // The floor text takes the countdown's place, but the screen still closes by itself: 2 + 3.2 =
    // 5.2 s.
    game.advance(3.2);
    EXPECT_FALSE(game.isOpen(UI::EndlessBattleSuccView));
}

TEST(DupResult, OnlyTowerFloorsMarkFirstAwardsAndLeadOn) {
    struct Case {
        BATTLE_TYPE type;
        int floor;
        std::size_t marks;
        bool leadsOn;
    };
    TestGame game;
    // The screen is opened again without being closed, so marks left from an earlier case would
    // spoil the counts. Of the tower floors, 3 leads on while 2 and 160 do not.
    for (const Case c : {Case{BATTLE_TYPE::TowerDup, 2, 2, false}, Case{BATTLE_TYPE::TowerDup, 3, 2, true},
                         Case{BATTLE_TYPE::TowerDup, 160, 2, false}, Case{BATTLE_TYPE::CoinDup, 5, 0, false}}) {
        DupController::get().openTowerBattleSuccView(resultOf(c.type, c.floor));
        EXPECT_EQ(game.findAll("img_awardState").size(), c.marks) << c.floor;
        EXPECT_EQ(game.isVisible("btn_nextLayer"), c.leadsOn) << c.floor;
        EXPECT_EQ(game.text("lbl_cd"), "Closes in 9 s");
    }
}

}  // namespace
