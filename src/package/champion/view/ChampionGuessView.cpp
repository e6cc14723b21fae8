/*
 * Shows the match that can be bet on, takes the player's bet and starts the replay when a new
 * battle appears. Opening the page requests the match and the coins; the answer is stored in
 * _match, which the buttons for betting, watching and the report need. Each update of the
 * championship requests them again, and only an answer to such an update may start a replay by
 * itself. The tournament and its requests sit behind virtual methods, so a subclass can reuse the
 * display and the betting rules for another tournament.
 */
#include "package/champion/view/ChampionGuessView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/tips/TipsController.h"

using namespace ChampionDefine;

namespace {

constexpr TextId kBetsAreClosed{37035}, kHasBet{37036};
constexpr ParamId<Amount> kMostStaked{282};
constexpr double kHundredths = 100;

/// A tap on a hero opens his card.
void linkHeroes(MatchSide& side, const PlayerId& player) {
    // The side is part of a content object that lives only during showMatch, so each handler holds
    // copies of the player's id and the hero's tid.
    for (TeamHero& hero : side.heroes)
        hero.look.onTap =
            detached([player, tid = hero.tid] { ChampionController::get().reqGetGuessPlayerHeroInfo(player, tid); });
}

}  // namespace

const Tournament& ChampionGuessView::getTournament() const {
    return ChampionController::get().getModel();
}

void ChampionGuessView::reqMatch(RequestType type) {
    ChampionController::get().reqMyGuessInfo(type);
    ChampionController::get().reqMyGuessCoin();
}

void ChampionGuessView::reqBet(int battleNumber, Amount stake, const PlayerId& player) {
    ChampionController::get().reqChampionPlayGuess(battleNumber, stake, player);
}

void ChampionGuessView::openBets() {
    ChampionController::get().openChampionGuessLogView();
}

void ChampionGuessView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Update_MyGuessInfo, &ChampionGuessView::onUpdateMyGuess);
    addGlobalEventHandler(Event::Champion_Update_Coin, &ChampionGuessView::onCoinUpdate);
    // The update carries no match for this page, so it is asked for again. Passing Update rather
    // than Load is what later allows the replay to start.
    addGlobalEventHandler(Event::Champion_Update_Info, [this] { reqMatch(RequestType::Update); });
}

void ChampionGuessView::bindAllEvents() {
    // The button passes which side it stands for, not the player, so that bet reads him from the
    // match held at the moment of the tap.
    onClick("btn_left", [this] { bet(&ChampionVsInfoVo::vs_player_1); });
    onClick("btn_right", [this] { bet(&ChampionVsInfoVo::vs_player_2); });
    onClick("btn_watch", &ChampionGuessView::watch);
    onClick("btn_see", [this] {
        if (_match) ChampionController::get().reqChampionReport(_match->battle_id);
    });
    onClick("btn_myGuess", [this] { openBets(); });
}

void ChampionGuessView::setUp() {
    _form = makePart<MatchForm>(find("wt_form"));
    find("img_itemIcon")->setPicture(PathUtil::getItemIconPath(Guess_Coin_Icon));
}

void ChampionGuessView::active() {
    // Shows the coins known so far; the answers to the requests refresh them.
    onCoinUpdate();
    reqMatch(RequestType::Load);
}

void ChampionGuessView::deactive() {
    _form->stop();
    // The next opening plays the entrance once more.
    _awaitsEntrance = true;
}

void ChampionGuessView::onUpdateMyGuess(const ChampionMatchAnswer& answer) {
    _match = answer.championVsInfoVo;
    find("wt_form")->setVisible(_match.has_value());
    find("wt_guess")->setVisible(_match.has_value());
    // Without a match both parts stay hidden, and there is nothing for the code below to draw.
    if (!_match) return;
    showMatch();
    // This runs for each answer that has a match, Load included, and does not wait for the test of
    // the type below. Nothing else in this class reads or sets _battle.
    const bool isNews = hasNewBattle(*_match, getTournament(), _battle);
    // The replay does not start on merely opening the page, nor over an open shop.
    if (answer.type == RequestType::Update && isNews && !isShopOpen()) watch();
}

void ChampionGuessView::showMatch() {
    MatchContent content = toMatchContent(*_match, getTournament(), true);
    // The handlers must be attached before the form is given the content.
    linkHeroes(content.left, _match->vs_player_1.player_id);
    linkHeroes(content.right, _match->vs_player_2.player_id);
    _form->show(content);
    showOdds(*find("wt_guess"), {_match->vs_player_1.player_name, _match->vs_player_1.odds},
             {_match->vs_player_2.player_name, _match->vs_player_2.odds});
    // Which side is marked depends on the match as well as on the coins, so a new match needs this
    // too.
    onCoinUpdate();
    // Only the first match after opening gets the entrance; the exchange clears the flag, so later
    // updates leave the form where it is.
    if (std::exchange(_awaitsEntrance, false)) _form->playEntrance();
}

void ChampionGuessView::onCoinUpdate() {
    const PlayerId& chosen = getTournament().getGuessPlayerId();
    // Without a match neither side is marked, and at most one of them can be.
    const bool isFirst = _match && _match->vs_player_1.player_id == chosen;
    const bool isSecond = _match && !isFirst && _match->vs_player_2.player_id == chosen;
    showStakes(*find("wt_guess"), getTournament().getGuessCoin(), isFirst, isSecond);
}

void ChampionGuessView::watch() {
    if (_match) BattleController::get().reqBattleVideo(_match->battle_id);
}

bool ChampionGuessView::isCanBets() const {
    const bool isOpen = getTournament().getStage() == Champion_Battle_Stage::GUESS;
    // The id "0" stands for having bet on nobody.
    const bool hasBet = getTournament().getGuessPlayerId().value != "0";
    // A closed stage is named first, so a player who has also bet gets one tip and not two.
    if (!isOpen)
        TipsController::get().showTips(kBetsAreClosed);
    else if (hasBet)
        TipsController::get().showTips(kHasBet);
    return isOpen && !hasBet;
}

void ChampionGuessView::bet(ChampionVsPlayerInfoVo ChampionVsInfoVo::*side) {
    // The match is tested first, so a tap on an empty page brings no tip.
    if (!_match || !isCanBets()) return;
    const ChampionVsPlayerInfoVo& player = (*_match).*side;
    // The page may show another match by the time the stake is chosen.
    ChampionController::get().openChampionGuessBetView(
        {.odds = player.odds / kHundredths,
         .playerName = player.player_name,
         .totleNum = getTournament().getGuessCoin(),
         .maxSelectNum = ConfigManager::getSystemParam(kMostStaked),
         .callBack = whileAlive([this, number = _match->battle_number, id = player.player_id](Amount stake) {
             // Going through the virtual reqBet sends the stake to the tournament of the page that
             // opened the dialog.
             reqBet(number, stake, id);
         })});
}
