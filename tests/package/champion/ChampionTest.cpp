#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/formation/FormationProtocol.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopScreens.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace ChampionDefine;
using Stage = Champion_Battle_Stage;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

ChampionModel& cup() {
    return ChampionController::get().getModel();
}

/// After these commands of the game master.
void openHall(TestGame& game, HallTab tab, const std::vector<std::string>& commands = {}) {
    for (const std::string& command : commands) runCommand(game, "champion " + command);
    game.advance(3);
    Game().UI.openUI(UI::ChampionMatchView, {tab});
    game.settle();
}

}  // namespace

SCENARIO(ChampionMatchView, .season = Season::Contests) {
    openHall(game, HallTab::MyMatch);
}
SCENARIO(ChampionMyMatchView, .season = Season::Contests) {
    openHall(game, HallTab::MyMatch, {"8", "next", "next"});
}
SCENARIO(ChampionMyMatchView, .variant = "out", .season = Season::Contests) {
    openHall(game, HallTab::MyMatch, {"9"});
}
SCENARIO(ChampionMyMatchView, .variant = "soon", .season = Season::Contests) {
    openHall(game, HallTab::MyMatch, {"prepare"});
}
SCENARIO(ChampionGuessView, .season = Season::Contests) {
    openHall(game, HallTab::Guess, {"next"});
}
SCENARIO(ChampionGuessBetView, .season = Season::Contests) {
    ChampionController::get().openChampionGuessBetView(
        {.odds = 1.85, .playerName = "CedarWolf", .totleNum = 460, .maxSelectNum = 200});
}
SCENARIO(ChampionGuessLogView, .season = Season::Contests) {
    ChampionController::get().openChampionGuessLogView();
}

TEST(Champion, AStageUpdateWithoutARoundKeepsTheRound) {
    TestGame game;
    Heard<ChampionInfoChange> updates(Event::Champion_Update_Info);
    game.push(SC_UPDATE_CHAMPION_STAGE{Stage::READY, 3, 5000});
    game.push(SC_UPDATE_CHAMPION_STAGE{Stage::GUESS, 0, 0});
    EXPECT_FALSE(updates.last().isInviteSign);
    EXPECT_EQ(cup().getStage(), Stage::GUESS);
    EXPECT_EQ(cup().getRound(), 3);
    EXPECT_EQ(cup().getStageTimestamp(), 5000);
}

TEST(Champion, TitlesFollowStateStageAndRound) {
    TestGame game;
    const Timestamp now = serverTime();
    const auto titlesAt = [&](Champion_State state, Stage stage, int round) {
        game.push(SC_UPDATE_CHAMPION_STATE{state, now + 90000, now, now + 86400});
        game.push(SC_UPDATE_CHAMPION_STAGE{stage, round, now + 61});
        return std::vector{cup().getMatchTitle(), cup().getStageTitle(), cup().getStateTitle(), cup().getUITimeStr()};
    };
    EXPECT_THAT(titlesAt(Champion_State::Prepare, Stage::Close, 0),
                ElementsAre(HasSubstr("Championship until"), "It begins in 25:00:00", "Soon: Qualifiers", "In 1d"));
    EXPECT_THAT(titlesAt(Champion_State::Doing, Stage::READY, 6),
                ElementsAre("Qualifiers, round 6", "Preparation:00:01:01", "Qualifiers", "1d"));
    EXPECT_THAT(titlesAt(Champion_State::Doing, Stage::BATTLE, 7),
                ElementsAre("Top 32", "Battle:00:01:01", "Top 32", "1d"));
    EXPECT_THAT(titlesAt(Champion_State::Close, Stage::Close, 11),
                ElementsAre("The championship is over", "", "Over", ""));
    EXPECT_EQ(cup().getRoundName(12), "");
}

TEST(Champion, TheStakeStaysWithinWhatCanBeBet) {
    TestGame game;
    Amount chosen = -1;
    const auto open = [&](Amount held, Amount limit, double odds) {
        ChampionController::get().openChampionGuessBetView(
            {odds, "CedarWolf", held, limit, detached([&chosen](Amount stake) { chosen = stake; })});
        game.settle();
    };
    open(100, 50, 1.15);
    game.tap("btn_add");
    game.tap("btn_add");
    EXPECT_EQ(game.text("lab_get"), "35") << "34.5 is rounded up";
    EXPECT_FALSE(game.isVisible("lab6"));
    for (int taps = 0; taps < 2; ++taps) game.tap("btn_add");
    EXPECT_EQ(game.text("lab_count"), "50");
    EXPECT_TRUE(game.isVisible("lab6"));
    for (int taps = 0; taps < 4; ++taps) game.tap("btn_minus");
    EXPECT_EQ(game.text("lab_count"), "10");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(chosen, 10);
    EXPECT_FALSE(game.isOpen(UI::ChampionGuessBetView));

    for (const Amount held : {5, 0}) {
        open(held, 50, 1.5);
        game.tap("btn_max");
        EXPECT_TRUE(game.isVisible("lab6"));
        tapAndSettle(game, "btn_ok");
        EXPECT_EQ(chosen, held);
    }
}
