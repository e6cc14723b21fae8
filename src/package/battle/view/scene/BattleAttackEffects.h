#pragma once

#include "base/Ref.h"

class AttackVo;
class BattleField;
class HeroBattleSo;
struct SkillAction;
struct SkillStartEffect;

/// Puts the effects of one attack's display on the field, measured from where the figures stand now.
class BattleAttackEffects {
public:
    BattleAttackEffects(BattleField& field, const AttackVo& attack, const HeroBattleSo& attacker);

    void playStartEffects() const;
    /// The action's effect as a bullet, which reaches the main target at the action's first hit.
    void flyEffectToTarget(const SkillAction& action) const;

private:
    void playStartEffect(const SkillStartEffect& entry) const;
    void playOnAllTargets(const SkillStartEffect& entry) const;
    void flyToAllTargets(const SkillStartEffect& entry) const;
    /// Null unless that unit has a figure on the other side.
    Ref<HeroBattleSo> findEnemy(int unitId) const;
    /// Turns a drawing that points right towards the main target.
    double getAim() const;

    BattleField& _field;
    const AttackVo& _attack;
    const HeroBattleSo& _attacker;
    /// May be null.
    Ref<HeroBattleSo> _target;
    bool _isMirrored;
};
