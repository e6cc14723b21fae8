#pragma once

#include "base/Geometry.h"
#include "base/Object.h"

class AttackVo;
class BattleField;
class BattleHud;
class BattleScreenCues;
class HeroBattleSo;
class HurtVo;
struct SkillAction;

/// What an attack is acted out on, for one opening of the scene.
struct BattleStage {
    Ref<BattleField> field;
    Ref<BattleScreenCues> cues;
    Ref<BattleHud> hud;
};

/// Acts one attack out from its skill display: chant, way out, actions with their hits, way back. The record does not
/// wait for it, so several may run at once. Destroying one ends its steps.
class BattleAttackPlayer : public Object {
public:
    BattleAttackPlayer(BattleStage stage, Ref<AttackVo> attack);

    void play();
    /// Its attacker is about to act out `next`, and so gives this one up. Hits that are under way still land.
    void yieldTo(const AttackVo& next);
    /// The units take the hits that have not been shown, silently.
    void applyUnshownHits();
    /// Nothing more of it is to come.
    bool isFinished() const;

private:
    /// When a hit is shown: at that hit of that action, counted from 1.
    struct Moment {
        const SkillAction* action = nullptr;
        int hit = 0;
    };

    /// A step of the attacker's own course.
    Callback<> then(void (BattleAttackPlayer::*step)());
    void announce();
    void playAtOnce();
    void moveOut();
    void beginActions();
    void playNextAction();
    void playMasks();
    void playSkillSound();
    void showOwnSkillName();
    void moveBack();
    void vanishHome();
    void finish();
    void restoreLooks();

    void playHitMoment(Moment moment);
    void playHurt(const HurtVo& hurt, Moment moment, double numberDelay = 0);
    void playReaction(HeroBattleSo& figure, const HurtVo& hurt, Moment moment);
    void playConsequence(const Ref<HeroBattleSo>& figure, const HurtVo& hurt);
    void playHelpParter(const Ref<HeroBattleSo>& guard, int partnerId);
    static double travelTime(Vec2 from, Vec2 to, double speed);

    BattleStage _stage;
    Ref<AttackVo> _attack;
    /// May be null.
    Ref<HeroBattleSo> _attacker;
    int _number;
    double _startTime = 0;
    std::size_t _nextAction = 0;
    /// Hit moments: those of the actions begun so far, and those that have come.
    int _momentsDue = 0, _momentsShown = 0;
    bool _isActing = false;
};
