/*
 * Plays the contest's screens through pushed server messages and taps, then checks what the player
 * sees and which requests go out. Most tests first push the state of the contest, built by infoOf,
 * and open a screen on top of it; further messages then change the screen while it is open. The
 * line-up and match fixtures each hold a game of their own per test and wrap the longer messages
 * in helpers. Where a test has to decide itself when an answer arrives, it makes the test server
 * ignore the request first.
 */
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/BeautyBattleSteps.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/formation/FormationTestKit.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/ListBox.h"

namespace {

using namespace formationtest;
using testing::ElementsAre;
using enum ContestPhase;
using enum ContestStage;
using enum Formation_Type;

BeautyBattleController& contest() {
    return BeautyBattleController::get();
}

// By default there is something left of both: three fights, and five purchases at 50 each. Tests
// of the shortage pass zeros, as in infoOf(Areas, Fight, 0, 0).
SC_BEAUTY_BATTLE_INFO infoOf(ContestPhase phase, ContestStage stage, int fights = 3, int purchases = 5) {
    return {
        .phase = phase, .stage = stage, .first = 1, .remaindTimes = fights, .remaindBuy = purchases, .buyPrice = 50};
}

// The map.

TEST(BeautyBattleMap, TheWayBackToAnAreaWaitsForTheAreas) {
    TestGame game(kContests);
    game.push(infoOf(Areas, Fight));
    // Without this the test server could deliver the areas by itself, and the first expectation
    // would no longer show any waiting.
    game.server().ignore<CS_BEAUTY_BATTLE_AREA_INFO>();
    contest().openBeautyBattleView();
    // The area to go back to. The message pushed further down has to contain an area with this
    // same id.
    contest().getModel().getBeautyBattleData()->pveStageId = 7;
    fireGlobalEvent(Event::EventBeautyBattleBackInArea);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattlePveLSHYView));
    game.push(SC_BEAUTY_BATTLE_AREA_INFO{.playerTeam = 1, .areas = {{7, ContestAreaType::Ordinary, 0, 1}}});
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattlePveLSHYView));
}

TEST(BeautyBattleMap, TheEndTellsBothCampsWhetherTheyHaveWon) {
    TestGame game(kContests);
    game.push(infoOf(Final, Finished));
    contest().openBeautyBattleView();
    game.settle();
    // Picture 46 is for the camp with more areas and 49 for the one with fewer. Counts of 5 and 4
    // thus give 46 to camp 1 but 49 to camp 2.
    for (const auto& [camp, first, second, picture] :
         {std::tuple{1, 5, 4, 46}, {1, 4, 5, 49}, {2, 4, 5, 46}, {2, 5, 4, 49}}) {
        game.push(SC_BEAUTY_BATTLE_AREA_INFO{.playerTeam = camp, .counts = {first, second}});
        EXPECT_EQ(game.find("img_outcome")->getPicture(), fmt::format("lshy_beauty_battle_{}.png", picture));
    }
}

TEST(BeautyBattleMap, AStageClosesThePanelsOfTheLast) {
    TestGame game(kContests);
    openContest(game);
    tapAndSettle(game, "wt_area2.btn_area");
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleVoteLSHYView));
    // The stage changes while the vote panel is open, and the panel has to go without a tap.
    game.push(infoOf(Final, BeforeFinal));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleVoteLSHYView));
    EXPECT_FALSE(game.isVisible("wt_area2"));
    tapAndSettle(game, "btn_final");
    EXPECT_TRUE(game.shows("The final has not begun yet"));
}

TEST(BeautyBattleMap, ANewContestBringsItsAreas) {
    TestGame game(kContests);
    openContest(game, 5);
    EXPECT_FALSE(game.isVisible("wt_area2"));
    runCommand(game, "beauty_battle 1");
    game.settle();
    // Whether a greeting comes again depends on what openContest has already been through, so
    // btn_enter is tapped only if it is there.
    if (game.isOpen(UI::ActivityBeautyBattleGreetLSHYView)) tapAndSettle(game, "btn_enter");
    tapAndSettle(game, "wt_area2.btn_area");
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleVoteLSHYView));
}

TEST(BeautyBattleMap, ThePlainSkinSellsNothingAtTheEndAndClosesWithTheFeature) {
    TestGame game(kContests);
    game.push(infoOf(Final, Finished));
    // Opening by id goes past the controller and so gives the plain view.
    Game().UI.openUI(UI::ActivityBeautyBattleView);
    game.settle();
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("No fights now"));
    EXPECT_FALSE(game.isVisible("btn_strategy"));
    EXPECT_FALSE(game.isVisible("img_outcome"));
    // State 0 switches the feature off, which also has to close a view that is already open.
    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_BeautyBattle, 0}}});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleView));
}

// The panels of the stages.

TEST(BeautyBattleStage, TwoScoresShareAHundredPercent) {
    TestGame game(kContests);
    contest().openBeautyBattlePveView(5);
    game.settle();
    struct Case {
        Amount first, second;
        std::string left, right;
    };
    // One point of three is 33.3 percent and two are 66.7, shown as 33 and 67, so that both still
    // add up to 100. Without any points each side shows 0% and nothing is divided by zero.
    for (const auto& [first, second, left, right] : {Case{0, 0, "0%", "0%"},
                                                     {1, 2, "33%", "67%"},
                                                     {2, 1, "67%", "33%"},
                                                     {5, 5, "50%", "50%"},
                                                     {7, 93, "7%", "93%"}}) {
        game.push(SC_BEAUTY_BATTLE_AREA_PVE{.diff = 1, .teamSources = {first, second}});
        EXPECT_THAT(textsOf(game, "lab_percent"), ElementsAre(left, right));
    }
}

TEST(BeautyBattleStage, WithoutAFightOnlyTheCurrentSkinOffersOne) {
    TestGame game(kContests);
    // No fights are left, but five purchases still are.
    game.push(infoOf(Areas, Fight, 0));
    Game().UI.openUI(UI::ActivityBeautyBattlePveView, 5);
    game.settle();
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.shows("You have no fights left"));
    // Both skins have a btn_fight, so the first has to be gone before the second is tapped.
    Game().UI.closeUI(UI::ActivityBeautyBattlePveView);

    contest().openBeautyBattlePveView(5);
    game.settle();
    tapAndSettle(game, "btn_fight");
    confirm(game);
    EXPECT_EQ(game.sent<CS_BEAUTY_BATTLE_BUY_TIME>().size(), 1u);
    EXPECT_TRUE(game.isVisible("btn_battle")) << "the line-up opens at once";
    tapAndSettle(game, "btn_close");

    // Now the purchases are used up as well. The requests are not cleared in between, so a count
    // that stays at one means that this tap has sent nothing.
    game.push(infoOf(Areas, Fight, 0, 0));
    tapAndSettle(game, "btn_fight");
    EXPECT_EQ(game.sent<CS_BEAUTY_BATTLE_BUY_TIME>().size(), 1u);
}

// The line-ups.

class BeautyBattleLineUps : public testing::Test {
protected:
    // Pushes the stage, the hidden teams and one formation per given team before the editor opens.
    // Hidden teams are named by id: 37, 38 and 39 are the first, second and third. More than three
    // teams make kTypes.at throw; a team left out of the list gets no formation message at all.
    void open(const std::vector<Cells>& teams, const std::vector<int>& hidden = {}) {
        game.push(infoOf(Final, FinalFight));
        game.push(SC_BEAUTY_BATTLE_FORMATION_INFO{hidden});
        constexpr std::array kTypes{ActivityBeautyBattle_1, ActivityBeautyBattle_2, ActivityBeautyBattle_3};
        for (std::size_t team = 0; team < teams.size(); ++team)
            game.push(SC_FORMATION_UPDATE{{lineUp(kTypes.at(team), teams[team])}});
        FormationController::get().openBeautyBattleFormationView();
        game.settle();
    }
    // Both numbers count from zero, and index is the place in the team's row, not the cell of the
    // formation: index 2 of the second team below is saved as cell 5.
    Ref<Widget> slot(int team, int index) {
        return game.find<ListBox>("lv_overview")->getItem(team)->find("lv1")->getChildWidgets().at(index);
    }
    // Clears the earlier requests first, so the result holds the formations of this save alone,
    // one entry per message. A refused save gives an empty vector.
    std::vector<Cells> save() {
        game.clearSent();
        tapAndSettle(game, "btn_overviewSave");
        return mapped(game.sent<CS_FORMATION>(), [](const CS_FORMATION& sent) { return cellsOf(sent.list); });
    }

    TestGame game{kContests};
};

TEST_F(BeautyBattleLineUps, UpToTwoTeamsSitOutAndFreeTheirHeroes) {
    open({{{2, 101}}, {{2, 102}}, {{2, 103}}}, {38});
    EXPECT_THAT(textsOf(game, "lab_teamName"), ElementsAre("Team 1", "Team 2", "Team 3"));
    EXPECT_FALSE(game.isVisible("sc_tab4"));
    // Team 2 is hidden from the start and this hides team 3, so team 1 is the last one playing and
    // its own box springs back.
    tapAndSettle(game, "cb1", 2);
    tapAndSettle(game, "cb1", 0);
    EXPECT_TRUE(game.shows("One team has to play"));
    EXPECT_FALSE(game.find<Checkbox>("cb1")->isChecked());
    // Hero 103 stood in team 3 and became free when that was hidden. Hidden teams are saved empty,
    // so no hero is sent twice.
    pick(game, 103);
    EXPECT_THAT(save(), ElementsAre(Cells{{2, 101}, {4, 103}}, Cells(), Cells()));
    EXPECT_EQ(game.lastSent<CS_BEAUTY_BATTLE_SET_MATCH>(), R"({"hideIds":[38,39]})");
}

TEST_F(BeautyBattleLineUps, ATeamComesBackWithWhatTheOthersDoNotUse) {
    open({{{2, 101}}, {{2, 102}, {4, 103}}}, {38, 39});
    // Team 2 is hidden and cannot hold on to 103. When it comes back, it keeps only 102.
    pick(game, 103);
    tapAndSettle(game, "cb1", 1);
    EXPECT_THAT(save(), ElementsAre(Cells{{2, 101}, {4, 103}}, Cells{{2, 102}}, Cells()));
}

TEST_F(BeautyBattleLineUps, NothingIsSavedWhileATeamThatPlaysIsEmpty) {
    // The third team is empty but not hidden. That holds back the two complete teams too, and the
    // request for the hidden ones.
    open({{{2, 101}}, {{2, 102}}, {}});
    EXPECT_TRUE(save().empty());
    EXPECT_TRUE(game.shows("Every team that plays needs a hero"));
    EXPECT_TRUE(game.sent<CS_BEAUTY_BATTLE_SET_MATCH>().empty());
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleFormationView));
}

TEST_F(BeautyBattleLineUps, OnlyTheTwoHeroesOfADragCount) {
    // 116 and 117 are the same hero.
    open({{{2, 101}, {4, 116}}, {{2, 102}, {4, 117}}, {{2, 103}}});
    // This would exchange 116 for 102 and put 116 beside its double 117 in the second team.
    game.drag(slot(0, 1)->find("wt_heroInfo"), slot(1, 0));
    EXPECT_TRUE(game.shows("The same hero"));
    // Hero 101 goes to a free place. That 116 and 117 already stand in two different teams does
    // not stop this drag.
    game.drag(slot(0, 0)->find("wt_heroInfo"), slot(1, 2));
    EXPECT_THAT(save(), ElementsAre(Cells{{4, 116}}, Cells{{2, 102}, {4, 117}, {5, 101}}, Cells{{2, 103}}));
}

TEST_F(BeautyBattleLineUps, AHiddenTeamChangesPlacesToo) {
    open({{{2, 101}}, {{2, 102}}, {{2, 103}}}, {38});
    // Exchanges the first two teams together with their hidden state: 38 becomes 37, hero 101 now
    // plays in the second team, and 102 belongs to the hidden one, which is saved empty.
    tapAndSettle(game, "btn1");
    EXPECT_THAT(save(), ElementsAre(Cells(), Cells{{2, 101}}, Cells{{2, 103}}));
    EXPECT_EQ(game.lastSent<CS_BEAUTY_BATTLE_SET_MATCH>(), R"({"hideIds":[37]})");
}

// A match.

class BeautyBattleMatch : public testing::Test {
protected:
    // Neither request is answered, so matches reach the view only through push. It begins with the
    // player's own team and no opponent.
    BeautyBattleMatch() {
        game.server().ignore<CS_BEAUTY_BATTLE_PVP_INFO>();
        game.server().ignore<CS_BEAUTY_BATTLE_MATCH>();
        game.push(infoOf(Final, FinalFight));
        contest().openBeautyBattleMatchView();
        game.settle();
        push(0, false);
    }
    // startsIn is added to the server's clock. Zero is sent as a plain 0, meaning no time is set,
    // and a negative value is a start already past. The opponent's team, hero and order go
    // together or are all left out.
    void push(std::int64_t startsIn, bool hasOpponent) {
        const ContestTeamId own("1"), other("2");
        SC_BEAUTY_BATTLE_PVP_INFO match{.battleTime = startsIn == 0 ? 0 : serverTime() + startsIn,
                                        .myTeams = {{own, "AzureDragon", 900, 60}},
                                        .myHeroes = {{own, 30501, 5, 10}},
                                        .myOrders = {1}};
        if (hasOpponent) {
            match.targetTeams = {{other, "LadyPlum", 800, 60}};
            match.targetHeroes = {{other, 30502, 5, 10}};
            match.targetOrders = {1};
        }
        game.push(match);
    }
    bool showsOpponent() { return game.isVisible("wt_other.wt_team1.wt_heroes"); }

    TestGame game{kContests};
};

TEST_F(BeautyBattleMatch, AnOpponentIsRevealedUnlessThePlayerSkipsThatOrTheFightsBegin) {
    push(20, true);
    EXPECT_FALSE(showsOpponent());
    game.advance(4);
    EXPECT_TRUE(showsOpponent());
    // Takes the opponent away again, so that the next push has to show him anew.
    push(0, false);
    EXPECT_FALSE(showsOpponent());
    // The start has passed, so the heroes are there without any waiting.
    push(-1, true);
    EXPECT_TRUE(showsOpponent());
    push(0, false);
    tapAndSettle(game, "cb_skip");
    EXPECT_EQ(game.lastSent<CS_BEAUTY_BATTLE_IS_SKIP>(), R"({"isSkip":true})");
    // The start is as far off as in the first case, but with the box ticked no time has to pass.
    push(20, true);
    EXPECT_TRUE(showsOpponent());
}

TEST_F(BeautyBattleMatch, ASearchEndsWithItsAnswerAlsoWhenNobodyIsFound) {
    tapAndSettle(game, "btn_match");
    // The first search is still open, so this tap gets the hint and sends no second request.
    tapAndSettle(game, "btn_match");
    EXPECT_TRUE(game.shows("One moment, please"));
    EXPECT_EQ(game.sent<CS_BEAUTY_BATTLE_MATCH>().size(), 1u);
    // An answer without an opponent also ends the search, which lets the next tap send again.
    push(0, false);
    tapAndSettle(game, "btn_match");
    EXPECT_EQ(game.sent<CS_BEAUTY_BATTLE_MATCH>().size(), 2u);
}

}  // namespace
