/*
 * Turns server records into a hero's state, refilling the same object. parseServerData checks the
 * template, copies the plain fields, refills what is worn and runs initWithCfg, which loads the
 * rows, rebuilds the skills and makes a new treasure. Gifts, vices, treasure data and the flag
 * follow, and events go out at the end, when listeners can read a filled record. Equipment, vices,
 * flags and stones that the client does not know are skipped instead of failing the whole record.
 */
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/common/KnownKeys.h"
#include "package/common/KnownRows.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

void fillSlots(std::span<ItemId> slots, const std::vector<ServerWornItem>& entries) {
    // Cleared first, so a slot that the entries leave out ends up empty.
    std::ranges::fill(slots, ItemId{});
    // Position 1 fills index 0, and a position outside the span is dropped. The 1LL makes the
    // subtraction wide enough for the lowest int.
    for (const ServerWornItem& entry : entries)
        if (ItemId* slot = tryAt(slots, entry.pos - 1LL)) *slot = entry.item_id;
}

/// The record of a slot stays the same object for as long as the slot is in use.
template <class Record, class Entry, class Test>
void refillSlots(std::map<int, Ref<Record>>& slots, const std::vector<Entry>& entries, Test isInUse) {
    // Collected in a new map, so that positions missing from the entries fall away. If two entries
    // name one position, the later one wins.
    std::map<int, Ref<Record>> filled;
    for (const Entry& entry : entries) {
        if (!isInUse(entry)) continue;
        Ref<Record> record = getOr(slots, entry.pos);
        if (!record) record = make<Record>();
        record->parseServerData(entry);
        filled[entry.pos] = record;
    }
    slots = std::move(filled);
}

}  // namespace

ConfigRow<HeroCfg> HeroVo::requireTemplate(int tid) {
    const auto row = ConfigManager::getHeroConfig(tid);
    require(row, "hero_data has no config:{}", tid);
    return row;
}

void HeroVo::parseServerData(const ServerHero& hero) {
    // Looked up before the first assignment, so that an unknown template throws while the old
    // state is still whole. initWithCfg fetches the row again.
    requireTemplate(hero.hero_tid);
    _id = hero.id;
    _tid = hero.hero_tid;
    _level = hero.hero_level;
    _step = hero.hero_step;
    _star = hero.hero_star;
    _isLock = hero.is_lock == 1;
    const int skin = knownSkin(hero.fashion_id);
    // exchange stores the new skin and hands back the old one; the event itself waits until the
    // record is filled.
    const bool skinChanged = std::exchange(_fashionId, skin) != skin;
    _fashionLv = hero.fashion_lv;
    _skillFashionId = hero.skill_fashion_id;
    _skillFashionLv = hero.skill_fashion_lv;
    _totemType = hero.totem_type;
    _totemLv = hero.totem_lv;
    _totemStep = hero.totem_step;
    _destinyLv = hero.destiny;
    _loadout.openExclusive = hero.open_exclusive == 1;

    updateEquipment(hero.hero_equip_list);
    calcuExclusiveAttrList();
    fillSlots(_loadout.runeIds, hero.hero_rune_list);
    fillSlots(_loadout.holyEquipIds, hero.hero_god_list);
    updateTalents(hero.hero_talent_list);
    // Needs _tid and _star from above, and the new equipment, whose exclusive levels count in the
    // skills. It also replaces the treasure, so treasure data parsed before this call would be
    // lost.
    initWithCfg();
    const std::vector<int> changedGifts = updateGiftSkills(hero.talent_skill_list);
    updateVices(hero.vice_list);
    // Without an entry the treasure stays as initWithCfg made it, new and locked.
    if (_equipExclusiveVo && !hero.hero_treasure.empty()) _equipExclusiveVo->parseServerData(hero.hero_treasure[0]);
    // Takes the first flag whose item is known. If there is none, findIf gives null and the hero's
    // flag comes off.
    updateFlagData(findIf(hero.hero_flag, [](const ServerHeroFlag& flag) { return isKnownItem(flag.tid); }), _id);

    // Listeners run from here on (a stone announces itself). They may read this record, or drop it.
    const auto keepAlive = weak_from_this().lock();
    if (skinChanged) fireGlobalEvent(Event::Hero_Change_Fashion, hero.hero_tid);
    announceGiftChanges(changedGifts);
    updateStones(hero.hero_stone);
    // Sent last, so that its listeners also find the new stones.
    fireGlobalEvent(Event::UPDATE_HEOR_INFO, {_id});
}

void HeroVo::clearMarks() {
    _exclusiveEquipRedDocState.clear();
    _isAlternate = false;
    formationPos = 0;
}

void HeroVo::initDataByTid(int tid) {
    // Star and level stay as they are, so a caller that wants the right star-up row sets _star
    // first.
    _tid = tid;
    initWithCfg();
}

void HeroVo::initWithCfg() {
    _heroCfg = requireTemplate(_tid);
    // Matches the current star. After setStar the old row stays until this runs again.
    _heroUpStarCfg = ConfigManager::getHeroStarConfig().findIf(
        [this](const HeroStarCfg& row) { return row.hero_id == _tid && row.star == _star; });
    resetSkillList();
    // This is a new object at each call; a Ref taken earlier keeps pointing at the old treasure.
    _equipExclusiveVo = isShowExclusivieTreasure() ? make<EquipExclusiveVo>(_heroCfg->exclusive_treasure) : nullptr;
}

void HeroVo::updateEquipment(const std::vector<ServerHeroEquip>& entries) {
    refillSlots(_loadout.equipList, entries, [](const ServerHeroEquip& entry) {
        // An item of 0 is let through, so the position keeps a record even with nothing worn.
        return contains(HeroDefine::kEquipSlots, entry.pos) && (entry.item_tid == 0 || isKnownItem(entry.item_tid));
    });
}

void HeroVo::updateVices(const std::vector<ServerVice>& entries) {
    refillSlots(_loadout.viceList, entries,
                [](const ServerVice& entry) { return entry.pos > 0 && isKnownItem(entry.item_tid); });
}

void HeroVo::updateTalents(const std::vector<ServerHeroTalent>& entries) {
    _talentList.clear();
    for (const ServerHeroTalent& entry : entries) _talentList[entry.pos] = entry.talent_id;
}

std::vector<int> HeroVo::updateGiftSkills(const std::vector<ServerGiftSkill>& entries) {
    std::vector<int> changed;
    // Positions that the entries leave out keep their skill, unlike equipment or talents. A slot
    // going from 11 to 12 is reported once; a second 12 reports nothing.
    for (const auto [pos, skillId] : entries) {
        HeroGiftSlot* slot = findValue(_loadout.giftSkillList, pos);
        if (!slot) continue;
        // Kept apart from the loadout, which a preview can replace with another hero's.
        _giftSkillPos[pos] = skillId;
        if (std::exchange(slot->skillId, skillId) != skillId) changed.push_back(pos);
    }
    return changed;
}

void HeroVo::announceGiftChanges(const std::vector<int>& slots) const {
    // The event counts slots from 0, so slot 1 goes out as 0.
    for (const int slot : slots) fireGlobalEvent(Event::HERO_GIFT_CHANGE, {_id, slot - 1});
}

void HeroVo::updateStones(const std::vector<ServerStone>& entries) {
    // The map sorts by slot id, which gives stoneList its order.
    std::map<int, Ref<HeroStoneVo>> stones;
    std::vector<std::pair<Ref<HeroStoneVo>, const ServerStone*>> known;
    for (const ServerStone& entry : entries) {
        // Slot ids are checked against the stone types, as both use the same values.
        if (!contains(HeroDefine::STONE_TYPE_LIST, entry.id)) continue;
        Ref<HeroStoneVo>& stone = stones[entry.id];
        // A stone already in the list is reused and its update put off. A new one is filled at
        // once, and a repeated id finds the stone of the first entry.
        if (!stone) stone = getStoneVoById(entry.id);
        if (stone) {
            known.emplace_back(stone, &entry);
        } else {
            stone = make<HeroStoneVo>();
            stone->parseServerData(entry);
        }
    }
    // The list is settled before the first stone calls its listeners.
    _loadout.stoneList = valuesOf(stones);
    // known holds its own Refs, so a listener that changes stoneList does not disturb this loop.
    for (const auto& [stone, entry] : known) stone->updateServerData(*entry);
}

void HeroVo::updateFlagData(const ServerHeroFlag* flag, const HeroId& wearer) {
    if (!flag || flag->tid == 0) {
        _flagItemVo = nullptr;
        return;
    }
    // The same template keeps its item object, and just the flag data below is renewed.
    if (getFlagItemTid() != flag->tid) {
        const auto item = make<ItemVo>();
        item->parseServerMiniData({}, {flag->tid, 1});
        _flagItemVo = item;
    }
    // The step is the item's colour, so the item must have its template before this call.
    _flagItemVo->parseFlagData({.lv = flag->lv,
                                .step = _flagItemVo->getColor(),
                                .heroId = wearer,
                                .washedNum = flag->times,
                                .randAttrList = flag->attrs,
                                .washAttrList = flag->recast_attrs});
}
