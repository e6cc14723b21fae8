/*
 * Adds the regular season to the shared matching screen: the hooks answer from the season model
 * and send the requests. onMatch leads to searchOpponent, by way of a purchase if no challenge is
 * left, and the event for an arrived opponent then moves the screen to Matched, which starts the
 * countdown. The opponent, the counts and the promotion list stay in the model, so the screen can
 * be drawn again from there whenever an event reports a change.
 */
#include "package/uncommonstep/view/UncommonstepMatchingView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/global/GameData.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr MatchingLook kLook;
constexpr TextId kChallenges{31008}, kPurchasesLeft{18013}, kFightStartsIn{31380};
constexpr TextId kNobodyFree{31033}, kNobodyCame{58162};
constexpr int kFastGame = 5;

UncommonStepController& controller() {
    return UncommonStepController::get();
}

UncommonStepModel& season() {
    return controller().getModel();
}

}  // namespace

UncommonstepMatchingView::UncommonstepMatchingView(const ViewInit& init) : MatchingView(init, kLook) {}

std::string UncommonstepMatchingView::getPanelBg() const {
    return PathUtil::getBattleBg(10022);
}

void UncommonstepMatchingView::bindAllEvents() {
    // This callback uses nothing of the view, so it does not need the whileAlive guard that
    // onMatch has.
    onClick("btn_add", [] { controller().checkIsCanBuyTime(detached([] { controller().reqCfdwsBuyCount(); })); });
    onClick("cb_skip", [this] { season().setSkilFormatoinState(find<Checkbox>("cb_skip")->isChecked()); });
}

void UncommonstepMatchingView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&UncommonstepMatchingView::showCounts, Event::UpdateUncommonStepBuyCount);
    addGlobalEventHandler(Event::UpdateSeasonData, [this] {
        showOwnTeam();
        showCounts();
        showPromotion();
    });
    addGlobalEventHandler(Event::UpdateFightEndTimer, &UncommonstepMatchingView::showCountdown);
    addGlobalEventHandler(Event::SeasonOpponentCame, [this] { showState(State::Matched); });
    addGlobalEventHandler(Event::GAME_START, &UncommonstepMatchingView::onNewLink);
}

void UncommonstepMatchingView::onNewLink() {
    // The lost link has emptied the season, and with it the search.
    showState(State::Idle);
    controller().reqGetCfdwsRegularSeasonInfo();
}

const MatchedPlayer* UncommonstepMatchingView::findPlayer() const {
    // Null while the model has no opponent. The pointer leads to the model's own object, so it
    // should not be kept beyond a change of opponent.
    const auto& player = season().getMatchPlayerVo();
    return player ? &*player : nullptr;
}

int UncommonstepMatchingView::getOwnDan() const {
    return season().getDan();
}

double UncommonstepMatchingView::getStepSeconds() const {
    // The limit is inclusive: a time scale of 5 already gives 0.5 seconds, one of 4 gives 0.3.
    return GameData::get().timeScale >= kFastGame ? 0.5 : 0.3;
}

void UncommonstepMatchingView::onMatch() {
    if (season().getChllangeCount() > 0) return searchOpponent();
    // The server sells the challenge with the match.
    controller().checkIsCanBuyTime(whileAlive([this] { searchOpponent(); }));
}

void UncommonstepMatchingView::searchOpponent() {
    // The purchase callback can come late, when a search is already running or has found somebody;
    // a second one must not start.
    if (getState() != State::Idle) return;
    // The model and the screen enter the search before the request goes out, so an answer finds
    // both prepared.
    season().beginSearch();
    search();
    controller().reqCfdwsRegularSeasonMatch();
}

void UncommonstepMatchingView::startFight() {
    BattleController::get().reqStartBattle(BATTLE_TYPE::UncommonStep);
}

void UncommonstepMatchingView::onState(State state) {
    const bool isMatched = state == State::Matched, skips = season().isSkipSetFormation();
    showPromotion();
    find("cb_skip")->setVisible(state == State::Idle);
    find<Checkbox>("cb_skip")->setChecked(skips);
    // A matched player gets either the formation block or, if he skips it, the countdown label in
    // its place; in other states both are hidden.
    find("wt_setForm")->setVisible(isMatched && !skips);
    // Clears the text of an earlier countdown, which would otherwise show until the next countdown
    // event.
    find<Label>("lab_beginTime")->setText("");
    find("lab_beginTime")->setVisible(isMatched && skips);
    find("lab_fightTime")->setVisible(true);
    showCounts();
    // Comes last, so that the emptying above cannot wipe out the new countdown's text.
    if (isMatched) season().startFightEndTimer();
}

void UncommonstepMatchingView::showPromotion() {
    // Reads the state itself instead of taking it as an argument, because new season data calls
    // this as well, outside any change of state.
    find("lab_promotion")->setVisible(getState() != State::Matched && !season().getPromotionList().empty());
}

void UncommonstepMatchingView::onSearchEnd(bool found) {
    if (!found) {
        // The waiting time carries a special value when nobody was free. It is read before
        // endSearch closes the search in the model.
        const bool isNobodyFree = season().getWaitTime() == UncommonStepDefine::kNobodyFound;
        TipsController::get().showTips(isNobodyFree ? kNobodyFree : kNobodyCame);
    }
    season().endSearch();
}

void UncommonstepMatchingView::showCounts() {
    find<Label>("lab_times")
        ->setText(
            fmt::format("{}{}/{}", lang(kChallenges), season().getChllangeCount(), season().getMaxChllangeCount()));
    find<Label>("lab_buyTimes")->setText(lang(kPurchasesLeft, season().getResidueBuyCount()));
}

void UncommonstepMatchingView::showCountdown(const UncommonFightCountdown& countdown) {
    // A countdown event in any other state is ignored, so the label emptied by onState stays
    // empty.
    if (getState() != State::Matched) return;
    const std::string text = lang(kFightStartsIn, countdown.endTime);
    // Both labels get the text; onState has settled which of them can be seen.
    find<Label>("lab_beginTime")->setText(text);
    find<Label>("lab_fightTime")->setText(text);
}
