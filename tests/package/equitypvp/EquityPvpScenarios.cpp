/*
 * Brings the views of the contest into chosen states, one scenario for each state, and asserts
 * nothing. Some states come from a request and its answer, some from a server push, and others
 * from handing a view its data. Where a view depends on rank and score, these are set before the
 * view or the match is asked for. The length of the last wait often decides which moment is seen.
 */
#include "EquityPvpTestKit.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/formation/FormationProtocol.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "platform/qx/List.h"
#include "support/Scenario.h"

using namespace equitytest;

namespace {

// Loads the contest info, then asks for a new opponent. The wait of 3 gets past the search; the
// match scenario below waits only 1 and so stays in it.
void openEnemy(TestGame& game) {
    controller().reqEquityCompetitionInfo();
    game.settle();
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(3);
}

// Builds a finished fight without playing it. The win side is 1 for a victory and 2 for a defeat,
// and the data list has to keep its order: score before, score after, rank.
Ref<VideoVsRecord> resultOf(int winSide, Amount before, Amount after, Amount rank) {
    const auto record = make<VideoVsRecord>();
    record->win_side = winSide;
    record->data_list = {before, after, rank};
    record->awardList = {{3, 30}, {1, 40000}};
    return record;
}

}  // namespace

SCENARIO(EquityPvpView, .season = Season::Contests) {
    openContest(game);
}

SCENARIO(EquityPvpView, .variant = "top", .season = Season::Contests) {
    openContest(game);
    reach(game, 9, 2700);
}

SCENARIO(EquityPvpView, .variant = "bottom", .season = Season::Contests) {
    openContest(game);
    reach(game, 1, 400);
}

SCENARIO(EquityPvpView, .variant = "away", .season = Season::Contests) {
    openContest(game);
    game.find<List>("pgv_info")->scrollTo({});
}

SCENARIO(EquityPvpView, .variant = "climbing", .season = Season::Contests) {
    openContest(game);
    reach(game, 5, 1605);
    // The event tells the open page that the result has changed and sets the figure moving. The
    // wait of 6 then stops while it is still on its way.
    fireGlobalEvent(Event::UpdateEquityResult);
    game.advance(6);
}

SCENARIO(EquityPvpMatchView, .season = Season::Contests) {
    reach(game, 4, 1580);
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(1);
}

SCENARIO(EquityPvpScoreChangeView, .season = Season::Contests) {
    // The new score comes first and the old one second: 1565 after 1580 is a loss of 15, and 1595
    // in the next scenario a gain of 15.
    game.push(SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE{1565, 1580});
}

SCENARIO(EquityPvpScoreChangeView, .variant = "gain", .season = Season::Contests) {
    game.push(SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE{1595, 1580});
}

SCENARIO(EquityPvpEnemyView, .season = Season::Contests) {
    openEnemy(game);
}

SCENARIO(EquityPvpEnemyView, .variant = "threeTeams", .season = Season::Contests) {
    // The third attack team has to be in place before the match is requested, since the enemy view
    // shows all three.
    game.push(SC_FORMATION_UPDATE{{teamOf(Formation_Type::EquityPvpAtk3, {10502, 10503, 10504})}});
    reach(game, 9, 2700);
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(3);
}

SCENARIO(EquityPvpHeroLibView, .season = Season::Contests) {
    Game().UI.openUI(UI::EquityPvpHeroLibView);
}

SCENARIO(EquityHeroInfo, .season = Season::Contests) {
    reach(game, 9, 2700);
    Game().UI.openUI(UI::EquityHeroInfo, {contest().createHero(30501)});
}

SCENARIO(EquityPvpBattleResult, .season = Season::Contests) {
    openContest(game);
    // From 1580 to 1605 is a gain of 25, shown with rank 639. The defeat below goes down by 15 and
    // passes 0 as its rank.
    controller().openEquityPvpBattleResult(resultOf(1, 1580, 1605, 639));
}

SCENARIO(EquityPvpBattleResult, .variant = "defeat", .season = Season::Contests) {
    controller().openEquityPvpBattleResult(resultOf(2, 1580, 1565, 0));
}

SCENARIO(EquityPvpRecrod, .season = Season::Contests) {
    controller().reqEquityCompetitionLog();
}

SCENARIO(EquityPvpRecordDetailView, .season = Season::Contests) {
    controller().reqEquityCompetitionLog();
    // The records arrive with the answer, so there is no detail button to tap before this.
    game.settle();
    game.tap("btn_detail");
}

SCENARIO(EquityPvpAwardView, .season = Season::Contests) {
    reach(game, 4, 1580);
    Game().UI.openUI(UI::EquityPvpAwardView);
}

SCENARIO(EquityPvpAwardView, .variant = "season", .season = Season::Contests) {
    Game().UI.openUI(UI::EquityPvpAwardView);
    game.settle();
    game.tapText("Season");
}

SCENARIO(EquityPvpStepRank, .season = Season::Contests) {
    controller().reqEquityCompetitionDanInfo(4);
}

SCENARIO(EquityPvpTaskView, .season = Season::Contests) {
    Game().UI.openUI(UI::EquityPvpTaskView);
}

SCENARIO(EquityPvpFormatView, .season = Season::Contests) {
    controller().reqEquityCompetitionInfo();
    game.settle();
    // The attack formation is opened after the contest info has arrived; the defence scenario
    // below does without that request.
    FormationController::get().openEquityPVPFormation(FormatType::Atk);
}

SCENARIO(EquityPvpFormatView, .variant = "oneTeam", .season = Season::Contests) {
    FormationController::get().openEquityPVPFormation(FormatType::Def);
}
