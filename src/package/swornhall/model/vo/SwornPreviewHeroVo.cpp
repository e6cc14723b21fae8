/*
 * Builds a preview hero from two others: identity and growth come from the hero, gear from the
 * leader. The constructor does it all in order: own fields, initWithCfg, then one loan after
 * another. Runes, talents, equipment, vices, stones and the flag must meet configured minimums,
 * while holy equipment, gift skills, exclusive info and totem are taken over without one. A piece
 * that is too weak leaves a blank in its slot or no entry at all, depending on its kind.
 */
#include "package/swornhall/model/vo/SwornPreviewHeroVo.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroTables.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

struct EquipRule {
    int quality = 0, star = 0;
    FIELDS(quality, star)
};

// The least that a leader's gear needs.
constexpr ParamId<EquipRule> kEquipment{380};
constexpr ParamId<int> kRuneQuality{381}, kTalentLevel{382}, kViceColor{383}, kStoneQuality{384};
/// A flag needs a higher quality.
constexpr ParamId<int> kFlagQualityBelow{386};

constexpr std::array kTalentSlots{1, 2, 3};
constexpr int kExclusiveStar = 10;

}  // namespace

SwornPreviewHeroVo::SwornPreviewHeroVo(const HeroVo& hero, const HeroVo& leader, int position) {
    _id = hero.getId();
    _tid = hero.getTid();
    _step = hero.getStep();
    _star = hero.getStar();
    _level = hero.getLevel();
    // Stands between the hero's own values and the loans: it finds his template, star and level
    // set, and nothing lent yet.
    initWithCfg();

    lendRunes(leader);
    lendTalents(leader, position);
    _loadout.holyEquipIds = leader.getLoadout().holyEquipIds;
    lendEquipment(leader);
    _loadout.giftSkillList = leader.getGiftSkillList();
    lendVices(leader);
    lendStones(leader);
    if (getExclusiveInfo() && leader.getExclusiveInfo()) getExclusiveInfo()->cloneOhterInfo(*leader.getExclusiveInfo());
    _totemType = leader.getTotemType();
    _totemLv = leader.getTotemLv();
    _totemStep = leader.getTotemStep();
    lendFlag(leader);
}

void SwornPreviewHeroVo::lendRunes(const HeroVo& leader) {
    const BagModel& bag = BagController::get().getModel();
    const int quality = ConfigManager::getSystemParam(kRuneQuality);
    // Slots keep their place: with a minimum of 5, runes of quality 6 and 4 become the first id
    // and an empty one. _loadout.runeIds needs at least as many slots as the leader's list.
    std::ranges::transform(leader.getLoadout().runeIds, _loadout.runeIds.begin(), [&](const ItemId& id) {
        const Ref<ItemVo> rune = id ? bag.getItemVoById(BAG_TYPE::WAREHOUSE, id) : nullptr;
        return rune && rune->getQuality() >= quality ? id : ItemId();
    });
}

void SwornPreviewHeroVo::lendTalents(const HeroVo& leader, int position) {
    const int level = ConfigManager::getSystemParam(kTalentLevel);
    std::vector<ServerHeroTalent> talents;
    for (const int slot : kTalentSlots) {
        const auto lent = ConfigManager::getHeroSkillConfig(leader.getTalentId(slot));
        // The leader's own talent must reach the level; only then can a recast at this position
        // replace it. With a minimum of 3, a level 4 talent with recast 77 lends 77, and a level 2
        // talent lends nothing, recast or not.
        if (!lent || lent->level < level) continue;
        const int recast = SwornHallController::get().getModel().getTanlentResetInfo(leader.getId(), position, slot);
        talents.push_back({slot, recast != 0 ? recast : lent.key()});
    }
    updateTalents(talents);
}

void SwornPreviewHeroVo::lendEquipment(const HeroVo& leader) {
    const EquipRule least = ConfigManager::getSystemParam(kEquipment);
    for (const auto& [slot, equip] : leader.getLoadout().equipList) {
        Ref<HeroEquipVo>& lent = _loadout.equipList[slot];
        lent = equip;
        if (equip->getEquipId() != 0 && equip->getQuality() >= least.quality && equip->getStar() >= least.star)
            continue;
        // A blank piece takes the slot, and only the exclusive level is carried over, however weak
        // the leader's piece is.
        lent = make<HeroEquipVo>();
        lent->parseServerData({.pos = slot, .exclusive_lvl = equip->getExclusiveLv()});
    }
    calcuExclusiveAttrList();
    // The hero's own star must reach 10 as well; that the leader has his exclusive open is not
    // enough.
    _loadout.openExclusive = isPushExclusive() && getStar() >= kExclusiveStar && leader.isOpenExclusive();
}

void SwornPreviewHeroVo::lendVices(const HeroVo& leader) {
    const int color = ConfigManager::getSystemParam(kViceColor);
    // Unlike equipment, a weak vice gets no blank in its place, so its slot has no entry.
    for (const auto& [slot, vice] : leader.getLoadout().viceList)
        if (vice->getColor() >= color) _loadout.viceList[slot] = vice;
}

void SwornPreviewHeroVo::lendStones(const HeroVo& leader) {
    const int quality = ConfigManager::getSystemParam(kStoneQuality);
    _loadout.stoneList = mapped(leader.getStoneList(), [quality](const Ref<HeroStoneVo>& stone) {
        if (!stone->getIsEmpty() && stone->getQuality() >= quality) return stone;
        // The blank keeps the id and the lock state, so the list still has one stone for each of
        // the leader's, in the same order.
        const auto empty = make<HeroStoneVo>();
        empty->parseServerData({.id = stone->getId(), .lock = stone->getIsLock()});
        return empty;
    });
}

void SwornPreviewHeroVo::lendFlag(const HeroVo& leader) {
    const Ref<ItemVo>& item = leader.getFlagItemVo();
    const Ref<FlagVo> flag = leader.getFlagVo();
    // The quality must be strictly higher: with a parameter of 5, a flag of quality 5 is refused
    // and one of 6 is lent.
    if (!item || !flag || item->getQuality() <= ConfigManager::getSystemParam(kFlagQualityBelow)) return;
    const ServerHeroFlag lent{.tid = item->getTID(),
                              .lv = flag->getLv(),
                              .times = flag->getWashedNum(),
                              .attrs = flag->getRandAttrList(),
                              .recast_attrs = flag->getWashAttrList()};
    updateFlagData(&lent, leader.getId());
}
