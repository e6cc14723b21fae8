/*
 * Plays the championship in a TestGame and checks what the model, the screens and the sent
 * messages then hold. Each SCENARIO brings a screen into one state, with the variants telling
 * states of the same screen apart; each TEST pushes server messages or runs "champion" commands
 * and compares. Where openHall is used, its commands run before the hall opens, so the wanted
 * stage is already reached when the view appears. One "next" moves the contest a stage on, and
 * messages, requests and replays follow from that step. cup() reads the model held by the
 * controller's single instance, so it shows what the pushed messages have done.
 */
#include "ChampionTestKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopScreens.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Scenario.h"

using namespace ChampionDefine;
using Stage = Champion_Battle_Stage;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

ChampionModel& cup() {
    return ChampionController::get().getModel();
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
SCENARIO(ChampionTop32View, .season = Season::Contests) {
    openHall(game, HallTab::Top32, {"8", "next"});
}
SCENARIO(ChampionTop32View, .variant = "early", .season = Season::Contests) {
    openHall(game, HallTab::Top32);
}
SCENARIO(ChampionTop32View, .variant = "finals", .season = Season::Contests) {
    openHall(game, HallTab::Top32, {"end"});
    // Both views are closed first, so that the tap on sc2 reaches the bracket beneath them.
    Game().UI.closeUI(UI::ChampionResultView);
    Game().UI.closeUI(UI::ChampionTop3View);
    game.tap("sc2");
}
SCENARIO(ChampionTop32View, .variant = "match", .season = Season::Contests) {
    openHall(game, HallTab::Top32, {"9"});
    game.tap("btn_watch2");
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
    // This update has neither a round nor a time. The model must take the new stage but keep round
    // 3 and the time 5000 from the message before.
    game.push(SC_UPDATE_CHAMPION_STAGE{Stage::GUESS, 0, 0});
    EXPECT_FALSE(updates.last().isInviteSign);
    EXPECT_EQ(cup().getStage(), Stage::GUESS);
    EXPECT_EQ(cup().getRound(), 3);
    EXPECT_EQ(cup().getStageTimestamp(), 5000);
}

TEST(Champion, TitlesFollowStateStageAndRound) {
    TestGame game;
    const Timestamp now = serverTime();
    // Pushes the state before the stage and returns the titles in the order match, stage, state,
    // remaining time. All times hang on one `now`: 90000 seconds give the countdown 25:00:00, and
    // 61 seconds give 00:01:01.
    const auto titlesAt = [&](Champion_State state, Stage stage, int round) {
        game.push(SC_UPDATE_CHAMPION_STATE{state, now + 90000, now, now + 86400});
        game.push(SC_UPDATE_CHAMPION_STAGE{stage, round, now + 61});
        return std::vector{cup().getMatchTitle(), cup().getStageTitle(), cup().getStateTitle(), cup().getUITimeStr()};
    };
    EXPECT_THAT(titlesAt(Champion_State::Prepare, Stage::Close, 0),
                ElementsAre(HasSubstr("Championship until"), "It begins in 25:00:00", "Soon: Qualifiers", "In 1d"));
    // Rounds 6 and 7 lie on the two sides of a border: round 6 still belongs to the qualifiers and
    // is named with its number, while round 7 is the Top 32.
    EXPECT_THAT(titlesAt(Champion_State::Doing, Stage::READY, 6),
                ElementsAre("Qualifiers, round 6", "Preparation: 00:01:01", "Qualifiers", "1d"));
    EXPECT_THAT(titlesAt(Champion_State::Doing, Stage::BATTLE, 7),
                ElementsAre("Top 32", "Battle: 00:01:01", "Top 32", "1d"));
    EXPECT_THAT(titlesAt(Champion_State::Close, Stage::Close, 11),
                ElementsAre("The championship is over", "", "Over", ""));
    // A round beyond those that have a name gives an empty text rather than an error.
    EXPECT_EQ(cup().getRoundName(12), "");
}

TEST(Champion, TheStakeStaysWithinWhatCanBeBet) {
    TestGame game;
    // No stake is negative, so a callback that did not run cannot pass for a chosen stake.
    Amount chosen = -1;
    // `held` is what the player owns and `limit` the most that one bet may take; the smaller of
    // the two bounds the stake.
    const auto open = [&](Amount held, Amount limit, double odds) {
        ChampionController::get().openChampionGuessBetView(
            {odds, "CedarWolf", held, limit, detached([&chosen](Amount stake) { chosen = stake; })});
        game.settle();
    };
    open(100, 50, 1.15);
    // Two taps bring the stake to 30, since 30 * 1.15 = 34.5 is shown as 35. Two more reach the
    // limit of 50, where lab6 appears, and four taps back leave 10.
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

    // Here the player owns less than the limit of 50, so btn_max must stop at 5, or at 0 for an
    // empty purse. Confirming hands exactly that amount to the callback, even when it is zero.
    for (const Amount held : {5, 0}) {
        open(held, 50, 1.5);
        game.tap("btn_max");
        EXPECT_TRUE(game.isVisible("lab6"));
        tapAndSettle(game, "btn_ok");
        EXPECT_EQ(chosen, held);
    }
}

TEST(Champion, ANewLineUpStandsOnTheOwnMatchUntilBetsOpen) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::MyMatch);
    // Counts the places on the left side that hold a hero. A vacant place keeps its cell, so the
    // cell alone proves nothing; one of its children has to be visible.
    const auto ownHeroes = [&game] {
        return std::ranges::count_if(game.find("wt_left.wt_pos")->findNumbered("wt_hero"), [](const auto& cell) {
            return std::ranges::any_of(cell->getChildren(), &Node::isVisible);
        });
    };
    ASSERT_EQ(ownHeroes(), 5);
    tapAndSettle(game, "btn_formation");
    // Tapping a hero who stands in the line-up takes him out, which is why five become four once
    // the line-up is saved.
    game.tap(game.find("sc5")->find("wt_heroInfo"));
    game.settle();
    tapAndSettle(game, "btn_save");
    game.settle();
    EXPECT_EQ(ownHeroes(), 4);
}

TEST(Champion, TheReplayOfTheOwnMatchBeginsOnlyWhileThePlayerTakesPart) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::MyMatch, {"8", "next"});
    runCommand(game, "champion next");
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 1u);
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    BattleController::get().closeBattleScene();
    // The first request is forgotten here, so that the empty list below proves that no second one
    // went out.
    game.clearSent();
    // Three steps make one whole round: they lead from the battle of round 8 to the battle of
    // round 9. The player is out by then, so the same stage that began a replay before must not do
    // so now.
    for (int stage = 0; stage < 3; ++stage) runCommand(game, "champion next");
    EXPECT_EQ(cup().getRound(), 9);
    EXPECT_EQ(cup().getStage(), Stage::BATTLE);
    EXPECT_TRUE(game.sent<CS_BATTLE_VIDEO>().empty());
    EXPECT_EQ(game.text("lab_finishRound"), "You did not reach the Top 8");
}

TEST(Champion, ABetIsPlacedOnceAndPaysOnceItsMatchIsOver) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::Guess);
    // The hall opens before the betting stage, so the tap is refused; the same button works after
    // one "next".
    game.tap("btn_left");
    EXPECT_TRUE(game.shows("Bets are closed now."));
    runCommand(game, "champion next");
    tapAndSettle(game, "btn_left");
    game.tap("btn_max");
    tapAndSettle(game, "btn_ok");
    const CS_CHAMPION_PLAYER_GUESS bet = game.sent<CS_CHAMPION_PLAYER_GUESS>().at(0);
    EXPECT_EQ(bet.amount, 200);
    EXPECT_EQ(game.text("lab_value"), "260");
    EXPECT_TRUE(game.shows("Your Bet"));
    // The bet on the left side counts for the whole match, so the other side is refused too and
    // the bet view does not open.
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.shows("You have already bet on this match."));
    EXPECT_FALSE(game.isOpen(UI::ChampionGuessBetView));

    // The battle stage begins while the shop is open. The replay must not break in on another
    // screen, so no request is sent.
    ShopController::get().openShopView();
    runCommand(game, "champion next");
    EXPECT_TRUE(game.sent<CS_BATTLE_VIDEO>().empty()) << "the shop is open";
    Game().UI.closeUI(UI::DialogTabShopView);
    // This step ends the match, and only then is the bet paid.
    runCommand(game, "champion next");
    EXPECT_TRUE(game.shows("Your bet has paid off: Qualifiers, round 4"));
    // The announcement has to be tapped away before btn_myGuess can be reached.
    game.tapAt({20, 20});
    game.settle();
    tapAndSettle(game, "btn_myGuess");
    EXPECT_TRUE(game.shows("Well guessed: 200 coins"));
}

TEST(Champion, TheReplayOfTheGuessedMatchBeginsWithTheBattle) {
    for (const HallTab tab : {HallTab::Guess, HallTab::Top32}) {
        // A new game for each tab starts with no sent messages, so the count of one holds for
        // both.
        TestGame game({.season = Season::Contests});
        openHall(game, tab, {"7", "next"});
        runCommand(game, "champion next");
        ASSERT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 1u);
        // The first six characters of the battle id are the number of the match, and
        // getRoundOfMatch must lead from it back to round 7, which the command "7" had set.
        EXPECT_EQ(getRoundOfMatch(*parseInt(game.sent<CS_BATTLE_VIDEO>()[0].battleId.value.substr(0, 6))), 7);
        EXPECT_TRUE(game.isOpen(UI::BattleScene));
    }
}

TEST(Champion, AStakeGoesOnTheMatchWhoseOddsWereShown) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::Guess, {"next"});
    game.tap("btn_right");
    ChampionVsInfoVo other{.battle_number = 900'001, .battle_id = BattleId("0")};
    // While the bet view is open, the server replaces the match on the page behind it. The stake
    // must still go to 400'002, the match whose odds the player saw, and not to 900'001.
    game.push(SC_GET_MY_GUESS_VS_INFO{RequestType::Load, {other}});
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.sent<CS_CHAMPION_PLAYER_GUESS>().at(0).battle_number, 400'002);
}

TEST(Champion, AHeroOnTheGuessingPageShowsHisCard) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::Guess);
    game.tap("wt_right.wt_hero11");
    game.settle();
    EXPECT_EQ(game.sent<CS_GET_GUESS_PLAYER_HERO_INFO>().size(), 1u);
    EXPECT_TRUE(game.isOpen(UI::HeroInfoView));
}

TEST(Champion, TheBracketLeadsToMatchesAndToTheBets) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::Top32, {"8", "next"});
    for (int group = 1; group <= 4; ++group) {
        EXPECT_EQ(game.text("lab_txt"), fmt::format("Group {}", group));
        // Thirty-two players in four groups make eight players a group, hence four matches. Only
        // this first knockout round is decided in round 8, so each group shows four winners.
        EXPECT_EQ(game.findAll("img_win").size(), 4u);
        if (group < 4) game.tap("btn_right");
        game.advance(1);
    }
    // Group 4 is the last, so the button that leads further is grey.
    EXPECT_TRUE(game.find("btn_right")->isGray());
    // The name is read while the bracket still shows, because btn_watch1 leads to the page of that
    // match, where the winner may stand on either side.
    const std::string winner = game.text("wt_5_1");
    tapAndSettle(game, "btn_watch1");
    EXPECT_TRUE(game.text("wt_left.lab_name") == winner || game.text("wt_right.lab_name") == winner);
    EXPECT_FALSE(game.isVisible("wt_topInfo"));
    game.tap("btn_back");
    EXPECT_EQ(game.text("lab_txt"), "Group 4");

    // The button is not on every group's page, so the test pages back from group 4 until it
    // appears.
    while (!game.isVisible("btn_guess")) {
        game.tap("btn_left");
        game.advance(1);
    }
    tapAndSettle(game, "btn_guess");
    EXPECT_TRUE(game.isOpen(UI::ChampionGuessView));
    EXPECT_FALSE(game.isOpen(UI::ChampionTop32View));
}

TEST(Champion, AClosedReplayStaysClosedAfterALostLink) {
    for (const HallTab tab : {HallTab::MyMatch, HallTab::Guess, HallTab::Top32}) {
        TestGame game;
        openHall(game, tab, {"8"});
        // The stage is stepped on until the battle begins, with a wait after each step so that the
        // replay has time to open.
        while (cup().getStage() != Stage::BATTLE) {
            runCommand(game, "champion next");
            game.settle();
        }
        EXPECT_TRUE(game.isOpen(UI::BattleScene)) << static_cast<int>(tab);
        BattleController::get().closeBattleScene();
        // The link is lost while the stage is still BATTLE. The wait gives it time to return, and
        // hearing of the same stage again must not reopen a replay that the player has closed.
        game.server().cutLinks();
        game.advance(15);
        EXPECT_TRUE(game.isOpen(UI::ChampionMatchView));
        EXPECT_FALSE(game.isOpen(UI::BattleScene)) << static_cast<int>(tab);
    }
}

TEST(Champion, MatchesTakeTheirPlacesFromTheLastToTheFirst) {
    TestGame game;
    openHall(game, HallTab::Top32);
    EXPECT_FALSE(game.isVisible("wt_topInfo")) << "there is no knockout yet";
    // Builds a match between A, with id 1, and B, with id 2. The winner is one of these ids, or
    // "0" while the match is undecided.
    const auto pairing = [](int number, const char* winner) {
        return ChampionPairing{number, PlayerId(winner), {{PlayerId("1"), "A" + toText(number)}, {PlayerId("2"), "B"}}};
    };
    // The matches come as 3, 2, 1 and must fill the places from the end, so that match 1 stands in
    // wt_1_1. Match 3 is undecided and therefore has no watch button, and the fourth place stays
    // empty.
    const std::vector<ChampionGroup> group{{{pairing(3, "0"), pairing(2, "2"), pairing(1, "1")}}};
    game.push(SC_GET_TOP_32_GROUP_INFO{RequestType::Load, 0, group, {}, {}, {}});
    game.push(SC_GET_TOP_4_GROUP_INFO{RequestType::Load, 0, group});
    EXPECT_EQ(game.text("wt_1_1"), "A1");
    EXPECT_EQ(game.text("wt_3_1"), "A3");
    EXPECT_EQ(game.text("wt_4_1"), "");
    EXPECT_FALSE(game.isVisible("btn_watch3"));
    EXPECT_EQ(game.findAll("select").size(), 2u) << "only decided matches";
    // The second page was given the same matches, so two of them can be watched here as well.
    game.tap("sc2");
    EXPECT_EQ(game.findAll("select").size(), 2u);
    EXPECT_TRUE(game.isVisible("wt_champion.wt_head")) << "the final has its place, though nobody has won";
    EXPECT_TRUE(game.find("wt_champion.wt_head")->getChildren().empty());
}
