#pragma once

#include "core/base/EventDispatcher.h"
#include "core/config/ConfigTable.h"
#include "package/battle/BattleProtocol.h"
#include "package/hero/model/HeroDefine.h"

class BattleBuffVo;
class HurtVo;
class OneBattleDataVo;
struct HeroModelCfg;

struct BattleHpChange {
    Amount preHp = 0, curHp = 0;
};

/// A unit that only stands for a figure, outside any battle.
struct BattleDisplayUnit {
    int id = 1;
    int pos = 1;
    Vec2 position;
    int tid = 0;
    BattleSide side = BATTLE_LEFT;
    bool showHpHead = false;
    int fashionId = 0, star = 0, fashionLv = 0;
};

/// A hero, artifact, dragon or beauty of either side: its place, model, hit points, buffs and totals.
class HeroBattleVo : public EventDispatcher {
public:
    // Fired on the unit itself.
    static constexpr EventKey<BattleHpChange> HP_Change{"HP_Change"};
    /// A one-shot buff is in the list only while this is heard.
    static constexpr EventKey<> Buff_Change{"Buff_Change"};

    explicit HeroBattleVo(const Ref<OneBattleDataVo>& battle = nullptr) : _battle(battle) {}
    /// It counts as dead until `setHp`.
    static Ref<HeroBattleVo> createVo(const BattleDisplayUnit& unit);
    /// Also for a later wave, which the unit starts without buffs.
    void parseServerData(const BattleElement& element);
    /// For the skill editor: that row of `hero_model` in place of the template's.
    void setEditorModelId(int modelId);

    int getId() const { return _element.id; }
    BattleSide getSide() const { return _element.side; }
    bool getIsLeftSide() const { return getSide() == BATTLE_LEFT; }
    int getPos() const { return _element.position; }
    int getTid() const { return _element.tid; }
    int getStar() const { return _element.star; }
    int getLev() const { return _element.level; }
    int getFashionId() const { return _element.fashion_id; }
    int getFashionLv() const { return _element.fashion_lvl; }
    int getSkillFashionId() const { return _element.skill_fashion_id; }
    bool getIsServerHero() const { return _isServerHero; }
    bool getShowHpHead() const { return _showHpHead; }

    bool getIsHero() const { return _element.type == BattleUnitKind::Hero; }
    bool getIsArtifact() const { return _element.type == BattleUnitKind::Artifact; }
    bool getIsDragon() const { return _element.type == BattleUnitKind::Dragon; }
    bool getIsBeauty() const { return _element.type == BattleUnitKind::Beauty; }
    bool getIsNormalDragon() const { return getIsDragon() && getPos() == BattleDefine::Dragon_Pos; }
    /// A hero of the dragon camp.
    bool getIsDragonHero() const { return getCamp() == CAMP::Dragon; }
    /// A substitute, whether or not it ever enters.
    bool getIsAlternate() const;
    /// A substitute that enters during the fight.
    bool getIsFromeAlternate() const { return _element.is_help; }
    /// Such a one before its entry.
    bool getIsWaitingToEnter() const { return _element.is_help && !_hasPlayAlternateAttack; }
    void setHasPlayAlternateAttack() { _hasPlayAlternateAttack = true; }

    /// Sets its home, and puts it there.
    void setOrigin(Vec2 origin) { _origin = _position = origin; }
    Vec2 getOriginPosition() const { return _origin; }
    void setPosition(Vec2 position) { _position = position; }
    Vec2 getPosition() const { return _position; }
    /// Where an attacker stands to strike it.
    Vec2 getHitedStandPosition() const;
    double getRowFrontPositionY() const;

    Amount getHp() const { return _hp; }
    Amount getStartHp() const { return _element.hp; }
    Amount getHpMax() const { return _element.max_hp.value_or(_element.hp); }
    bool getIsDied() const { return _hp <= 0; }
    void setHp(Amount hp);
    /// Takes a hit's hit points and buff.
    void setHurt(const HurtVo& hurt);
    Amount getTotalDamage() const { return _element.hurt; }
    Amount getTotalCure() const { return _element.cure; }

    /// An unknown buff is logged and not taken.
    void addBuff(int buffId, const Ref<HeroBattleVo>& caster = nullptr);
    void delBuff(int buffId);
    /// In the order in which they first came.
    const std::vector<Ref<BattleBuffVo>>& getBuffList() const { return _buffList; }

    /// Empty for a unit without a body.
    std::string getResName() const;
    /// Empty unless it is an artifact with a known model.
    std::string getArtifactName() const;
    std::vector<std::string> getActionList() const;
    std::string getDefaultAttackAction() const;
    double getHeroModelHeight() const;
    double getModelScale() const;
    double getStandTimeScale() const;

    /// Null for an artifact, a beauty and an unknown template; the getters below then give empty answers.
    Ref<HeroVo> getHeroLocalData() const;
    std::string getHeroName() const;
    std::string getHeroNameHasSide() const;
    std::string getHeroCampIcon() const;
    int getHeadIcon() const;
    std::optional<JOB> getJob() const;
    std::optional<CAMP> getCamp() const;

private:
    bool hasBody() const { return !getIsArtifact() && !getIsBeauty(); }
    void chooseModel();

    WeakRef<OneBattleDataVo> _battle;
    BattleElement _element{.id = 1};
    Amount _hp = 0;
    Vec2 _origin, _position;
    bool _isServerHero = false;
    bool _showHpHead = true;
    bool _hasPlayAlternateAttack = false;
    std::vector<Ref<BattleBuffVo>> _buffList;
    ConfigRow<HeroModelCfg> _modelCfg;
    mutable Ref<HeroVo> _heroLocalData;
};
