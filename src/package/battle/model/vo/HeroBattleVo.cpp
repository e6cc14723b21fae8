/*
 * Holds the changing state of one unit in a fight: its hp and its buffs. A unit is filled from a
 * server record, or by createVo from a display description that is turned into such a record.
 * During play setHurt applies each hit, and changes are announced by events for listeners to pick
 * up.
 */
#include "package/battle/model/vo/HeroBattleVo.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HurtVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/formation/model/FormationDefine.h"

namespace {
constexpr int kDefaultTid = 30508;
}

Ref<HeroBattleVo> HeroBattleVo::createVo(const BattleDisplayUnit& display) {
    const auto unit = make<HeroBattleVo>();
    unit->parseServerData({.id = display.id,
                           .side = display.side,
                           .position = display.pos,
                           .tid = display.tid,
                           .star = display.star,
                           .fashion_id = display.fashionId,
                           .fashion_lvl = display.fashionLv});
    unit->setOrigin(display.position);
    // This has to follow parseServerData, which sets the flag to true.
    unit->_isServerHero = false;
    unit->_showHpHead = display.showHpHead;
    return unit;
}

void HeroBattleVo::parseServerData(const BattleElement& element) {
    _element = element;
    // The default goes into the unit's own copy, before chooseModel runs.
    if (_element.tid <= 0) _element.tid = kDefaultTid;
    _hp = element.hp;
    _isServerHero = true;
    _buffList.clear();
    _heroLocalData = nullptr;
    chooseModel();
}

bool HeroBattleVo::getIsAlternate() const {
    return _element.is_help || FormationDefine::getIsAlternatePos(getPos());
}

Vec2 HeroBattleVo::getHitedStandPosition() const {
    return _origin + Vec2{getIsLeftSide() ? BattleDefine::HITED_OFFSET_X : -BattleDefine::HITED_OFFSET_X, -5};
}

double HeroBattleVo::getRowFrontPositionY() const {
    // Positions count from 1 and repeat by threes: 1 and 4 give index 0, 3 gives 2. floorMod keeps
    // the index in range even for position 0, which gives 2.
    return at(BattleDefine::BATTLESCENE_ROW_Y, floorMod(getPos() - 1, 3));
}

void HeroBattleVo::setHp(Amount hp) {
    // Braced arguments are evaluated from left to right, so the event carries the old hp and then
    // the new, and `_hp` is already updated when listeners run. An equal value sends nothing.
    if (hp != _hp) dispatchEvent(HP_Change, {std::exchange(_hp, hp), hp});
}

void HeroBattleVo::setHurt(const HurtVo& hurt) {
    // Dragons and artifacts take neither hp changes nor buffs from hits.
    if (getIsDragon() || getIsArtifact()) return;
    if (hurt.getIsChangeHpType()) setHp(hurt.getResultHp());
    if (hurt.getIsAddBuff()) {
        const Ref<OneBattleDataVo> battle = _battle.lock();
        // If the battle is gone the caster is null, and addBuff then uses no skin.
        addBuff(hurt.getValueId(), battle ? battle->getHeroVo(hurt.getAttackId()) : nullptr);
    } else if (hurt.getIsDelBuff()) {
        delBuff(hurt.getValueId());
    }
}

void HeroBattleVo::addBuff(int buffId, const Ref<HeroBattleVo>& caster) {
    const auto cfg = ConfigManager::getBuffCfg(buffId);
    if (!cfg) return logError("has no buff config, buffId:{}", buffId);

    const int skin = caster ? caster->getSkillFashionId() : 0;
    if (const auto* held = findBy(_buffList, &BattleBuffVo::getId, buffId))
        (*held)->addStack(skin);
    else
        _buffList.push_back(make<BattleBuffVo>(cfg, skin));
    // The event goes out before auto-deleting buffs are dropped, so listeners can still see such a
    // buff once. Their removal sends no event of its own.
    dispatchEvent(Buff_Change);
    std::erase_if(_buffList, std::mem_fn(&BattleBuffVo::getAutoDel));
}

void HeroBattleVo::delBuff(int buffId) {
    const auto* held = findBy(_buffList, &BattleBuffVo::getId, buffId);
    if (!held) return;
    // The counter buff loses one stack and stays listed, even at 0.
    if (buffId == BattleBuffVo::kCounterBuffId)
        (*held)->setCount((*held)->getCount() - 1);
    else
        std::erase(_buffList, Ref<BattleBuffVo>(*held));
    dispatchEvent(Buff_Change);
}
