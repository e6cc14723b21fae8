#pragma once

#include <set>
#include <utility>

#include "core/config/ConfigTable.h"
#include "package/battle/model/SkillDisplay.h"
#include "package/battle/model/vo/HurtVo.h"

class HeroBattleVo;
class OneBattleDataVo;
struct SkillCfg;

/// One attack of a battle's log: its hits, the display that acts it out, and how long it holds the timeline. Without a
/// record it only lends a skill's display.
class AttackVo {
public:
    /// The heroes hit, by unit id.
    struct RelationHeros {
        std::set<int> friends, enemies;
    };
    struct Relation {
        bool related = false;
        bool sameAttacker = false;
    };

    explicit AttackVo(const Ref<OneBattleDataVo>& battle = nullptr) : _battle(battle) {}
    void parseServerData(const BattleLogEntry& entry);
    /// Chooses the skill and its display. An unknown skill is none.
    void initSkillAction(int skillId, bool firstTime = false);
    /// For the skill editor: its unsaved edit in place of the chosen display.
    void setDisplay(Ref<const SkillDisplay> display) { _display = std::move(display); }

    int getAttackId() const { return _attackId; }
    int getSkillId() const { return _skillId; }
    int getRound() const { return _round; }
    const std::vector<HurtVo>& getHurtList() const { return _hurtList; }
    /// These two may be null.
    const HurtVo* getFirstHurtVo() const { return _hurtList.empty() ? nullptr : &_hurtList.front(); }
    const HurtVo* getFushiSkillHurtVo() const;
    /// It brings a substitute in.
    bool getIsAlternate() const;
    bool getIsRelive() const { return startsWith(HURT_TYPE::Relive); }
    bool getIsTalk() const { return startsWith(HURT_TYPE::Talk); }
    bool getShowSkillName() const { return startsWith(HURT_TYPE::ShowSkillName); }
    /// The first cast of its side's dragon.
    bool getIsFirstTime() const { return _firstTime; }

    /// Null when the record has no such unit; the three below are then false.
    Ref<HeroBattleVo> getAttacker() const { return findUnit(_attackId); }
    bool getAttackerIsArtifact() const;
    bool getAttackerIsDragon() const;
    bool getAttackerIsLeft() const;

    /// The first enemy hit that is no guard.
    std::optional<int> getTargetId() const;
    RelationHeros getRelationHeros() const;
    /// The attacker and every unit hit, with repeats.
    std::vector<int> getAttackLinkedHeros() const;
    Relation getHasRelative(int previousAttackerId) const;
    /// Hands out the hits of a hit moment, counted from 1: one on each enemy at an early moment, the rest at the last.
    std::vector<HurtVo> getHurtListByAttackIndex(int index, int count);
    /// Hands out all that no moment has had yet.
    std::vector<HurtVo> takeRemainingHurts() { return std::exchange(_remainingHurts, {}); }

    /// No row for an attack without a skill.
    ConfigRow<SkillCfg> getSkillCfg() const { return _skill; }
    bool getIsPassAction() const { return !_skill; }
    bool getShowTipsOnHeroBody() const;
    bool getHideUI() const;
    int getSkillSoundId() const;
    int getSkillSingSoundId() const;
    int getSkillMoveSoundId() const;

    /// Without one, its hits show at once.
    bool getHasSkillDisplay() const;
    /// One of defaults when it has none.
    const SkillDisplay& getDisplay() const;
    int getHitedNum() const { return getDisplay().getHitCount(); }
    std::vector<std::string> getSkillEffectList() const { return getDisplay().getEffectNames(); }
    /// Nothing when the attacker stays.
    std::optional<Vec2> getAttackMoveTargetPos() const;

    /// The seconds for which it holds the timeline, at the speed now chosen.
    double getAttackTime() const;
    /// Whether the next displayed attack may overlap it, and whether that is by the same unit.
    void setCanAddSpeed(bool canAddSpeed, bool isDouble);
    bool getCanAddSpeed() const { return _canAddSpeed; }
    void setLastAttackInRound() { _isLastInRound = true; }
    bool getLastAttackInRound() const { return _isLastInRound; }
    /// Its place in the log, from 1.
    void setAttackIndex(int index) { _attackIndex = index; }
    int getAttackIndex() const { return _attackIndex; }

private:
    Ref<HeroBattleVo> findUnit(int id) const;
    bool startsWith(HURT_TYPE type) const { return !_hurtList.empty() && _hurtList.front().is(type); }
    bool hitsEnemy(const HurtVo& hurt) const;
    bool isInstant() const;
    int chooseDisplayId() const;

    WeakRef<OneBattleDataVo> _battle;
    int _attackId = 0, _skillId = 0, _round = 0;
    std::vector<HurtVo> _hurtList, _remainingHurts;

    ConfigRow<SkillCfg> _skill;
    int _displayId = 0;
    Ref<const SkillDisplay> _display;
    bool _firstTime = false;

    int _attackIndex = 0;
    bool _isLastInRound = false, _canAddSpeed = false, _isDouble = false;
};
