/*
 * Runs the betting screen, with a ranking page and a page for the current fight. Choosing a page
 * requests its data the first time, and a new guess stage marks the fight as out of date so that
 * it is requested again. Answers arrive as events: the fight is stored and redrawn along with its
 * countdown, the coins are stored and compared with the two fighters to show where the stake lies.
 * A bet goes from the stored fight through the champion stake dialog to the controller.
 */
#include "package/doraduze/view/DorAduzeGuessView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/champion/ChampionController.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeParts.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

using namespace DorAduzeDefine;
using GuessStage = DorAduze_Battle_Stage;

namespace {

constexpr TextId kRound{52096}, kBetsClose{52097}, kFightEnds{52098}, kNextRound{52099}, kWarIsOver{52100};
constexpr TextId kNoFight{52093};
constexpr TextId kBetsAreClosed{37035}, kHasBet{37036};
constexpr ParamId<Amount> kMostStaked{297};
// Odds come as whole numbers of hundredths: 185 becomes 1.85. The type must stay double, as
// whole-number division would cut this to 1.
constexpr double kHundredths = 100;

enum WatchButton { kFought, kRunning, kAwaited };

DorAduzeController& controller() {
    return DorAduzeController::get();
}

const DorAduzeModel& model() {
    return controller().getModel();
}

std::string stageText(GuessStage stage) {
    switch (stage) {
        case GuessStage::GUESS: return lang(kBetsClose);
        case GuessStage::BATTLE: return lang(kFightEnds);
        case GuessStage::Battle_Result: return lang(kNextRound);
        case GuessStage::End: return lang(kWarIsOver);
    }
    return "";
}

}  // namespace

void DorAduzeGuessView::bindAllEvents() {
    onClick("btn_watch", &DorAduzeGuessView::watch);
    onClick("btn_see", &DorAduzeGuessView::watch);
    // Both buttons share one method, and the member pointer tells it which side of the stored
    // fight to read.
    onClick("btn_left", [this] { bet(&SC_GET_HZ_GUESS_INFO::player1); });
    onClick("btn_right", [this] { bet(&SC_GET_HZ_GUESS_INFO::player2); });
    onClick("btn_log", [] { controller().openDorAduzeGuessLogView(); });
}

void DorAduzeGuessView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_KillList, [this](const auto& ranking) { _ranking->show(ranking); });
    addGlobalEventHandler(Event::Update_DorAduze_KillList_Page, [this](const auto& page) { _ranking->addPage(page); });
    addGlobalEventHandler(Event::Update_DorAduze_GuessInfo, &DorAduzeGuessView::onFight);
    addGlobalEventHandler(Event::Update_DorAduze_GuessCoin, &DorAduzeGuessView::onCoins);
    addGlobalEventHandler(Event::Update_DorAduze_GuessStage, &DorAduzeGuessView::onGuessStage);
}

void DorAduzeGuessView::setUp() {
    find("img_empty")->find<Label>("lab_empty")->setText(lang(kNoFight));
    find("img_itemIcon")->setPicture(PathUtil::getItemIconPath(ChampionDefine::Guess_Coin_Icon));
}

void DorAduzeGuessView::active(const DorAduzeGuessArgs& args) {
    // The arguments count tabs from 1, the strip from 0.
    const int tab = static_cast<int>(args.tabIndex) - 1;
    // The strip is set up once with its callback; when the view is activated again, it just
    // changes tabs.
    if (_tabs->getChosen())
        _tabs->choose(tab);
    else
        _tabs->show({.start = tab, .onChosen = whileAlive([this](int index) { choosePage(Tab{index + 1}); })});
    showCoins();
    // A fight kept from before is drawn again at once, without waiting for an answer.
    if (_fight) showFightPage();
}

void DorAduzeGuessView::choosePage(Tab tab) {
    find("wt_page1")->setVisible(tab == Tab::Kills);
    find("wt_page2")->setVisible(tab == Tab::Guess);
    if (tab == Tab::Kills) {
        // The exchange clears the flag as it reads it, so going back and forth between the tabs
        // sends no further requests.
        if (std::exchange(_needsKills, false)) controller().reqPlayerKillList();
    } else if (std::exchange(_needsFight, false)) {
        controller().reqGuessInfo();
        controller().reqMyGuessCoin();
    }
    showRedDot();
}

// The flag must be raised before choosePage, which sends the requests when it finds it set. If the
// other page is open, the requests wait until the player turns to this one.
void DorAduzeGuessView::onGuessStage() {
    _needsFight = true;
    if (isChosen(Tab::Guess)) return choosePage(Tab::Guess);
    showRedDot();
}

// The dot calls for a bet: it shows while betting is open and the player has placed none, but not
// when the fight's page is already on screen.
void DorAduzeGuessView::showRedDot() {
    const bool isOpen = model().getIsGuessState() && !model().getIsHaveGuessPlayer();
    _tabs->setRedDot(static_cast<int>(Tab::Guess) - 1, isOpen && !isChosen(Tab::Guess));
}

void DorAduzeGuessView::onFight(const SC_GET_HZ_GUESS_INFO& fight) {
    // After a lost link the same fight comes again, and the player may have closed its replay.
    const bool isNews = _fight && (_fight->battle_id != fight.battle_id || _fight->stage != fight.stage);
    _fight = fight;
    showFightPage();
    if (isNews && isChosen(Tab::Guess) && fight.stage == GuessStage::BATTLE) watch();
}

void DorAduzeGuessView::onCoins(const SC_GET_HZ_MY_GUESS_COIN& coins) {
    _coins = coins;
    showCoins();
    showRedDot();
}

// Needs a stored fight; both callers make sure of one.
void DorAduzeGuessView::showFightPage() {
    find("img_empty")->setVisible(false);
    find("wt_content2")->setVisible(true);
    showStage();
    showFight(*find("wt_fight"), {_fight->player1, _fight->player2, _fight->getIsEnd(), _fight->win_player});
    // The end is tested first, so a finished fight shows as fought whatever the model says about
    // betting.
    find<StateContainer>("sc_state")
        ->setState(_fight->getIsEnd()          ? kFought
                   : model().getIsGuessState() ? kAwaited
                                               : kRunning);
    showOdds(*find("wt_guess"), {_fight->player1.player_info.player_name, _fight->player1.odds},
             {_fight->player2.player_info.player_name, _fight->player2.odds});
    showCoins();
}

void DorAduzeGuessView::showStage() {
    killTimer(std::exchange(_clock, 0));
    find<Label>("lab_round")->setText(lang(kRound, _fight->round));
    // The timer is started before the first showClock, which stops it at once if the time is
    // already up. In the other order it would be left running.
    if (_fight->stage != GuessStage::End) _clock = setTimer(1, &DorAduzeGuessView::showClock);
    showClock();
}

void DorAduzeGuessView::showClock() {
    const Seconds left = secondsUntil(_fight->timestamp);
    const bool isOver = _fight->stage == GuessStage::End;
    find<Label>("lab_stage")->setText(stageText(_fight->stage) + (isOver ? "" : TimeUtil::getHMSByTime(left)));
    // The countdown stops itself at zero; the next message about the fight starts a new one
    // through showStage.
    if (left == 0) killTimer(std::exchange(_clock, 0));
}

void DorAduzeGuessView::showCoins() {
    // Without a fight neither side is marked, so the coins may arrive before it.
    const auto isOn = [this](const DorAduzeBattlePlayerInfoVo SC_GET_HZ_GUESS_INFO::*side) {
        return _fight && ((*_fight).*side).player_info.player_id == _coins.player_id;
    };
    showStakes(*find("wt_guess"), _coins.num, isOn(&SC_GET_HZ_GUESS_INFO::player1),
               isOn(&SC_GET_HZ_GUESS_INFO::player2));
}

void DorAduzeGuessView::watch() const {
    if (_fight) watchFight(_fight->battle_id);
}

void DorAduzeGuessView::bet(const DorAduzeBattlePlayerInfoVo SC_GET_HZ_GUESS_INFO::*side) {
    if (!_fight) return;
    if (_fight->stage != GuessStage::GUESS) return TipsController::get().showTips(kBetsAreClosed);
    // The id "0" means that no bet has been placed, as in the initial value of _coins.
    if (_coins.player_id.value != "0") return TipsController::get().showTips(kHasBet);
    const DorAduzeBattlePlayerInfoVo& player = (*_fight).*side;
    // The next round may begin before the stake is chosen.
    ChampionController::get().openChampionGuessBetView(
        {.odds = player.odds / kHundredths,
         .playerName = player.player_info.player_name,
         .totleNum = _coins.num,
         .maxSelectNum = ConfigManager::getSystemParam(kMostStaked),
         .callBack = detached([number = _fight->battle_num, id = player.player_info.player_id](Amount stake) {
             controller().reqPlayerGuess(number, stake, id);
         })});
}
