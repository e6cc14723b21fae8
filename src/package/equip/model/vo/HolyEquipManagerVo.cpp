/*
 * Fills a loadout from the server's record and compares it with pieces and heroes.
 */
#include "package/equip/model/vo/HolyEquipManagerVo.h"

#include "base/Ranges.h"
#include "package/equip/EquipProtocol.h"
#include "package/hero/model/vo/HeroVo.h"

void HolyEquipManagerVo::parseServerData(const ServerHolyPlan& plan) {
    _id = plan.id;
    _name = plan.name;
    _godList = {};
    // Position 1 goes to index 0. Positions outside the four slots and unset ids are skipped,
    // which leaves those slots empty.
    for (const ServerHolyPlanSlot& slot : plan.god_list)
        if (ItemId* held = tryAt(_godList, slot.pos - 1LL); held && slot.god_id) *held = slot.god_id;
}

std::string HolyEquipManagerVo::getName() const {
    return _name.empty() ? std::to_string(_id) : _name;
}

bool HolyEquipManagerVo::isEmpty() const {
    return _godList == GodList{};
}

bool HolyEquipManagerVo::isHasEquipId(const ItemId& itemId) const {
    return contains(_godList, itemId);
}

bool HolyEquipManagerVo::isWornBy(const HeroVo& hero) const {
    // Without this, an empty loadout would match a hero who wears nothing.
    if (isEmpty()) return false;
    return std::ranges::all_of(HeroDefine::kHolyEquipSlots, [&](int slot) {
        const ItemId worn = hero.getHolyEquipId(slot), &held = _godList[static_cast<std::size_t>(slot - 1)];
        // Two unset ids count as equal, whatever form they have.
        return worn == held || (!worn && !held);
    });
}
