/*
 * Fits the war's betting records to the champion dialogs, which do the drawing. The log view
 * requests the bets when opened and fills its list when the log event arrives; the bet view passes
 * its arguments on with the player's coins added.
 */
#include "package/doraduze/view/DorAduzeGuessDialogs.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"

namespace {

constexpr TextId kRound{52121};

ChampionPlayer opponentOf(const DorAduzePlayerInfoVo& player) {
    return {player.player_id, player.player_name, player.head_id};
}

// The names are matched field by field; the coins staked, guess_coin here, become champion_coin.
// The round is passed as ready text.
void fillBet(Widget& row, const DorAduzeGuessLogVo& bet) {
    showBet(row,
            {.battle_id = bet.battle_id,
             .win_player_id = bet.win_player_id,
             .guess_player_id = bet.guess_player_id,
             .champion_coin = bet.guess_coin,
             .vs_player_1 = opponentOf(bet.vs_player_1),
             .vs_player_2 = opponentOf(bet.vs_player_2)},
            lang(kRound, bet.round));
}

}  // namespace

void DorAduzeGuessLogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_GuessLog, &DorAduzeGuessLogView::showBets);
}

void DorAduzeGuessLogView::active() {
    DorAduzeController::get().reqGuessLog();
}

void DorAduzeGuessLogView::showBets(const SC_GET_MY_HZ_GUESS_LOG& log) {
    setItemsOrNotice(*find<List>("pgv1"), log.log_list, &fillBet);
}

void DorAduzeGuessBetView::active(const DorAduzeGuessBetArgs& args) {
    // Serves as both the total and the upper limit, so the whole holding can be staked.
    const Amount held = DorAduzeController::get().getModel().getGuessCoin();
    ChampionGuessBetView::active({.odds = args.odds,
                                  .playerName = args.playerName,
                                  .totleNum = held,
                                  .maxSelectNum = held,
                                  .callBack = args.callBack,
                                  .notesLimit = false});
}
