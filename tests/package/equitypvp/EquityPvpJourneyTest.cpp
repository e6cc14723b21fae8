/*
 * Plays the contest as a player would, from the city button through defence, matching and fight to
 * the result, awards and records. The fixture holds a game of the contest season and small helpers
 * that wait for a screen. Screens are waited for with a limit because matching and fighting take
 * game time. What was sent is checked along with what is shown, so a step that is refused or
 * doubled is noticed.
 */
#include "EquityPvpTestKit.h"
#include "base/Ranges.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/task/TaskProtocol.h"

namespace {

using namespace equitytest;

class EquityPvpJourney : public testing::Test {
protected:
    void enterContest() {
        tapAndSettle(game, "btn_func10051");
        // A failure here leaves only this helper, and the calling test goes on with its next line.
        ASSERT_TRUE(game.isOpen(UI::EquityPvpView));
    }
    void challenge() { tapAndSettle(game, "btn_challenge"); }
    bool opens(UIName screen, double limit = 10) {
        return game.advanceUntil([&] { return game.isOpen(screen); }, limit);
    }
    /// Leaves each fight as soon as its scene lets the player.
    bool watchBattle() {
        // The condition also acts: whenever it is checked, it taps the skip button if that is
        // visible and can be reached. One call thus gets through several fights until the result
        // opens.
        return game.advanceUntil(
            [&] {
                if (game.isVisible("btn_skip") && TestGame::reach(game.find("btn_skip"))) game.tap("btn_skip");
                return game.isOpen(UI::EquityPvpBattleResult);
            },
            200);
    }

    TestGame game{kSeason};
};

TEST_F(EquityPvpJourney, FromTheCityToTheNextDan) {
    enterContest();
    challenge();
    EXPECT_TRUE(game.shows("Set up your defence first. Every team needs a hero. Teams: 2"));
    // A refused challenge must not reach the server.
    EXPECT_TRUE(game.sent<CS_ALL_PEOPLE_COMPETITION_MATCH>().empty());
    setDefence(game, 2);
    ASSERT_FALSE(game.isOpen(UI::EquityPvpFormatView));

    challenge();
    ASSERT_TRUE(opens(UI::EquityPvpEnemyView));
    game.settle();
    const std::string enemy = game.text("wt_enemy.lab_name");
    tapAndSettle(game, "btn_match");
    ASSERT_TRUE(opens(UI::EquityPvpEnemyView));
    game.settle();
    EXPECT_NE(game.text("wt_enemy.lab_name"), enemy);

    // The text of the own side is kept to show that it survives the lost link and the 8 seconds
    // after it.
    const std::string own = game.text("wt_own");
    game.server().cutLinks();
    game.advance(8);
    EXPECT_EQ(game.text("wt_own"), own) << "after a lost link";

    // Both values are read before the tap, since the swap can only be proved against the old
    // order.
    const std::string first = game.text("wt_own.wt_team1.lab_fight"), second = game.text("wt_own.wt_team2.lab_fight");
    tapAndSettle(game, "wt_change1");
    EXPECT_EQ(game.text("wt_own.wt_team1.lab_fight"), second);
    EXPECT_EQ(game.text("wt_own.wt_team2.lab_fight"), first);
    game.tap("btn_fight");
    ASSERT_TRUE(watchBattle());
    // Two teams were set up, and a video is requested for each of their two fights.
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 2u);
    game.settle();
    EXPECT_TRUE(game.shows("Silver I"));

    tapAndSettle(game, "btn_back");
    EXPECT_TRUE(game.isOpen(UI::EquityPvpView));
    EXPECT_EQ(contest().getCurDan(), 5);
    EXPECT_FALSE(game.isVisible("btn_challenge")) << "the figure is on its way";
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_challenge"); }, 12));
}

TEST_F(EquityPvpJourney, TheAttackStartsByItself) {
    enterContest();
    setDefence(game, 2);
    challenge();
    ASSERT_TRUE(opens(UI::EquityPvpEnemyView));
    // Stops 10 short of the full time, when nothing may have been sent. No tap on the fight button
    // follows, so the battle seen next was started by the countdown, and just once.
    game.advance(MatchTime - 10);
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
    ASSERT_TRUE(watchBattle());
    EXPECT_FALSE(game.isOpen(UI::EquityPvpEnemyView));
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
}

TEST_F(EquityPvpJourney, ABoughtChallengeBeginsAtOnce) {
    enterContest();
    setDefence(game, 2);
    reach(game, 4, 1580, 0, 1);
    // Drops the requests made while setting up, so the counts below belong to this challenge.
    game.clearSent();
    challenge();
    confirm(game);
    EXPECT_EQ(game.sent<CS_PEOPLE_COMPETITION_BUY_COUNT>().size(), 1u);
    // Confirming the purchase also starts the match; the player does not tap the challenge again.
    EXPECT_EQ(game.sent<CS_ALL_PEOPLE_COMPETITION_MATCH>().size(), 1u);
    EXPECT_TRUE(opens(UI::EquityPvpEnemyView));
}

TEST_F(EquityPvpJourney, AwardsTasksAndRecords) {
    enterContest();
    tapAndSettle(game, "wt_awardBox");
    EXPECT_EQ(game.lastSent<CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD>(), R"({"dan":4})");
    EXPECT_FALSE(contest().isShowAwardRedDoc());
    if (game.isVisible("btn_ok")) tapAndSettle(game, "btn_ok");
    game.tapAt({360, 20});
    game.settle();

    ASSERT_TRUE(hasRedDot(game.find("btn_award")));
    tapAndSettle(game, "btn_award");
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_TASK_COMMIT>(), R"({"taskId":1102})");
    // The award views cover the contest page, so they are closed before its button is checked for
    // the dot that has to be gone.
    Game().UI.closeAllDialogOpenUI2();
    game.settle();
    EXPECT_FALSE(hasRedDot(game.find("btn_award")));

    EXPECT_TRUE(hasRedDot(game.find("btn_battleRecord")));
    tapAndSettle(game, "btn_battleRecord");
    // Opening the records is enough to mark them as seen.
    EXPECT_FALSE(contest().isNewRecord());
    EXPECT_EQ(game.findAll("btn_detail").size(), 2u);
    tapAndSettle(game, "btn_detail");
    EXPECT_EQ(game.findAll("btn_review").size(), 2u);
    tapAndSettle(game, "btn_data");
    ASSERT_TRUE(game.isOpen(UI::BattleHarmView));
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_review");
    EXPECT_TRUE(opens(UI::BattleScene));
}

}  // namespace
