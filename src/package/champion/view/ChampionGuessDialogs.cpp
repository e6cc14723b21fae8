/*
 * Lets the player choose a stake for a bet and lists the bets he has made. The stake dialog lives
 * on the arguments it was opened with: they set the limits of the picker, each change of the
 * amount recalculates the gain, and the confirmed amount goes to the caller's callback. The log
 * sends its request to the controller of its tournament and fills its rows when the event brings
 * the bets. The stored InfoType links the two steps, as it also decides which tournament names the
 * rounds.
 */
#include "package/champion/view/ChampionGuessDialogs.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/common/EmptyNotice.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

using namespace ChampionDefine;

namespace {

constexpr Amount kStakeStep = 10;
constexpr TextId kRoundNumber{37028}, kGuessedRight{37029}, kGuessedWrong{37030}, kOpenBet{37031};

std::string coinIcon() {
    return fmt::format("<image valign=center width=30 height=30 color='#ffffff' src={}/>",
                       PathUtil::getItemIconPath(Guess_Coin_Icon));
}

// Any type other than UncommonStep is taken as the championship. The reference points into the
// controller's own model, so nothing is copied.
const Tournament& tournamentOf(InfoType infoType) {
    if (infoType == InfoType::UncommonStep) return UncommonStepController::get().getModel();
    return ChampionController::get().getModel();
}

/// The first round of the championship's knockout still has its number.
std::string getRoundTitle(const Tournament& tournament, int round) {
    const std::string name = tournament.getRoundName(round);
    // The number follows the name up to and including kFirstKnockoutRound; later rounds are told
    // apart by name alone.
    return round <= kFirstKnockoutRound ? name + lang(kRoundNumber, round) : name;
}

}  // namespace

void showBet(const Widget& row, const ChampionGuessLog& bet, const std::string& round) {
    showOpponents(row, bet.vs_player_1, bet.vs_player_2, bet.win_player_id);
    showMatchButtons(row, bet.battle_id);
    row.find<Label>("lab_match")->setText(round);
    const auto result = row.find<RichLabel>("rlab_result"), value = row.find<RichLabel>("rlab_value");
    // A battle id means that the match has been fought, so the row tells whether the guess was
    // right. The value is emptied so that a row used before for an open bet does not keep its
    // amount.
    if (bet.battle_id) {
        const bool isRight = bet.guess_player_id == bet.win_player_id;
        result->setText(lang(isRight ? kGuessedRight : kGuessedWrong, bet.champion_coin));
        value->setText("");
        return;
    }
    // The bet is still open: the row names the player who was bet on. An id that is not the first
    // player's is taken as the second's.
    const bool isOnFirst = bet.guess_player_id == bet.vs_player_1.player_id;
    // The name is escaped because this label reads markup, and a player's name could contain some.
    result->setText(lang(kOpenBet) + escapeRichText((isOnFirst ? bet.vs_player_1 : bet.vs_player_2).player_name));
    value->setText(toText(bet.champion_coin) + coinIcon());
}

void ChampionGuessBetView::bindAllEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", &ChampionGuessBetView::confirm);
}

void ChampionGuessBetView::setUp() {
    const std::string icon = PathUtil::getItemIconPath(Guess_Coin_Icon);
    find("img_icon")->setPicture(icon);
    find("img_icon2")->setPicture(icon);
}

void ChampionGuessBetView::active(const ChampionGuessBetArgs& args) {
    _args = args;
    find<Label>("lab_have")->setText(args.totleNum);
    find<Label>("lab2")->setText(args.playerName);
    // The player can stake no more than he owns and no more than the limit, and the least is one
    // step or, if he has less, all of it. With a limit of 500, 35 coins give a range of 10 to 35,
    // 7 coins give 7 to 7, and no coins give 0 to 0.
    const Amount most = std::min(args.totleNum, args.maxSelectNum), least = std::min(most, kStakeStep);
    _stake->reset({.least = least,
                   .most = most,
                   .start = least,
                   .step = kStakeStep,
                   .onChange = whileAlive([this, most](Amount stake) { showStake(stake, most); })});
}

void ChampionGuessBetView::showStake(Amount stake, Amount most) const {
    // The odds arrive here as a plain factor, so a stake of 30 at odds of 1.5 shows 45. The note
    // beside it needs both the caller's wish and a stake at the top of the range.
    find<Label>("lab_get")->setText(rounding(static_cast<double>(stake) * _args.odds));
    find("lab6")->setVisible(_args.notesLimit && stake == most);
}

void ChampionGuessBetView::confirm() {
    const Amount stake = _stake->getCount();
    // The amount and the callback are copied before close(), because the dialog and its _args may
    // be gone afterwards.
    const Callback<void(Amount)> callBack = _args.callBack;
    close();
    callBack(stake);
}

void ChampionGuessLogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Guess_Log, &ChampionGuessLogView::onUpdateGuessLog);
}

void ChampionGuessLogView::active(InfoType infoType) {
    // Kept for the answer, since the event brings the bets without saying whose tournament they
    // belong to.
    _infoType = infoType;
    if (infoType == InfoType::UncommonStep)
        UncommonStepController::get().reqGetMyZzChampionGuessLog();
    else
        ChampionController::get().reqChampionGuessLog();
}

void ChampionGuessLogView::onUpdateGuessLog(const std::vector<ChampionGuessLog>& bets) {
    setItemsOrNotice(*_bets, bets, [this](Widget& row, const ChampionGuessLog& bet) {
        showBet(row, bet, getRoundTitle(tournamentOf(_infoType), bet.round));
    });
}
