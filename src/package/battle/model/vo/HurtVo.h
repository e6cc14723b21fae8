#pragma once

#include "base/Numbers.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/model/BattleTraits.h"

/// One hit of an attack. A value, which never changes.
class HurtVo {
public:
    HurtVo() = default;
    HurtVo(BattleHit hit, int attackId) : _hit(std::move(hit)), _attackId(attackId) {}

    int getAttackId() const { return _attackId; }
    int getHurtedId() const { return _hit.id; }
    /// The unit whose hit points and buffs it changes.
    int getUpdateId() const { return _hit.update == HURT_UPDATE_TYPE::Attack ? _attackId : _hit.id; }
    HURT_TYPE getType() const { return _hit.type; }
    HURT_UPDATE_TYPE getUpdateType() const { return _hit.update; }
    Amount getValue() const { return _hit.value; }
    /// The value as the id of a buff, a skill or a talk.
    int getValueId() const { return toInt(static_cast<double>(_hit.value)); }
    Amount getResultHp() const { return _hit.hp; }
    const std::vector<int>& getParams() const { return _hit.params; }
    /// The unit that a guard protects.
    int getHelpParterId() const { return _hit.params.empty() ? 0 : _hit.params.front(); }
    /// Empty unless it adds or removes a known buff.
    std::string getBuffName() const;
    bool getHasRelative(int unitId) const { return unitId == _attackId || unitId == _hit.id; }

    const HurtTraits& getTraits() const { return BattleDefine::getTraits(_hit.type); }
    bool getNeedPlayBeatedAction() const { return getTraits().has(HurtTraits::HurtAction); }
    bool getNeedPlayBeatedBackMove() const { return getTraits().has(HurtTraits::KnockBack); }
    bool getNeedPlayFlyEffect() const { return getTraits().has(HurtTraits::FlyTarget); }
    bool getIsAddHpType() const { return getTraits().has(HurtTraits::AddsHp); }
    bool getHasFlyTxt() const { return getTraits().has(HurtTraits::FloatingNumber); }
    bool getIsChangeHpType() const { return _hit.update != HURT_UPDATE_TYPE::No_update; }
    /// Whether the unit hit reacts, with the display's hit effect.
    bool getNeedPlayHurt() const { return _hit.update == HURT_UPDATE_TYPE::Target || is(HURT_TYPE::Shield); }
    /// Healing shows no hit effect.
    std::string fixHurtEffect(const std::string& effect) const { return getIsAddHpType() ? "" : effect; }

    bool is(HURT_TYPE type) const { return _hit.type == type; }
    bool getIsAddBuff() const { return is(HURT_TYPE::AddBuff); }
    bool getIsDelBuff() const { return is(HURT_TYPE::DelBuff); }
    bool getIsRelive() const { return is(HURT_TYPE::Relive); }
    bool getIsGodFire() const { return is(HURT_TYPE::GodFire); }
    bool getIsWards() const { return is(HURT_TYPE::Wards); }
    bool getIsAlternate() const { return is(HURT_TYPE::Alternate); }
    bool getIsHelpParter() const { return is(HURT_TYPE::Guard); }
    bool getIsTalk() const { return is(HURT_TYPE::Talk); }
    bool getShowSkillName() const { return is(HURT_TYPE::ShowSkillName); }
    bool getIsShieldBj() const { return is(HURT_TYPE::ShieldBj); }
    /// It names the skill of a magic stone, which has a banner of its own.
    bool getIsFushiSkillName() const;

private:
    BattleHit _hit;
    int _attackId = 0;
};
