/*
 * Brings each arena screen into a state worth showing, one scenario per screen and variant. What
 * the server is to have said is pushed before the screen opens, except where a later message has
 * to replace its first answer.
 */
#include "JZArenaTestKit.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace jzarenatest;

SCENARIO(JZArenaView) {
    controller().openJZArenaView();
}

SCENARIO(JZArenaView, .variant = "resting") {
    // The pause ends 290 seconds ahead, so it is still running when the screen opens.
    game.push(SC_JZ_ARENA_UPDATE_CD{serverTime() + 290});
    controller().openJZArenaView();
}

SCENARIO(JZArenaView, .variant = "honours") {
    controller().openJZArenaView();
    game.settle();
    game.tapText("Honours");
}

SCENARIO(JZArenaChallengeView) {
    controller().reqJZArenaChallengeInfo(ChallengeType::Player, arena().getVsList().at(0).player_id, 1);
}

SCENARIO(JZArenaChallengeView, .variant = "threeTeams") {
    // The number of teams follows from the dan, so dan 3 must be known before the opponent is
    // asked for.
    game.push(infoAt(3));
    controller().reqJZArenaChallengeInfo(ChallengeType::Player, arena().getVsList().at(0).player_id, 1);
}

SCENARIO(JZArenaUpgradeMatchView) {
    controller().reqJZArenaChallengeInfo(ChallengeType::Promotion);
}

SCENARIO(JZArenaRankView) {
    Game().UI.openUI(UI::JZArenaRankView);
}

SCENARIO(JZArenaRankView, .variant = "nobody") {
    // Rank 0 leaves the player without a place of his own. The empty ranking is pushed after
    // settling, so that it replaces the list already received, and names dan 2 because that is the
    // list on show.
    game.push(infoAt(2, 0));
    Game().UI.openUI(UI::JZArenaRankView);
    game.settle();
    game.push(SC_JZ_ARENA_RANK_INFO{2});
}

SCENARIO(JZArenaRankAwardView) {
    Game().UI.openUI(UI::JZArenaRankAwardView);
}

SCENARIO(JZArenaDanAwardView) {
    Game().UI.openUI(UI::JZArenaDanAwardView);
}

SCENARIO(JZArenaBoxAwardTipView) {
    Game().UI.openUI(UI::JZArenaBoxAwardTipView, {{{55, 300}, {10001, 40}, {3, 200}}, {200, 500}});
}

SCENARIO(JZArenaBuyItemView) {
    controller().openJZArenaView();
    game.settle();
    game.tap("btn_add");
}

SCENARIO(JZArenaRecordView) {
    Game().UI.openUI(UI::JZArenaRecordView);
}

SCENARIO(JZArenaRecordDetailView) {
    Game().UI.openUI(UI::JZArenaRecordView);
    game.settle();
    game.tap("btn_data");
}

SCENARIO(JZArenaOverView) {
    game.push(infoAt(3));
    Game().UI.openUI(UI::JZArenaOverView, {controller().getFormationList()});
}
