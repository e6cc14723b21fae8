/*
 * Lets the hits of an attack take effect and shows them. One hit moment fetches its list of hurts,
 * and each passes through the same steps: the field applies it to the unit, then the figure
 * reacts, a number flies up and a consequence such as a revival or a guard follows. The count of
 * moments shown picks the list, so the moments have to come in order and once each. Whatever is
 * delayed here is tied to the field or to a figure.
 */
#include "base/Random.h"
#include "core/config/Lang.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/battle/view/scene/BattleAttackPlayer.h"
#include "package/battle/view/scene/BattleField.h"
#include "package/battle/view/scene/BattleHud.h"
#include "package/battle/view/scene/BattleScreenCues.h"

namespace {

constexpr TextId kCritBlocked{17644};
constexpr double kNumberStagger = 0.1;
constexpr double kGodFireDelay = 0.2;
constexpr auto kGodFireEffect = "E56_QM";
constexpr double kGuardDistance = BattleDefine::HITED_OFFSET_X / 2, kGuardTime = 0.5;

}  // namespace

// Needs a moment with an action, since the screen shake is read from it.
void BattleAttackPlayer::playHitMoment(Moment moment) {
    _stage.hud->refreshCurDamage();
    const bool staggers = _attack->getDisplay().effectType == ATTACK_EFFECT_TYPE::AllFly;
    std::map<int, int> numbersByUnit;
    // The count goes up before it is used, so the first moment asks for index 1.
    for (const HurtVo& hurt : _attack->getHurtListByAttackIndex(++_momentsShown, _attack->getHitedNum())) {
        // Counts the flying hits of this moment on the same unit: the first waits 0 s, the second
        // 0.1 s and the third 0.2 s, so that their numbers do not cover each other.
        const int earlier = staggers && hurt.getNeedPlayFlyEffect() ? numbersByUnit[hurt.getUpdateId()]++ : 0;
        playHurt(hurt, moment, earlier * kNumberStagger);
    }
    _stage.cues->playShakeScreen(moment.action->getScreenShakeType(moment.hit));
    _stage.field->refreshBuffShow();
    if (!_isActing) _stage.field->refreshHerosDeadShow();  // no end of an action is left to show them
}

void BattleAttackPlayer::playHurt(const HurtVo& hurt, Moment moment, double numberDelay) {
    if (hurt.getIsTalk()) return;
    // Comes before the look at the figure, so a unit without one still takes the hit.
    _stage.field->applyHit(hurt, _number);
    const Ref<HeroBattleSo> figure = _stage.field->getSoById(hurt.getUpdateId());
    if (!figure) return;

    if (hurt.getIsGodFire()) {
        // Replaces a stagger, so that the number appears together with the delayed effect.
        numberDelay = kGodFireDelay;
        _stage.field->after(kGodFireDelay, detached([figure, hurt] {
                                figure->playHurt(
                                    hurt, {.effect = kGodFireEffect, .mirrored = figure->getVo()->getIsLeftSide()});
                            }));
    } else if (moment.action && hurt.getNeedPlayHurt()) {
        // playReaction reads the action unchecked. A hurt that comes without an action skips it
        // but still gets its number and consequence.
        playReaction(*figure, hurt, moment);
    }
    if (hurt.getHasFlyTxt()) _stage.field->getFlyTexts().playHurtFlyNum(hurt, *figure, numberDelay);
    playConsequence(figure, hurt);
}

void BattleAttackPlayer::playReaction(HeroBattleSo& figure, const HurtVo& hurt, Moment moment) {
    const SkillDisplay& display = _attack->getDisplay();
    const std::string effect = hurt.fixHurtEffect(moment.action->hitEffect);
    const bool isOnTop = display.hitEffectOnTop && effect != BattleDefine::ADD_HP_EFFECT;
    const bool mirrored =
        display.hitEffectRandomFlip ? Random::get().between(0, 1) == 1 : figure.getVo()->getIsLeftSide();

    // An effect that goes on top is withheld from the figure and played in the front layer
    // instead, at the same place. The healing effect stays with the figure even then.
    figure.playHurt(hurt, {.effect = isOnTop ? "" : effect,
                           .knockBack = moment.action->getHitedBackDis(moment.hit),
                           .mirrored = mirrored});
    if (isOnTop)
        _stage.field->playSceneEffect(
            {.name = effect, .position = figure.getShowPosition(), .mirrored = mirrored, .layer = BattleLayer::Front});
}

void BattleAttackPlayer::playConsequence(const Ref<HeroBattleSo>& figure, const HurtVo& hurt) {
    switch (hurt.getType()) {
        case HURT_TYPE::Relive: return figure->playRelive();
        case HURT_TYPE::AddBuff:
            if (!figure->getIsDied()) figure->showBuffTips(hurt.getValueId());
            return;
        case HURT_TYPE::Guard: return playHelpParter(figure, hurt.getHelpParterId());
        case HURT_TYPE::ShowSkillName:
            if (!hurt.getIsFushiSkillName()) figure->showSkillTips(hurt.getValueId());
            return;
        case HURT_TYPE::ShieldBj: return figure->showTxtTips(lang(kCritBlocked));
        default: return;
    }
}

void BattleAttackPlayer::playHelpParter(const Ref<HeroBattleSo>& guard, int partnerId) {
    const Ref<HeroBattleSo> partner = _stage.field->getSoById(partnerId);
    // A guard that is already out helping is not sent a second time.
    if (!partner || guard->getIsHelpParter()) return;
    const Vec2 post =
        partner->getShowPosition() + Vec2{partner->getVo()->getIsLeftSide() ? kGuardDistance : -kGuardDistance, 0};
    // Measured once from where the guard is now, and used for both the way out and the way home.
    const double time = travelTime(guard->getShowPosition(), post, BattleDefine::HERO_MOVE_SPEED);

    const auto goHome = guard->whileAlive([&guard = *guard, time] {
        if (!guard.getIsHelpParter()) return;  // it has gone on to an attack of its own
        guard.setIsHelpParter(false);
        guard.playStand();
        guard.moveTo(guard.getOriginPosition(), {.time = time});
    });
    guard->resetPosition();
    guard->setIsHelpParter(true);
    // The field and the guard are held by plain reference here, so each step is bound to the life
    // of the one it touches. On arrival the guard stays 0.5 s before it goes home.
    guard->moveTo(post, {.time = time, .onDone = _stage.field->whileAlive([&field = *_stage.field, goHome] {
                             field.after(kGuardTime, goHome);
                         })});
    guard->playHelpAction();
}
