/*
 * Plays two long stretches of the contest from the player's side: one from a vote through the
 * fight for an area to the rank, awards and shop, the other from the line-ups of the final to the
 * record of the match. The steps of a journey share one game, and later numbers depend on earlier
 * taps, so a step cannot be moved or dropped alone. Server commands, skipped battles and advanced
 * time stand in for the waiting.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/BeautyBattleSteps.h"
#include "package/formation/FormationProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/video/VideoScreens.h"

namespace {

using testing::HasSubstr;

TEST(BeautyBattleJourney, AVoteAFightForAnAreaAndWhatTheyEarn) {
    TestGame game(kContests);
    game.advance(1);
    tapAndSettle(game, "btn_func10052");
    // The strategy opens at once, and the greeting over it.
    EXPECT_TRUE(game.shows("You belong to the camp of the Lily"));
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleStrategyLSHYView));
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "wt_area2.btn_area");
    tapAndSettle(game, "btn_vote");
    EXPECT_EQ(game.text("btn_vote"), "Voted");
    EXPECT_EQ(game.text("lab_votesLeft"), "Votes left: 2");
    EXPECT_THAT(game.text("rlab_log"), HasSubstr("AzureDragon"));
    tapAndSettle(game, "btn_vote");
    EXPECT_TRUE(game.shows("You have already voted for this area"));
    // The second vote for the same area is refused with a message and adds no request.
    EXPECT_EQ(game.sent<CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE>().size(), 1u);

    // Moves the contest on to its next stage while the voting view is open, which has to close it.
    runCommand(game, "beauty_battle next");
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleVoteLSHYView)) << "the stage has ended";
    tapAndSettle(game, "btn_add");
    confirm(game);
    // The fight bought here makes four; the one fought for the area brings it back to three.
    EXPECT_EQ(game.text("lab_tries"), "Fights left: 4");

    tapAndSettle(game, "wt_area2.btn_area");
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "pgv_hero.wt_heroInfo");
    tapAndSettle(game, "btn_battle");
    // The battle request carries the number of the area that was tapped on the map.
    EXPECT_EQ(game.sent<CS_BATTLE>().back().id, 2);
    // Ends the fight early, so only its result has to be waited for.
    BattleController::get().skipBattle(BATTLE_TYPE::YunyingBeautyBattle);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleLshySuccPveView); }));
    game.advance(2);
    tapAndSettle(game, "btn_back_arena");
    // The way back leads to the area that was fought for, not merely to the map.
    ASSERT_TRUE(game.isOpen(UI::ActivityBeautyBattlePveLSHYView));
    EXPECT_EQ(game.text("lab_title"), "Lake Pavilion");
    EXPECT_EQ(game.text("lab_tries"), "Fights left: 3");
    EXPECT_THAT(game.text("rlab_log"), HasSubstr("AzureDragon"));
    tapAndSettle(game, "btn_close");
    // This was the second visit to the map, so the strategy opened once more.
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_rank");
    EXPECT_EQ(game.text("wt_my_rank.lab_score"), "3550");
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_award");
    tapAndSettle(game, "btn_claim");
    game.advance(2);
    // The reward covers the awards view, whose own close button is needed next.
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_shop");
    EXPECT_EQ(game.text("lab_diamond"), "80");
    game.tapText("Coins");
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.text("lab_diamond"), "60");
}

TEST(BeautyBattleJourney, AMatchOfTheFinal) {
    TestGame game(kContests);
    openContest(game, 4);
    tapAndSettle(game, "btn_final");
    tapAndSettle(game, "btn_lineUps");
    fillLineUps(game);
    tapAndSettle(game, "sc_tab1");
    tapAndSettle(game, "cb1", 1);
    tapAndSettle(game, "btn_overviewSave");
    EXPECT_EQ(game.lastSent<CS_BEAUTY_BATTLE_SET_MATCH>(), R"({"hideIds":[38]})");
    // One formation for each of the three teams; the hidden one goes to the server in a separate
    // request.
    EXPECT_EQ(game.sent<CS_FORMATION>().size(), 3u);

    tapAndSettle(game, "btn_fight");
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattlePvpLSHYView));
    tapAndSettle(game, "btn_match");
    tapAndSettle(game, "btn_lineUps");
    // Right after the match is found the opponent's line-up is not ready, and the tap gets a
    // message instead. Five seconds later it can be seen.
    EXPECT_TRUE(game.shows("One moment, please"));
    game.advance(5);
    EXPECT_TRUE(game.isVisible("wt_other.wt_heroes"));
    // Kept now because the records at the end must name the same opponent.
    const std::string opponent = game.text("wt_other.wt_team1.lab_team");
    tapAndSettle(game, "btn_swap1");
    game.settle();
    // Swapping the first two teams sends the complete new order, so 900, 901, 902 becomes 901,
    // 900, 902.
    EXPECT_EQ(game.lastSent<CS_BEAUTY_BATTLE_MATCH_LIST>(), R"({"teamIds":["901","900","902"]})");
    EXPECT_FALSE(game.isVisible("wt_own.wt_team1.wt_heroes"));

    tapAndSettle(game, "btn_match");
    // The match is played to its end without being skipped, hence the limit of 300 seconds.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleLshySuccView); }, 300));
    game.advance(2);
    tapAndSettle(game, "btn_back_arena");
    ASSERT_TRUE(game.isOpen(UI::ActivityBeautyBattlePvpLSHYView));
    tapAndSettle(game, "btn_records");
    ASSERT_TRUE(game.isOpen(UI::LshyTeamRecordView));
    const std::vector<std::string> players = textsOf(game, "lab_playerName");
    // The newest record lists the player first and the opponent second. A missing name makes at()
    // throw instead of reading past the end.
    EXPECT_EQ(std::pair(players.at(0), players.at(1)), std::pair(std::string("AzureDragon"), opponent));
}

}  // namespace
