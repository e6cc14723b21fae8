/*
 * Carries out the orders given to a unit's figure: standing, running, attacks, moves, hurts,
 * passing effects, death and revival. Poses play on the body, travel and fades run as actions on
 * the root node, and the end of an attack, a song or a hurt is a timer set through `after`. The
 * flags settle conflicts between them: while _isAttackAction is set, by an attack or a move,
 * playStand declines and hurts leave the pose alone. _isDying and _isReliving keep the arrival of
 * a move from stopping a fade.
 */
#include "core/renderobject/SpineAnimationSetRo.h"
#include "core/timer/TimerManager.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/HurtVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/battle/view/scene/BattleFigureHead.h"
#include "package/battle/view/scene/BattleSceneParts.h"
#include "platform/engine/Action.h"

namespace {

using BattleDefine::RUN_ACTION;
using BattleDefine::STAND_ACTION;
using BattleDefine::TIME_SCALE;

constexpr auto kHurtAction = "hurt", kHelpAction = "help", kReliveEffect = "E12_QM";
constexpr double kEntryDistance = 360, kEntryTime = 1;
// An artifact's attack ends this long after its last hit, and not with its action.
constexpr double kArtifactAftermath = 0.1;
constexpr double kHelpSpeed = 10;
constexpr double kKnockBackTime = 0.08, kReliveTime = 1;
constexpr int kMoveTag = 1;

/// An action that the body lacks leaves it as it is, where playing it would make the figure vanish.
void playIfKnown(const Ref<SpineAnimationSetRo>& body, const std::string& action, SpinePlay how = {}) {
    if (body && body->getAction(action)) body->play(action, how);
}

}  // namespace

void HeroBattleSo::playEnterBattleAnimation() {
    const Ref<OneBattleDataVo> battle = _oneBattleDataVo.lock();
    if (!battle || !_isPlaced || _vo->getIsArtifact() || _vo->getIsBeauty() || getIsDied()) return;

    // The others simply appear at home, with a distance of 0 and no move.
    const bool runsIn = (battle->getIsReadyTime() || _vo->getIsFromeAlternate()) && !_vo->getIsDragonHero();
    const double distance = runsIn ? kEntryDistance : 0;
    // It starts outwards of its own side: 360 to the right of home for a unit on the right, 360 to
    // the left for the other side.
    _node->setPosition(getOriginPosition() + Vec2{isOnRight() ? distance : -distance, 0});
    show();
    if (runsIn) moveTo(getOriginPosition(), {.time = kEntryTime, .action = RUN_ACTION, .standsAtEnd = true});
}

void HeroBattleSo::playStand() {
    // While an attack or a move holds the flag, a request to stand is dropped, so whoever ends one
    // has to clear the flag before calling this.
    if (!_bodyRo || _isAttackAction || _vo->getIsNormalDragon()) return;
    _bodyRo->setTimeScale(STAND_ACTION, _vo->getStandTimeScale());
    playIfKnown(_bodyRo, STAND_ACTION);
}

void HeroBattleSo::playRun() {
    if (!_vo->getIsNormalDragon()) playIfKnown(_bodyRo, RUN_ACTION);
}

// The speed is the action's length over the time wanted: with a TIME_SCALE of 1, an action of 2 s
// that has to last 0.5 s plays at 4. An action that the body lacks has length 0 and is not played.
// The speed stays on the body until something sets it again, as the end of an attack does.
double HeroBattleSo::playStretched(const std::string& action, double seconds) {
    const double length = getActionDuration(action);
    if (!_bodyRo || length <= 0 || seconds <= 0) return 1;
    const double speed = length / (seconds * TIME_SCALE);
    _bodyRo->setAllTimeScale(speed);
    _bodyRo->play(action, {.loop = false, .setupPose = true});
    return speed;
}

void HeroBattleSo::playSing(const std::string& action, double seconds, Callback<> onDone) {
    playStretched(action, seconds);
    // The timer goes by the given seconds and not by the animation, so onDone comes even if the
    // body lacks the action.
    after(seconds, std::move(onDone));
}

void HeroBattleSo::playAction(const std::string& action) {
    playIfKnown(_bodyRo, action);
    // If an attack or a move has begun by then, playStand declines and the newer pose stays.
    after(getActionDuration(action), whileAlive([this] { playStand(); }));
}

void HeroBattleSo::playHelpAction() {
    if (_bodyRo) _bodyRo->setAllTimeScale(kHelpSpeed);
    playIfKnown(_bodyRo, kHelpAction, {.loop = false});
}

double HeroBattleSo::doAttackAction(BattleFigureAttack attack) {
    if (attack.action.empty()) attack.action = _vo->getDefaultAttackAction();
    // A 0 means no hit, so it has to go before the list is tested for being empty and before
    // timers are made from it.
    std::erase(attack.hitTimes, 0.0);
    double total = attack.time > 0 ? attack.time : getActionDuration(attack.action);
    // With hits at 0.5 and 1.2 an artifact's attack lasts 1.3 s, whatever time was asked for.
    if (_vo->getIsArtifact() && !attack.hitTimes.empty()) total = attack.hitTimes.back() + kArtifactAftermath;

    // The hits first: one that falls in the action's last frame comes before its end.
    for (const double time : attack.hitTimes) after(time < 0 ? total / 2 : time, attack.onHit);
    _isAttackAction = true;
    TimerManager::get().removeTimer(_attackCompTimer);
    _attackCompTimer = after(total, whileAlive([this, onDone = attack.onDone] {
                                 // The order matters: playStand would decline with the flag still
                                 // set, and onDone comes last because it may start the next
                                 // attack, which sets the flag and the speed anew.
                                 _isAttackAction = false;
                                 if (_bodyRo) _bodyRo->setAllTimeScale(TIME_SCALE);
                                 playStand();
                                 onDone();
                             }));
    return playStretched(attack.action, total);
}

void HeroBattleSo::moveTo(Vec2 point, BattleFigureMove move) {
    if (!_node) return;
    const auto arrive = [this, point, stands = move.standsAtEnd, onDone = move.onDone] {
        _isAttackAction = false;
        // Ends what else still runs on the node, such as a knock-back, but spares the fade of a
        // death or a revival, whose last step has to clear its flag.
        if (!_isReliving && !_isDying) _node->stopAllActions();
        _node->setPosition(point);
        _vo->setPosition(point);
        if (stands) playStand();
        onDone();
    };
    // A move counts as an attack action, so that a hurt or a request to stand on the way does not
    // replace its pose.
    _isAttackAction = true;
    // By its tag the earlier move alone is stopped; a fade or a knock-back on the same node goes
    // on.
    _node->stopActionByTag(kMoveTag);
    const Ref<Action> way = move.jumps ? act::jumpTo(move.time, point, move.jumpHeight) : act::moveTo(move.time, point);
    _node->runAction(act::sequence(way, act::call(whileAlive(arrive))), kMoveTag);

    playEffect(move.effect, {.duration = move.time});
    if (namesSomething(move.action)) playStretched(move.action, move.time);
}

void HeroBattleSo::resetPosition() {
    if (_node) _node->setPosition(getOriginPosition());
    _vo->setPosition(getOriginPosition());
}

void HeroBattleSo::playHurt(const HurtVo& hurt, BattleFigureHurt how) {
    // Comes before the checks, so that even a hurt that gets no reaction below brings back the
    // head, shadow and aura.
    showUI();
    if (!_node || hurt.getIsAddHpType() || hurt.getIsHelpParter() || _isHelpParter) return;
    playEffect(how.effect, {.mirrored = how.mirrored});

    // A further hurt restarts the wait, and the onDone of the one before is dropped.
    TimerManager::get().removeTimer(_hurtCompTimer);
    _hurtCompTimer = after(getActionDuration(kHurtAction), whileAlive([this, onDone = how.onDone] {
                               playStand();
                               onDone();
                           }));
    if (hurt.getNeedPlayBeatedAction() && !_isAttackAction) playIfKnown(_bodyRo, kHurtAction, {.loop = false});

    if (!hurt.getNeedPlayBeatedBackMove() || how.knockBack <= 0) return;
    playStand();
    // Out to its own side and back by the same amount, so that it ends where it began: with a
    // knockBack of 20, a unit on the right goes 20 to the right and returns within 0.16 s.
    const Vec2 away{isOnRight() ? how.knockBack : -how.knockBack, 0};
    _node->runAction(act::sequence(act::moveBy(kKnockBackTime, away), act::moveBy(kKnockBackTime, -away)));
}

// The effect hangs on the root node, so its position is relative to the figure and it travels
// along. It destroys itself after its pass, which is why no reference is kept.
void HeroBattleSo::playEffect(const std::string& name, const BattleFigureEffect& how) {
    if (!_node || !namesSomething(name)) return;
    const auto effect = SpineAnimationRo::create(name, {.action = subActionOf(how.action), .autoDestroy = true});
    effect->setParent(_node, 0);
    effect->setPosition(how.position);
    effect->setAnimationFlip(how.mirrored.value_or(isOnRight()));
    effect->setRotation(how.rotation);
    if (how.duration > 0) effect->setDuration(how.duration);
}

void HeroBattleSo::playDied() {
    if (!_node || _isDying) return;
    if (_isDead) return hide();
    // _isDying lasts until the fade is over, while _isDead stays until a revival.
    _isDead = _isDying = true;
    _isReliving = false;
    // A revival that is cut short may have left the node half transparent. Its closing step is
    // stopped with the other actions, so _isReliving is cleared by hand above.
    _node->setAlpha(1);
    _node->stopAllActions();
    _node->runAction(
        act::sequence(act::delay(0.1), act::blink(0.15, 3), act::fadeOut(0.25), act::call(whileAlive([this] {
                          hide();
                          _isDying = false;
                      }))));
}

void HeroBattleSo::playRelive() {
    if (!_node) return;
    // It may have fallen in the midst of a move or of a skill that hid its trimmings.
    _isDead = _isDying = _isAttackAction = _isHelpParter = false;
    // Also stops a death under way, whose last step would hide the figure again.
    _node->stopAllActions();
    resetPosition();
    show();
    showUI();
    showAllBuffEffect();
    if (_head) _head->redraw();
    playStand();

    // Set after the old actions are stopped and held for the length of the fade, so that a move
    // arriving meanwhile lets the fade run to its end.
    _isReliving = true;
    _node->setAlpha(0);
    _node->runAction(act::sequence(act::fadeIn(kReliveTime), act::call(whileAlive([this] { _isReliving = false; }))));
    playEffect(kReliveEffect);
}

void HeroBattleSo::refreshDiedShow() {
    if (getIsDied())
        playDied();
    else if (_isDead)  // revived by an attack that was passed over
        playRelive();
}

void HeroBattleSo::refreshDiedState() {
    // A death that is still playing hides the figure itself when it ends.
    if (!getIsDied() || _isDying) return;
    // Recorded even though no death was played, because refreshDiedShow revives only a figure that
    // is marked dead.
    _isDead = true;
    hide();
}
