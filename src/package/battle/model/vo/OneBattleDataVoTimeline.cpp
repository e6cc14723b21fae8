/*
 * Plays a battle as a list of attacks, one after another, at the index _nextAttack.
 * startPlayBattle waits out a lead-in, then playNextAttack shows or calculates an attack and arms
 * the timer for the one after it, until the list runs out and doBattleFinish sends the end down
 * the route for its battle type. catchUp and jumpToHalfTime move the same index forward without
 * waiting. Timed waits share one timer through after(), and _stopCount lets a running step notice
 * that playback was stopped or rescheduled under it.
 */
#include "base/Log.h"
#include "core/timer/TimerManager.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleResult.h"
#include "package/battle/BattleTables.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/guide/GuideController.h"
#include "package/heaven/HeavenController.h"

namespace {

constexpr double kLeadIn = 2, kFinishDelay = 1;
constexpr double kAlternateEntryTime = 2, kDramaAlternateEntryTime = 1.2;
constexpr double kFirstBubbleDelay = 0.02;

}  // namespace

// The clock starts at zero, so _nextAttack must still be at the first attack. With attack times of
// 2, 3 and 4 seconds and 6 elapsed, the sums 2 and 5 are passed over and 9 ends the loop. An
// attack whose sum equals the elapsed time is left to play.
void OneBattleDataVo::catchUp() {
    const auto elapsed = static_cast<double>(serverTime() - getStartTime());
    for (double clock = 0; _nextAttack < _attacks.size();) {
        clock += _attacks[_nextAttack]->getAttackTime();
        if (clock >= elapsed) break;
        passOverNextAttack();
    }
    _isReadyTime = false;
}

// Stops at the first attack of a later round, so it relies on the list being in round order. With
// a half round of 3, the attacks of round 3 are still passed over.
void OneBattleDataVo::jumpToHalfTime() {
    dispatchEvent(BeforeHalfRoundJump);
    while (_nextAttack < _attacks.size() && _attacks[_nextAttack]->getRound() <= getHalfRound()) passOverNextAttack();
}

void OneBattleDataVo::passOverNextAttack() {
    const Ref<AttackVo> attack = _attacks[_nextAttack++];
    if (attack->getIsAlternate()) return enterAlternate(*attack);
    calculateOneAttack(*attack);
    countRunningDamage(*attack);
}

void OneBattleDataVo::enterAlternate(const AttackVo& attack) {
    if (const auto unit = attack.getAttacker()) unit->setHasPlayAlternateAttack();
    dispatchEvent(PlayAlternate);
}

void OneBattleDataVo::startPlayBattle() {
    if (_isAbandoned) return;
    _hasShowed = true;
    // A wave not yet played reopens a finished battle, unless the award has been taken. The flag
    // is cleared as it is read, so a second start does not reopen it.
    if (std::exchange(_hasUnplayedWave, false) && !_hasGetedAward) _isFinished = false;
    after(kLeadIn, bind([this] { playNextAttack(); }));
    fireGlobalEvent(Event::BATTLE_START, {getBattleType(), getIsReplay()});
}

void OneBattleDataVo::after(double seconds, Callback<> step) {
    // Stopping comes first: it removes the wait that was pending, so two chains of steps cannot
    // run side by side. After the assignment it would remove the new timer instead.
    stopBattle();
    _timer = TimerManager::get().delayToTime(detached(std::move(step)), seconds);
}

void OneBattleDataVo::stopBattle() {
    // Counts even when no timer is pending, because a talk waits on its view and not on the timer;
    // its callback compares this number.
    ++_stopCount;
    TimerManager::get().removeTimer(std::exchange(_timer, 0));
}

void OneBattleDataVo::abandon() {
    _isAbandoned = _isFinished = true;
    // With the callback dropped and _isFinished set, a late doBattleFinish returns early and
    // nobody is told of an end.
    _completeCallback = {};
    stopBattle();
}

void OneBattleDataVo::playNextAttack() {
    const int stopCount = _stopCount;
    while (!_isFinished) {
        // A requested jump waits for this point between two attacks, so it does not cut into one
        // that is being played.
        if (std::exchange(_isHalfRoundJumpDue, false)) jumpToHalfTime();
        _isReadyTime = false;
        if (_nextAttack == _attacks.size()) return getIsDramaType() ? doBattleFinish() : finishAfter(kFinishDelay);

        // The index moves on before the attack plays, so an attack that fails is not tried again.
        const Ref<AttackVo> attack = _attacks[_nextAttack++];
        // An attack that cannot be shown must not keep the fight from its end.
        if (!guard([&] { playAttack(attack); })) guard([&] { calculateOneAttack(*attack); });
        // A listener may have stopped or rescheduled playback during the attack. Going on here
        // would start a second chain beside the new one.
        if (stopCount != _stopCount) return;

        if (attack->getIsTalk()) {
            if (playTalk(attack->getFirstHurtVo()->getValueId())) return;
        } else if (const double delay = getDelayAfter(*attack); delay > 0) {
            return after(delay, bind([this] { playNextAttack(); }));
        }
    }
}

void OneBattleDataVo::playAttack(const Ref<AttackVo>& attack) {
    if (attack->getIsAlternate()) enterAlternate(*attack);
    _curRound = attack->getRound();
    countRunningDamage(*attack);
    // The battle on show hands the attack to its listeners; one in the background has nobody to
    // show it and is calculated at once.
    if (BattleController::get().getIsShowBattleData().get() == this)
        dispatchEvent(PlayOneAttack, attack);
    else
        calculateOneAttack(*attack);
}

// An alternate with an attack time of 1.5 waits 3.5 seconds, or 2.7 in a drama, plus the blank
// time if it closes the round. A result of zero lets playNextAttack go straight on in its loop.
double OneBattleDataVo::getDelayAfter(const AttackVo& attack) const {
    double delay = attack.getAttackTime();
    if (attack.getIsAlternate()) delay += getIsDramaType() ? kDramaAlternateEntryTime : kAlternateEntryTime;
    if (attack.getLastAttackInRound()) delay += BattleController::get().getModel().getRoundBlankTime();
    return delay;
}

/// False when there is nothing to wait for.
bool OneBattleDataVo::playTalk(int talkId) {
    const auto talk = ConfigManager::getTalkCfg(talkId);
    // Remembers the count at the opening of the talk, so closing the view after a stop does not
    // set the battle going again.
    const Callback<> goOn = bind([this, stopCount = _stopCount] {
        if (stopCount == _stopCount) playNextAttack();
    });
    switch (talk && !talk->step.empty() ? talk->type : DramaTalkCfg::Type{}) {
        case DramaTalkCfg::Type::Dialogue: GuideController::get().openGuideTalkView(talkId, goOn); return true;
        case DramaTalkCfg::Type::Aside:
            GuideController::get().openGameStartDramaView(talk->aside_id, goOn);
            return true;
        case DramaTalkCfg::Type::Bubbles:
            // Bubbles run on the timer and end in playNextAttack themselves, so they do not need
            // goOn, whose count after() has just made stale.
            after(kFirstBubbleDelay, bind([this, talk] { playBubble(*talk, 0); }));
            return true;
    }
    logError("has no usable talk config, talkId:{}", talkId);
    return false;
}

void OneBattleDataVo::playBubble(const DramaTalkCfg& talk, std::size_t index) {
    if (index == talk.step.size()) return playNextAttack();
    const DramaTalkCfg::Step& step = talk.step[index];
    // Times are in milliseconds: 1500 waits 1.5 seconds. The next bubble is armed before this one
    // is announced, so a listener that stops the battle also cancels it. The talk is kept by
    // reference through the waits and must stay loaded. A speaker who is not found costs the
    // bubble but not its time.
    after(step.time / 1000.0, bind([this, &talk, index] { playBubble(talk, index + 1); }));
    if (const auto speaker = getIdByTid(step.heroTid, step.side))
        dispatchEvent(PlayHeroTalkBubble, {*speaker, step.getText()});
}

// Only asks for the jump, which playNextAttack carries out at its next turn. The result is the
// distance in rounds: half round 10 and current round 4 give 6.
int OneBattleDataVo::setPassHalfRound() {
    _hasPassHalfRound = _isHalfRoundJumpDue = true;
    dispatchEvent(PassHalfRoundChange);
    return getHalfRound() - _curRound;
}

void OneBattleDataVo::finishAfter(double seconds) {
    after(seconds, bind([this] { doBattleFinish(); }));
}

void OneBattleDataVo::doBattleFinish() {
    if (_isFinished) return;
    const Ref<OneBattleDataVo> self = refOf(*this);  // the scene that closes may be its last holder
    stopBattle();
    // Set before the routing, so that a call coming back in from there returns at the first line.
    _isFinished = true;
    _hasUnplayedWave = false;
    routeEnd();
    std::exchange(_completeCallback, {})();
}

// The first match wins, so the order matters. A live endless battle that is lost falls through to
// the later branches, while a live heaven battle asks for the next challenge whether won or lost.
void OneBattleDataVo::routeEnd() {
    BattleController& controller = BattleController::get();
    const bool isLive = !getIsReplay();
    if (isLive && getTraits().has(BattleTraits::Endless) && getSelfIsWin()) {
        endWave();
        fireGlobalEvent(Event::ENDLESS_WAVE_FINISH, {getBattleType()});
        fireGlobalEvent(Event::JzTrialBattleWaveFinish, {getBattleType()});
    } else if (isLive && is(BATTLE_TYPE::Heaven)) {
        endWave();
        HeavenController::get().reqChallenge(0, getDupId());
    } else if (getIsInVideoList()) {
        closeBattleScene();
        controller.reqBattleVideoListContinue(_match);
    } else {
        if (isLive && getIsCompareType())
            controller.openResultView(BattleResultScreen::Compare, {refOf(*this)});
        else if (isLive || is(BATTLE_TYPE::ActivityBlackDragonTrial))
            controller.reqBattleAward(getBattleType());
        closeBattleScene();
    }
}

void OneBattleDataVo::endWave() {
    _isReadyTime = true;
    // The left side stays for the next wave. The others go before the event, so its listeners find
    // them already gone.
    std::erase_if(_units, [](const auto& entry) { return !entry.second->getIsLeftSide(); });
    dispatchEvent(HasHeroDestroy);
}

void OneBattleDataVo::setHasGetedAward() {
    _hasGetedAward = _isFinished = true;
    fireGlobalEvent(Event::BATTLE_END, {getBattleType(), getIsReplay()});
}

bool OneBattleDataVo::getIsOver() const {
    if (_isFinished || getIsSkipBattle()) return true;
    // A battle that was never shown is over once its total time has passed, the exact second
    // included. After it has been shown, the clock no longer decides.
    return !_hasShowed && _clientTotalSeconds <= static_cast<double>(serverTime() - getStartTime());
}
