/*
 * Holds the loadouts that the server sends and answers which hero wears one or which loadout holds
 * a piece. Wearers are not stored: each question compares the loadouts with the roster's heroes as
 * they are now. The lookups return pointers into the list, which parseServerData clears, extends
 * and sorts.
 */
#include "package/equip/model/EquipModel.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/equip/EquipProtocol.h"
#include "package/hero/Roster.h"

void EquipModel::parseServerData(const std::vector<ServerHolyPlan>& plans, PlanList kind) {
    if (kind == PlanList::Full) {
        _plans.clear();
        _sellStars = _sellSteps = {1};
    }
    for (const ServerHolyPlan& plan : plans) {
        // A known number is overwritten in place and a new one appended, so a Changed list leaves
        // the loadouts it does not mention as they were.
        HolyEquipManagerVo* known = findBy(_plans, &HolyEquipManagerVo::getId, plan.id);
        (known ? *known : _plans.emplace_back()).parseServerData(plan);
    }
    // Appended loadouts may come out of order, and the list is promised by number.
    sortBy(_plans, &HolyEquipManagerVo::getId);
}

const HolyEquipManagerVo* EquipModel::getHolyEquipManagerVoById(int id) const {
    return findBy(_plans, &HolyEquipManagerVo::getId, id);
}

const HolyEquipManagerVo* EquipModel::getHolyEquipManagerVoByHeroId(const HeroId& heroId) const {
    const Ref<HeroVo> hero = findHero(heroId);
    return hero ? findIf(_plans, [&](const HolyEquipManagerVo& plan) { return plan.isWornBy(*hero); }) : nullptr;
}

const HolyEquipManagerVo* EquipModel::getHolyEquipManagerVoByEquipId(const ItemId& itemId) const {
    return findIf(_plans, [&](const HolyEquipManagerVo& plan) { return plan.isHasEquipId(itemId); });
}

Ref<HeroVo> EquipModel::getHeroByHolyEquipManagerVo(const HolyEquipManagerVo& plan) {
    const HeroList heroes = roster().getHeroList();
    const Ref<HeroVo>* wearer = findIf(heroes, [&](const Ref<HeroVo>& hero) { return plan.isWornBy(*hero); });
    return wearer ? *wearer : nullptr;
}

Ref<ItemVo> findHolyEquip(const ItemId& itemId) {
    if (!itemId) return nullptr;
    const BagModel& bag = BagController::get().getModel();
    const Ref<ItemVo> inBag = bag.getBagItemVoById(itemId);
    return inBag ? inBag : bag.getItemVoById(BAG_TYPE::HOlYEQUIP, itemId);
}

Ref<HeroVo> findOtherWearer(const HolyEquipManagerVo& plan, int slot, const HeroId& hero) {
    // Slots count from 1, the array from 0. An empty slot ends the search, or heroes with nothing
    // in that slot would match it.
    const ItemId& held = at(plan.getGodList(), slot - 1);
    if (!held) return nullptr;
    const HeroList heroes = roster().getHeroList();
    const Ref<HeroVo>* wearer = findIf(heroes, [&](const Ref<HeroVo>& other) {
        return other->getId() != hero && other->getHolyEquipId(slot) == held;
    });
    return wearer ? *wearer : nullptr;
}
