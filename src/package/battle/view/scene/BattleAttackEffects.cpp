/*
 * Turns the effect entries of an attack's display into scene effects and bullets. Each start
 * effect goes one of three ways by its fixPos: a single effect at an anchor, one on each enemy
 * hurt, or a fan of bullets that hovers and then flies. Positions are worked out at the call, even
 * for an effect that starts after a delay, so later movement of the figures does not shift it.
 * Delayed work holds copies and depends on the field's life alone, so the object may be a
 * temporary.
 */
#include "package/battle/view/scene/BattleAttackEffects.h"

#include <span>

#include "base/Ranges.h"
#include "core/utils/MathUtil.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/battle/view/scene/BattleField.h"
#include "platform/engine/Action.h"

namespace {

using enum SCENE_EFFECT_POS_TYPE;

constexpr int kUpperFrontLayer = 3;
/// Above every figure, raised or not.
constexpr int kBulletOrder = 20000;

// The fan of bullets that hovers behind the attacker before it flies.
constexpr std::size_t kMostBulletsPerTarget = 3;
// Offsets for an attacker on the left side; mirroredIf turns them round for the right.
constexpr Vec2 kSmallFan[] = {{-75, -75}, {-100, 0}, {-75, 75}};
constexpr Vec2 kLargeFan[] = {{0, -120}, {-75, -75}, {-100, 0}, {-75, 75}, {0, 100}};
constexpr double kFanPlayTime = 1.33, kFanHoverTime = 1.2, kFanFlightTime = 0.1;
constexpr Vec2 kFanLanding{0, 50};

// Up to 4 bullets use the small fan, 5 or more the large one. An index beyond the fan keeps its
// last point, where the extra 10 per bullet still sets them apart. Bullet 1 of 3 gets (-100, 0) *
// 1.5 + (-70, 350) = (-220, 350).
Vec2 fanOffset(std::size_t index, std::size_t count) {
    const std::span<const Vec2> fan = count < std::size(kLargeFan) ? std::span<const Vec2>(kSmallFan) : kLargeFan;
    return fan[std::min(index, fan.size() - 1)] * 1.5 + Vec2{10.0 * index - 80, 350};
}

Vec2 mirroredIf(bool mirrored, Vec2 offset) {
    return {mirrored ? -offset.x : offset.x, offset.y};
}

Vec2 heightOf(const HeroBattleSo& figure) {
    return {0, figure.getVo()->getHeroModelHeight()};
}

BattleSceneEffect effectOf(const SkillStartEffect& entry, bool mirrored) {
    BattleSceneEffect effect{.name = entry.effectName,
                             .subAction = entry.subAction,
                             .time = entry.time,
                             .mirrored = mirrored,
                             .scale = entry.scale};
    // For effects on all targets, 1 alone means the front layer. For the others any positive
    // isFront picks a front layer and is the order within it too: 2 gives Front with order 2, and
    // 3 gives FrontUp with order 3. Otherwise the effect keeps its default layer.
    if (entry.fixPos == AllTarget || entry.fixPos == FlyToAllTarget) {
        if (entry.isFront == 1) effect.layer = BattleLayer::Front;
    } else if (entry.isFront > 0) {
        effect.layer = entry.isFront == kUpperFrontLayer ? BattleLayer::FrontUp : BattleLayer::Front;
        effect.order = entry.isFront;
    }
    return effect;
}

void playLater(BattleField& field, double delay, const BattleSceneEffect& effect, std::optional<double> stretch = {}) {
    // The effect and the stretch are captured by value, since the caller's variables are gone, or
    // changed for the next target, when the delay is over.
    field.after(delay, field.whileAlive([&field, effect, stretch] {
        const auto animation = field.playSceneEffect(effect);
        // Across its length only, so that a link gets longer without getting thicker.
        if (animation && stretch) animation->getNode()->setScaleX(*stretch);
    }));
}

}  // namespace

BattleAttackEffects::BattleAttackEffects(BattleField& field, const AttackVo& attack, const HeroBattleSo& attacker)
    : _field(field), _attack(attack), _attacker(attacker), _isMirrored(!attacker.getVo()->getIsLeftSide()) {
    if (const auto id = attack.getTargetId()) _target = field.getSoById(*id);
}

Ref<HeroBattleSo> BattleAttackEffects::findEnemy(int unitId) const {
    // A hurt may name a unit of the attacker's own side, which gets no effect from here.
    const Ref<HeroBattleSo> figure = _field.getSoById(unitId);
    return figure && figure->getVo()->getSide() != _attacker.getVo()->getSide() ? figure : nullptr;
}

double BattleAttackEffects::getAim() const {
    // Needs a target; both callers check for one first.
    return MathUtil::point2PointAngle(_attacker.getShowPosition(), _target->getShowPosition()) - 90;
}

void BattleAttackEffects::playStartEffects() const {
    for (const SkillStartEffect& entry : _attack.getDisplay().startEffects) {
        if (entry.fixPos == AllTarget)
            playOnAllTargets(entry);
        else if (entry.fixPos == FlyToAllTarget)
            flyToAllTargets(entry);
        else
            playStartEffect(entry);
    }
}

void BattleAttackEffects::playStartEffect(const SkillStartEffect& entry) const {
    BattleSceneEffect effect = effectOf(entry, _isMirrored);
    std::optional<double> stretch;
    // Also the fallback for an entry that follows or points at a target when there is none.
    Vec2 anchor = BattleDefine::BATTLESCENE_CENTER_POS;
    if (entry.fixPos == FollowAttacker) {
        anchor = _attacker.getShowPosition();
    } else if (entry.fixPos == FollowTarget && _target) {
        // The target's home, and not where it happens to be shown, unlike the attacker's anchor.
        anchor = _target->getOriginPosition();
    } else if ((entry.fixPos == Link || entry.fixPos == RotateToTarget) && _target) {
        anchor = _attacker.getShowPosition() + heightOf(_attacker);
        effect.rotation = getAim();
        const double length = MathUtil::distance(_attacker.getShowPosition(), _target->getShowPosition());
        // params serves as the length of the unstretched drawing: over a distance of 600, with
        // params 400, it is drawn 1.5 times as long. The checks avoid a division by zero and a
        // link of no length.
        if (entry.fixPos == Link && length > 0 && entry.params > 0) stretch = length / entry.params;
    }
    effect.position = anchor + mirroredIf(_isMirrored, {entry.x, entry.y});
    playLater(_field, entry.delay, effect, stretch);
}

void BattleAttackEffects::playOnAllTargets(const SkillStartEffect& entry) const {
    BattleSceneEffect effect = effectOf(entry, _isMirrored);
    std::vector<int> served;
    for (const HurtVo& hurt : _attack.getHurtList()) {
        const Ref<HeroBattleSo> enemy = findEnemy(hurt.getHurtedId());
        // A unit hurt several times by the attack gets the effect once.
        if (!enemy || !insertUnique(served, hurt.getHurtedId())) continue;
        effect.position = enemy->getShowPosition();
        playLater(_field, entry.delay, effect);
    }
}

void BattleAttackEffects::flyToAllTargets(const SkillStartEffect& entry) const {
    // One for each bullet; those of a target stand together.
    std::vector<Ref<HeroBattleSo>> targets;
    for (const HurtVo& hurt : _attack.getHurtList()) {
        const Ref<HeroBattleSo> enemy = hurt.getNeedPlayFlyEffect() ? findEnemy(hurt.getHurtedId()) : nullptr;
        // Inserting at the first bullet of the same target keeps its bullets side by side, and a
        // new target goes to the end: hurts on A, B, A give A, A, B. A fourth hurt on one target
        // adds no bullet.
        if (enemy && std::cmp_less(std::ranges::count(targets, enemy), kMostBulletsPerTarget))
            targets.insert(std::ranges::find(targets, enemy), enemy);
    }

    BattleSceneEffect effect = effectOf(entry, _isMirrored);
    // Replaces the entry's own time with one slightly above the 1.3 s of hover and flight, after
    // which the bullet removes itself.
    effect.time = kFanPlayTime;
    for (std::size_t index = 0; index < targets.size(); ++index) {
        effect.position = _attacker.getShowPosition() + mirroredIf(_isMirrored, fanOffset(index, targets.size()));
        if (const auto bullet = _field.playSceneEffect(effect))
            bullet->runAction(act::sequence(
                act::delay(kFanHoverTime), act::moveTo(kFanFlightTime, targets[index]->getShowPosition() + kFanLanding),
                act::removeSelf()));
    }
}

void BattleAttackEffects::flyEffectToTarget(const SkillAction& action) const {
    if (!_target || action.hitTimes.empty() || !namesSomething(action.effectName)) return;
    const Vec2 from = _attacker.getShowPosition();
    const Vec2 end = MathUtil::getDistantPoint(_target->getShowPosition(), from, BattleDefine::HITED_OFFSET_X);

    const auto bullet = SpineAnimationRo::create(action.effectName, {.action = subActionOf(action.effectSubAction)});
    bullet->setParent(*_field.getLayer(BattleLayer::Hero), kBulletOrder);
    bullet->setPosition(from + heightOf(_attacker));
    bullet->setRotation(getAim());
    // Hidden while it waits at the attacker, until the sequence shows it for the flight.
    bullet->setVisible(false);
    // Leaves early enough to land with the first hit: if the flight took 0.3 s, a hit at 0.8 would
    // mean a wait of 0.5. When the hit comes sooner than the flight lasts, the bullet leaves at
    // once.
    const double delay = std::max(action.hitTimes.front() - BattleDefine::BULLET_FLY_TIME, 0.0);
    bullet->runAction(act::sequence(act::delay(delay), act::show(),
                                    act::moveTo(BattleDefine::BULLET_FLY_TIME, end + heightOf(*_target)),
                                    act::removeSelf()));
}
