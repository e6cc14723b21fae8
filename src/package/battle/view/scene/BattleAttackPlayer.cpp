/*
 * Plays one attack, from its announcement to the attacker's return. It either deals the hurts out
 * at once or runs a chain: singing, moving out, the display's actions one by one, the way back and
 * the finish. Steps that have to wait are passed on through `then`, which drops them once
 * _isActing is cleared, and that is how yieldTo breaks the chain. Hits come on timers of their own
 * and are counted apart, so the attack may outlast its chain.
 */
#include "package/battle/view/scene/BattleAttackPlayer.h"

#include "base/Log.h"
#include "core/Audio.h"
#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "core/ui/UIManager.h"
#include "core/utils/MathUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/battle/view/scene/BattleAttackEffects.h"
#include "package/battle/view/scene/BattleField.h"
#include "package/battle/view/scene/BattleHud.h"
#include "package/battle/view/scene/BattleScreenCues.h"

namespace {

constexpr double kDragonAppearDelay = 0.2, kDragonRoarTime = 2;
constexpr double kWayBackSpeed = 2 * BattleDefine::HERO_MOVE_SPEED;

// A hero of the dragon camp does not walk home.
constexpr double kLeastVanishDistance = 60, kVanishTime = 0.1, kReappearTime = 0.2;
constexpr auto kReappearEffect = "E0795_QM";

}  // namespace

// The attacker and the number are taken from _stage and _attack, so the class has to declare those
// two first. The attacker is null if its unit has no figure.
BattleAttackPlayer::BattleAttackPlayer(BattleStage stage, Ref<AttackVo> attack)
    : _stage(std::move(stage)),
      _attack(std::move(attack)),
      _attacker(_stage.field->getSoById(_attack->getAttackId())),
      _number(_stage.field->nextAttackNumber()) {}

// The plain time is distance over speed, 0.5 s for 600 at 1200, and the scale multiplies it: with
// a scale of 2 the way takes 1 s.
double BattleAttackPlayer::travelTime(Vec2 from, Vec2 to, double speed) {
    const double scale = BattleController::get().getModel().getTimeScaleExtend() * BattleDefine::TIME_SCALE;
    return scale * MathUtil::distance(from, to) / speed;
}

// The flag is read when the callback fires, not when it is made, so steps already handed out are
// stopped as well.
Callback<> BattleAttackPlayer::then(void (BattleAttackPlayer::*step)()) {
    return whileAlive([this, step] {
        if (_isActing) (this->*step)();
    });
}

bool BattleAttackPlayer::isFinished() const {
    // Without a figure there is nothing to wait for. Otherwise both the chain and the hits due
    // have to be over, since a hit can fall after the last step.
    return !_attacker || _attacker->isDestroyed() || (!_isActing && _momentsShown >= _momentsDue);
}

void BattleAttackPlayer::play() {
    _startTime = TimerManager::get().getCurrentTime();
    announce();
    if (!_attack->getHasSkillDisplay() || !_attacker || !_attacker->isPlaced()) return playAtOnce();

    _isActing = true;
    // While this flag is set the figure shows no reaction to hurts, so an attack of its own ends
    // the guarding.
    _attacker->setIsHelpParter(false);
    if (_attack->getAttackerIsDragon()) {
        _stage.hud->companions().setDragonAway(_attacker->getVo()->getSide(), true);
        // The flag is checked again after the delay: an attack that has yielded by then has
        // already hidden the dragon, and showing it would bring it back.
        _stage.field->after(kDragonAppearDelay, whileAlive([this] {
                                if (_isActing) _attacker->show();
                            }));
    }
    if (_attack->getHideUI()) {
        _attacker->hideUI();
        _attacker->hideAllBuffEffect();
    }
    const SkillDisplay& display = _attack->getDisplay();
    if (!namesSomething(display.singAction)) return moveOut();
    _attacker->playSing(display.singAction, display.singTime, then(&BattleAttackPlayer::moveOut));
}

void BattleAttackPlayer::announce() {
    _stage.hud->announce(*_attack);
    Game().Audio.play(_attack->getSkillMoveSoundId());
}

void BattleAttackPlayer::playAtOnce() {
    // Taking the hurts out of the attack leaves none to be played a second time.
    for (const HurtVo& hurt : _attack->takeRemainingHurts()) playHurt(hurt, {});
    _stage.field->refreshHerosDeadShow();
    showOwnSkillName();
    _stage.hud->refreshCurDamage();
}

void BattleAttackPlayer::yieldTo(const AttackVo& next) {
    // Attacks of different units may overlap; this one gives way only when its own attacker is
    // needed again.
    if (!_isActing || next.getAttackId() != _attack->getAttackId()) return;
    // Cleared first, so that a pending step no longer orders the figure about once the next attack
    // has it.
    _isActing = false;
    restoreLooks();
    // Hits of actions already begun still come by their timers. If those make up the whole attack,
    // nothing is left to do; if, say, 1 of 3 is due, the later actions will never start, so the
    // remaining hurts are played now.
    if (_momentsDue < _attack->getHitedNum())
        for (const HurtVo& hurt : _attack->takeRemainingHurts()) playHurt(hurt, {});
}

void BattleAttackPlayer::applyUnshownHits() {
    for (const HurtVo& hurt : _attack->takeRemainingHurts()) _stage.field->applyHit(hurt, _number);
}

void BattleAttackPlayer::moveOut() {
    const std::optional<Vec2> point = _attack->getAttackMoveTargetPos();
    // Without a point to go to, the attacker strikes from where it stands.
    if (!point) return beginActions();
    const SkillDisplay& display = _attack->getDisplay();
    _attacker->moveTo(*point, {.time = travelTime(_attacker->getShowPosition(), *point, display.getMoveSpeed()),
                               .jumps = display.getIsJump(),
                               .jumpHeight = display.getJumpHeight(),
                               .effect = display.moveEffect,
                               .action = display.moveAction,
                               .onDone = then(&BattleAttackPlayer::beginActions)});
}

void BattleAttackPlayer::beginActions() {
    if (_attack->getAttackerIsArtifact())
        _stage.hud->companions().playFaqiAtk(_attacker->getVo()->getSide(), _attack->getDisplay().totalTime);
    playNextAction();
    BattleAttackEffects(*_stage.field, *_attack, *_attacker).playStartEffects();
    playMasks();
    playSkillSound();
    showOwnSkillName();
}

void BattleAttackPlayer::playNextAction() {
    const SkillDisplay& display = _attack->getDisplay();
    // Each action's end calls this method again, until the index has passed the last one. A
    // display without actions goes straight to the way back.
    if (_nextAction == display.actions.size()) {
        moveBack();
        _stage.field->refreshHerosDeadShow();
        _stage.hud->refreshCurDamage();
        return;
    }

    const SkillAction& action = display.actions[_nextAction++];
    _momentsDue += static_cast<int>(action.hitTimes.size());
    // Shared because each hit timer gets its own copy of the callback: they have to count on
    // together, 1, 2, 3, where a plain int would start afresh in each copy.
    const auto hits = std::make_shared<int>(0);
    _attacker->doAttackAction({.action = action.name,
                               .hitTimes = action.hitTimes,
                               .time = action.time,
                               .onHit = whileAlive([this, &action, hits] {
                                   // Bound to this object's life and not to _isActing, so that
                                   // hits under way are still shown after yieldTo. The pointer
                                   // needs the attack's display to stay in place until the last of
                                   // them.
                                   playHitMoment({&action, ++*hits});
                               }),
                               .onDone = then(&BattleAttackPlayer::playNextAction)});
    if (display.effectType == ATTACK_EFFECT_TYPE::Fly)
        BattleAttackEffects(*_stage.field, *_attack, *_attacker).flyEffectToTarget(action);
    else
        _attacker->playEffect(action.effectName, {.action = action.effectSubAction});
}

void BattleAttackPlayer::playMasks() {
    const SkillDisplay& display = _attack->getDisplay();
    if (!display.mask && !display.mask2) return;
    BattleScreenCues::Figures involved;
    for (const int id : _attack->getAttackLinkedHeros())
        if (const auto figure = _stage.field->getSoById(id, true)) involved.push_back(figure);

    // A first mask replaces the one on the screen, while a second mask alone is added to it.
    if (display.mask) _stage.cues->stopScreenMask();
    _stage.cues->playScreenMask(display.mask, involved);
    _stage.cues->playScreenMask(display.mask2, involved);
}

void BattleAttackPlayer::playSkillSound() {
    const int sound = _attack->getSkillSoundId(), roar = _attack->getSkillSingSoundId();
    // Without a skill sound the roar is left out too.
    if (sound == 0) return;
    const bool roarsFirst = roar != 0 && _attack->getIsFirstTime() && _attack->getAttackerIsDragon();
    Game().Audio.play(roarsFirst ? roar : sound);
    // The delayed sound needs nothing but its id, so it may play after this attack is gone.
    if (roarsFirst) _stage.field->after(kDragonRoarTime, detached([sound] { Game().Audio.play(sound); }));
}

void BattleAttackPlayer::showOwnSkillName() {
    // playAtOnce comes here even when there is no attacker.
    if (_attacker && _attack->getShowTipsOnHeroBody()) _attacker->showSkillTips(_attack->getSkillId());
}

void BattleAttackPlayer::moveBack() {
    const SkillDisplay& display = _attack->getDisplay();
    const Vec2 here = _attacker->getShowPosition(), home = _attacker->getOriginPosition();
    if (_attacker->getVo()->getIsDragonHero() && MathUtil::check_dist(here, home, kLeastVanishDistance))
        return vanishHome();
    // With no way to walk, the chain ends at once.
    if (display.posType == ATTACK_POS_TYPE::Disappear || here == home) return finish();
    _attacker->moveTo(home, {.time = travelTime(here, home, kWayBackSpeed),
                             .jumps = display.getIsJumpBack(),
                             .jumpHeight = display.getJumpHeight(),
                             .onDone = then(&BattleAttackPlayer::finish)});
}

void BattleAttackPlayer::vanishHome() {
    _attacker->hide();
    _stage.field->after(
        kVanishTime, whileAlive([this] {
            // After yielding, the figure belongs to the next attack, and putting it home would
            // disturb that one.
            if (_isActing) _attacker->resetPosition();
            _stage.field->playSceneEffect(
                {.name = kReappearEffect, .position = _attacker->getOriginPosition() + Vec2{0, 100}, .scale = 1.4});
        }));
    // Through the field, so that it comes back even if it has given this attack up by then.
    _stage.field->after(kVanishTime + kReappearTime,
                        detached([figure = _attacker, finish = then(&BattleAttackPlayer::finish)] {
                            // A unit that died meanwhile stays hidden. The finish has its own
                            // guard and does nothing if the attack has yielded, whereas showing
                            // the figure does not depend on that.
                            if (!figure->getIsDied()) figure->show();
                            finish();
                        }));
}

void BattleAttackPlayer::finish() {
    // From here on isFinished waits for the outstanding hits alone.
    _isActing = false;
    if (Game().UI.getIsOpenUI(UI::SkillEditorView))
        logInfo("skillCostTime:{:.2f}", TimerManager::get().getCurrentTime() - _startTime);
    restoreLooks();
}

// Undoes what play changed in the looks of the attacker and its side. Both ways out, finish and
// yieldTo, come through here, so the next attack starts from the same state.
void BattleAttackPlayer::restoreLooks() {
    if (_attack->getHideUI()) {
        _attacker->showUI();
        _attacker->showAllBuffEffect();
    }
    if (_attack->getAttackerIsDragon()) {
        _stage.hud->companions().setDragonAway(_attacker->getVo()->getSide(), false);
        _attacker->hide();
    }
}
