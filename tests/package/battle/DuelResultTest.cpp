/*
 * Opens the result screens of duels and team matches with made-up results. The scenarios put a
 * screen into a given state, while the tests read its labels, arrows and positions and follow its
 * buttons. Two builders feed them: duel wraps a parsed battle with its awards and attributes, and
 * match fills a match record whose meaning depends on the order of its values.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/video/VideoProtocol.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

// The battle is created empty and filled by parseServerData afterwards. The attacker is the
// player's own side and is the winner in the data, even for the defeat screens, which are chosen
// by opening them directly. Ranks matter to the ladder battles and stay 0 otherwise.
BattleResult duel(BATTLE_TYPE type, std::vector<TypeValue> attrs, int ownRank = 0, int theirRank = 0) {
    BattleResult result{make<OneBattleDataVo>(), {{.tid = 1, .num = 12000}, {.tid = 8, .num = 30}}, std::move(attrs)};
    result.battle->parseServerData(
        {.battleId = BattleId("1"),
         .result = 1,
         .battleType = type,
         .attack_player_info = BattlePlayerInfo{.player_name = "AzureDragon", .level = 80, .rank = ownRank},
         .def_player_info =
             BattlePlayerInfo{.player_name = "LadyPlum", .player_head = 3, .level = 78, .rank = theirRank}});
    return result;
}
const std::vector<TypeValue> kScores{{1, 1494}, {2, 1531}, {3, 14}, {4, -9}};

// Values go into data_list by position, and each screen reads them in its own way. Players may be
// at most 3, because the defenders take their names from the second half of kNames: with i = 3,
// at(i + 3) would throw.
MatchResultArgs match(bool isWon, std::vector<Amount> values, int players = 3) {
    const auto record = make<VideoVsRecord>();
    record->battle_number = BattleId("77");
    record->win_side = isWon ? 1 : 2;
    record->vs_point = isWon ? "2:1" : "1:2";
    record->data_list = std::move(values);
    record->awardList = {{1, 12000}, {3, 25}};
    constexpr std::array kNames{"AzureDragon", "CedarWolf", "IronReed", "LadyPlum", "OldTiger", "SilkRiver"};
    for (int i = 0; i < players; ++i) {
        record->atk_player.push_back({.player_name = kNames.at(i), .player_head = i + 1, .player_lvl = 80});
        record->def_player.push_back({.player_name = kNames.at(i + 3), .player_head = i + 2, .player_lvl = 75});
    }
    return {record};
}

}  // namespace

SCENARIO(BattleArenaSuccView) {
    Game().UI.openUI(UI::BattleArenaSuccView, duel(BATTLE_TYPE::PVP, kScores));
}
SCENARIO(BattleArenaSuccView, .variant = "ladder") {
    Game().UI.openUI(UI::BattleArenaSuccView, duel(BATTLE_TYPE::Tianti, {{6, 8}, {7, -8}}, 18, 26));
}
SCENARIO(BattleArenaFailView) {
    Game().UI.openUI(UI::BattleArenaFailView, duel(BATTLE_TYPE::PVP, kScores));
}
SCENARIO(BattleJzArenaSuccView) {
    // Here the controller picks the screen. The last of the seven values decides: 0 leads to this
    // view and 1 to the step-up view, whether the match was won or lost.
    BattleController::get().openJzBattleResultView(match(true, {3, 40, 32, 3, 32, 40, 0}).match);
}
SCENARIO(BattleJzArenaSuccView, .variant = "lost") {
    BattleController::get().openJzBattleResultView(match(false, {1, 0, 0, 1, 32, 30, 0}, 1).match);
}
SCENARIO(BattleJzArenaStepupView) {
    BattleController::get().openJzBattleResultView(match(true, {2, 40, 32, 3, 32, 40, 1}).match);
    // Gives the arrow to the next dan its second to fade in; the lost variant has no such step to
    // wait for.
    game.advance(1);
}
SCENARIO(BattleJzArenaStepupView, .variant = "lost") {
    BattleController::get().openJzBattleResultView(match(false, {2, 40, 32, 3, 32, 40, 1}).match);
}
SCENARIO(BattleTeamArenaSuccView) {
    Game().UI.openUI(UI::BattleTeamArenaSuccView, match(true, {1500, 1512, 12, 9, 1480, 1468, 15, 17}));
}
SCENARIO(BattleTeamArenaSuccView, .variant = "lost") {
    Game().UI.openUI(UI::BattleTeamArenaSuccView, match(false, {1500, 1488, 12, 14, 1480, 1480, 15, 15}));
}
SCENARIO(BattleLshySuccView) {
    Game().UI.openUI(UI::BattleLshySuccView, match(true, {120, 0, 1, 0}));
}
SCENARIO(BattleLshySuccPveView) {
    Game().UI.openUI(UI::BattleLshySuccPveView, duel(BATTLE_TYPE::YunyingBeautyBattle, {{24, 60}, {25, 1234567}}));
}

TEST(DuelResults, RanksShowAnArrowOnlyWhenTheyChange) {
    TestGame game;
    // Attribute 6 carries the player's own change of rank, and the opponent's, 7, is left out, so
    // one arrow shows and the other does not. A rank of 1001 is displayed as "None".
    Game().UI.openUI(UI::BattleArenaSuccView, duel(BATTLE_TYPE::Tianti, {{6, 3}}, 12, 1001));
    EXPECT_EQ(game.text("wt_my.lbl_score"), "Rank: 12");
    EXPECT_EQ(game.text("wt_opponent.lbl_score"), "None");
    EXPECT_TRUE(game.isVisible("wt_my.img12"));
    EXPECT_FALSE(game.isVisible("wt_opponent.img12"));
    EXPECT_FALSE(game.isVisible("wt_my.lbl_change_score"));
    EXPECT_EQ(game.text("btn_back_arena"), "Back to Sky Ladder");
}

TEST(DuelResults, ADefeatShowsTheScoreInTheMiddle) {
    TestGame game;
    Game().UI.openUI(UI::BattleArenaFailView, duel(BATTLE_TYPE::PVP, kScores));
    const Rect trophy = game.find("wt_my.img11")->getScreenRect(),
               score = game.find("wt_my.lbl_score")->getScreenRect();
    // Trophy and score are centred as one group: the middle between the trophy's left edge and the
    // score's right edge must be the middle of the panel, give or take one unit.
    EXPECT_NEAR((trophy.x + score.x + score.width) / 2, game.find("wt_my")->getScreenRect().center().x, 1);
    // The change is hidden although kScores supplies one.
    EXPECT_FALSE(game.isVisible("wt_my.lbl_change_score"));
}

TEST(MatchResults, AMatchForTheNextDanHasAScreenOfItsOwn) {
    TestGame game;
    // The second and third values are the player's rank before and after, the fifth and sixth the
    // opponent's. Going from 0 to 120 counts as a rise, while going from 30 to 0 leaves the
    // opponent without rank or arrow.
    BattleController::get().openJzBattleResultView(match(true, {2, 0, 120, 1, 30, 0, 0}).match);
    EXPECT_TRUE(game.isVisible("wt_my.img12")) << "a first rank is a rise";
    EXPECT_EQ(game.text("wt_opponent.lbl_score"), "None");
    EXPECT_FALSE(game.isVisible("wt_opponent.img12"));
    tapAndSettle(game, "btn_harm");
    // The statistics replace this result, unlike the beauty battle's below, which stays open
    // beneath them.
    EXPECT_FALSE(game.isOpen(UI::BattleJzArenaSuccView));
    EXPECT_TRUE(game.isOpen(UI::BattleHarmListView));

    BattleController::get().openJzBattleResultView(match(true, {2, 0, 0, 0, 0, 0, 1}).match);
    game.advance(1);
    EXPECT_EQ(game.find("img_arrow")->getAlpha(), 1) << "the way to the next dan";
    // Opened on top of the won match without closing it first, so the view must also take back
    // what the victory showed, such as the step on the right.
    BattleController::get().openJzBattleResultView(match(false, {2, 0, 0, 0, 0, 0, 1}).match);
    EXPECT_TRUE(game.isOpen(UI::BattleJzArenaStepupView));
    EXPECT_FALSE(game.isVisible("wt_rightStep"));
    // Taps a bare point of the screen instead of a named button, which is enough to close the
    // view.
    game.tapAt({360, 30});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::BattleJzArenaStepupView));
}

TEST(MatchResults, TheBeautyBattleKeepsItsResultUnderTheStatistics) {
    TestGame game;
    Game().UI.openUI(UI::BattleLshySuccView, match(true, {120, 0, 3, 9}));
    EXPECT_THAT(textsOf(game, "lab_result"), ElementsAre("W", "", ""));
    tapAndSettle(game, "btn_harm");
    EXPECT_TRUE(game.isOpen(UI::BattleLshySuccView));
}
