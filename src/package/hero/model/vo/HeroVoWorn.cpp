/*
 * Answers what a hero wears: equipment, runes and holy equipment. Equipment objects sit in the
 * loadout itself, while runes and holy equipment are kept there as item ids, whose items are
 * looked up in the bag at each call. For a hero that isPeachSwornHero() accepts, a rune from the
 * sworn hall goes before the hero's own. Positions count from 1, and 0 stands for not worn.
 */
#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroRuneVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

/// 0 when no slot holds the item.
int slotHolding(std::span<const ItemId> slots, const ItemId& itemId) {
    // An empty id is turned away first, since it would otherwise match an empty slot. The -1 for
    // no match becomes 0, and index 0 becomes position 1.
    return itemId ? indexOf(slots, itemId).value_or(-1) + 1 : 0;
}

Ref<ItemVo> wornRune(const ItemId& itemId) {
    return itemId ? BagController::get().getModel().getItemVoById(BAG_TYPE::WAREHOUSE, itemId) : nullptr;
}

}  // namespace

Ref<HeroEquipVo> HeroVo::getEquip(int position) const {
    return getOr(_loadout.equipList, position);
}

int HeroVo::getEquipTid(int position) const {
    const auto* equip = findValue(_loadout.equipList, position);
    return equip && *equip ? (*equip)->getEquipId() : 0;
}

Ref<HeroEquipVo> HeroVo::getEquipByTid(int tid) const {
    for (const auto& [position, equip] : _loadout.equipList)
        if (equip->getEquipId() == tid) return equip;
    return nullptr;
}

bool HeroVo::isPushExclusive() const {
    return _heroCfg->exclusive_open == 1;
}

// Starts from an empty sum, so repeated calls do not add up. Level 0 counts and only negative
// levels are left out. The result is stored, so this has to run again after the equipment changes.
void HeroVo::calcuExclusiveAttrList() {
    _exclusiveAttrList = {};
    for (const auto& [position, equip] : _loadout.equipList)
        if (equip->getExclusiveLv() >= 0) _exclusiveAttrList.add(equip->getExclusiveActAttr());
}

Ref<ItemVo> HeroVo::getRuneVoByPos(int position) const {
    const ItemId* itemId = tryAt(_loadout.runeIds, position - 1LL);
    if (!itemId) return nullptr;
    // The hall is asked only for positions that exist in runeIds. When it has no rune for the
    // position, the hero's own is used.
    if (isPeachSwornHero())
        if (Ref<ItemVo> lent = SwornHallController::get().getModel().getRuneInfo(_id, position)) return lent;
    return wornRune(*itemId);
}

Ref<ItemVo> HeroVo::getRuneVoById(const ItemId& itemId) const {
    // For a sworn hero the id only serves to find the position, so the rune returned may be a lent
    // one with another id. For other heroes the id is not compared with the slots, so a warehouse
    // rune is found even if this hero does not wear it.
    return isPeachSwornHero() ? getRuneVoByPos(getRunePosById(itemId)) : wornRune(itemId);
}

int HeroVo::getRunePosById(const ItemId& itemId) const {
    return slotHolding(_loadout.runeIds, itemId);
}

std::optional<HeroRuneInfo> HeroVo::getRuneInfoByPos(int position) const {
    const Ref<ItemVo> rune = getRuneVoByPos(position);
    if (!rune) return std::nullopt;
    // A rune item without rune data still gives a record, with a default RuneInfo.
    return HeroRuneInfo{position, rune->getTID(), rune->getItemRune().value_or(RuneInfo{})};
}

ItemId HeroVo::getHolyEquipId(int position) const {
    return atOr(_loadout.holyEquipIds, position - 1LL);
}

Ref<ItemVo> HeroVo::getHolyEquipVoByPos(int position) const {
    const ItemId* itemId = tryAt(_loadout.holyEquipIds, position - 1LL);
    return itemId ? getHolyEquipVoById(*itemId) : nullptr;
}

Ref<ItemVo> HeroVo::getHolyEquipVoById(const ItemId& itemId) const {
    return itemId ? BagController::get().getModel().getItemVoById(BAG_TYPE::HOlYEQUIP, itemId) : nullptr;
}

int HeroVo::getHolyEquipPosById(const ItemId& itemId) const {
    return slotHolding(_loadout.holyEquipIds, itemId);
}

std::optional<HeroHolyEquipInfo> HeroVo::getHolyEquipInfoByPos(int position) const {
    const Ref<ItemVo> piece = getHolyEquipVoByPos(position);
    if (!piece) return std::nullopt;
    return HeroHolyEquipInfo{position, piece->getTID(), {piece->getItemGod()}};
}

bool HeroVo::hasHolyEquip() const {
    // Empty slots are held as empty ids, so the length of the list would not tell.
    return std::ranges::any_of(_loadout.holyEquipIds, [](const ItemId& id) { return static_cast<bool>(id); });
}
