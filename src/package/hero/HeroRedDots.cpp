/*
 * Decides whether a hero gets a red dot, the hint that something can be raised, filled or
 * unlocked. `checkIsShowHeroBagRed` asks the widest question: it joins the growth and add-on
 * checks, which count only in the main formation, with skins and destiny, which count outside it
 * too. The narrower checks can also be asked one by one, so several repeat the test for peach
 * sworn heroes. No answer is stored here; each is worked out anew from the hero, the bag, the
 * roster and the models of other controllers.
 */
#include "package/hero/HeroRedDots.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/model/FashionModel.h"
#include "package/formation/model/FormationDefine.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/hero/AddOnGates.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

/// Exclusive equipment, the treasure and destiny all begin here.
constexpr int kAwakenedStar = 10;
constexpr int kTreasurePlayerLevel = 170;
// A free talent slot other than these two raises no dot.
constexpr std::array kHintedTalentSlots{1, 2};
constexpr std::array kGemSlots{1, 2, 3, 4};

BagModel& bag() {
    return BagController::get().getModel();
}

// An empty cost counts as no upgrade, not as a free one. `checkDestinyRedDoc` does not go through
// this helper and tests `next_lvl` instead.
bool canPayForUpgrade(const ItemCounts& cost) {
    return !cost.empty() && isCostHeld(cost, Holdings::count);
}

bool bagHas(ITEM_TYPE type, int subType) {
    return bag().getBagHasItemByType(type, subType);
}

// Talent id 0 marks an empty slot. A slot without an unlock star never counts as free; with an
// unlock star of 6, a hero of star 6 passes and one of star 5 does not.
bool hasFreeTalentSlot(const HeroVo& hero) {
    return std::ranges::any_of(kHintedTalentSlots, [&](int slot) {
        const std::optional<int> star = HeroCalculate::getTalentUnlockStar(slot);
        return hero.getTalentId(slot) == 0 && star && hero.getStar() >= *star;
    });
}

// Works on the template, so heroes that share one get the same answer.
bool hasSkinRedDot(int tid) {
    const FashionModel& skins = FashionController::get().getModel();
    return skins.getCanUpLvRedById(tid) || skins.getCanActivateSkinRedById(tid) ||
           skins.getSkillFashionUpLvRedById(tid);
}

bool hasGrowthRedDot(const HeroVo& hero) {
    using namespace HeroCalculate;
    for (const int slot : HeroDefine::kEquipSlots)
        if (hasBetterEquip(hero, slot)) return true;
    const HeroId& id = hero.getId();
    // Once the model reports the talent dot as shown for this hero, a free slot no longer counts.
    // The equipment check above and the level, step and star checks below ignore that flag.
    if (!HeroDetailController::get().getModel().getHasShowRedDot(HeroDefine::RED_DOT_TYPE::TALENT, id) &&
        hasFreeTalentSlot(hero))
        return true;
    return calCanUpLv(id) || calCanUpStep(id) || calCanUpStar(id);
}

bool hasAddOnRedDot(const HeroVo& hero) {
    using namespace HeroRedDots;
    if (checkHolyEquipRedDoc(hero) || checkExclusiveRedDoc(hero) || checkViceRedDoc(hero) ||
        getExclusiveEquipRedDoc(hero))
        return true;
    // The lottery question is put without a hero, so it can light the dot even when no slot of
    // this hero has a stone to gain.
    if (FuncOpenController::get().isFuncOpen2(Func_ID_MagicStone, &hero) &&
        (HeroStoneController::get().getModel().isShowStoneLotteryRedDod() || checkStoneRedDoc(hero)))
        return true;
    return HeroCompanionController::get().getModel().isHeroCanEquipTotem(hero.getId()) || getCanEquipFlag(hero) ||
           getEquipFlagCanLvup(hero);
}

bool isExclusiveEquipGemRedDoc(const HeroVo& hero) {
    return !hero.isEquipExclusiveLock() &&
           std::ranges::any_of(kGemSlots, [&](int slot) { return HeroRedDots::checkGemRedDocByIndex(hero, slot); });
}

/// Without one, whether the bag has a vice general of the hero's camp.
bool checkHasVice(const HeroVo& hero) {
    if (hero.getVice()) return false;
    const auto generals = bag().getAllBagItemBySubType(ITEM_TYPE::VICE_HERO, static_cast<int>(hero.getCamp()));
    // `all_of` is true for an empty list, so no generals means no dot, and chips alone mean none
    // either. One item that is not a chip is enough.
    return !std::ranges::all_of(generals, &ItemVo::isViceChip);
}

// Needs a vice, while `checkHasVice` needs its absence, so at most one of the two holds.
bool checkViceUpgrade(const HeroVo& hero) {
    const Ref<ViceVo> vice = hero.getVice();
    return vice && canPayForUpgrade(vice->getUpgradeCost());
}

/// Whether the bag has a stone for an empty slot, or a better one than that which fills it.
bool getStoneRedById(const HeroVo& hero, int slotId) {
    const Ref<HeroStoneVo> worn = hero.getStoneVoById(slotId);
    // Null and empty are different cases: without a record for the slot there is no dot, while a
    // record that reports itself empty can be filled.
    if (!worn || hero.isPeachSwornHero()) return false;
    if (worn->getIsEmpty())
        return std::ranges::any_of(hero.getCanWearStoneTypeList(),
                                   [](int type) { return bagHas(ITEM_TYPE::FuShi, type); });
    // Compares stones of the worn type only, and strictly: against a worn value of 100, another
    // 100 gives no dot and 101 does.
    return std::ranges::any_of(
        bag().getAllBagItemBySubType(ITEM_TYPE::FuShi, worn->getStoneType()),
        [&](const Ref<ItemVo>& stone) { return stone->getFushiFight() > worn->getFushiFight(); });
}

}  // namespace

namespace HeroRedDots {

bool checkIsShowHeroBagRed(const HeroVo& hero) {
    if (hero.isPeachSwornHero()) return false;
    // Testing the formation first spares other heroes the long growth and add-on checks.
    if (hero.isFormation(Formation_Type::Main) && (hasGrowthRedDot(hero) || hasAddOnRedDot(hero))) return true;
    return hasSkinRedDot(hero.getTid()) || checkDestinyRedDoc(hero);
}

bool checkHolyEquipRedDoc(const HeroVo& hero) {
    // The slot number doubles as the item's sub type. A filled slot is passed over, whatever the
    // bag holds.
    const auto canFill = [&](int slot) { return !hero.getHolyEquipId(slot) && bagHas(ITEM_TYPE::EQUIP_UP, slot); };
    return hero.isHolyEquipOpen() && std::ranges::any_of(HeroDefine::kHolyEquipSlots, canFill);
}

// Star, push and open state are tested here and not in `checkEquipExclusiveByPos`, so a caller
// that asks about a single slot gets an answer without them.
bool checkExclusiveRedDoc(const HeroVo& hero) {
    return hero.getStar() >= kAwakenedStar && hero.isPushExclusive() && hero.isOpenExclusive() &&
           std::ranges::any_of(HeroDefine::kEquipSlots, [&](int slot) { return checkEquipExclusiveByPos(hero, slot); });
}

bool checkEquipExclusiveByPos(const HeroVo& hero, int position) {
    const Ref<HeroEquipVo> equip = hero.getEquip(position);
    if (!equip || hero.isPeachSwornHero()) return false;
    const int level = equip->getExclusiveLv();
    // Only a level below 0, the state before activation, makes the roster search worthwhile. The
    // hero is excluded from it, so it cannot serve as its own material.
    const bool hasCampHero =
        level < 0 &&
        !roster().getHeroListByStarCamp(ExclusiveRules::kMaterialStar, hero.getCamp(), {hero.getId()}).empty();
    return ExclusiveRules::hasRedDot(level, equip->getEquipId(), hasCampHero, Holdings::count);
}

// Four reasons share the gates on player level, visibility and star, so at player level 169 none
// of them counts. The last reason does not depend on the hero.
bool getExclusiveEquipRedDoc(const HeroVo& hero) {
    return KingData::get().getLevel() >= kTreasurePlayerLevel && hero.isShowExclusivieTreasure() &&
           hero.getStar() >= kAwakenedStar &&
           (isExclusiveEquipUnLockRedDoc(hero) || isExclusiveEquipUpgradeRedDoc(hero) ||
            isExclusiveEquipGemRedDoc(hero) || HeroStoneController::get().getModel().hasFressTimes());
}

bool isExclusiveEquipUnLockRedDoc(const HeroVo& hero) {
    const Ref<EquipExclusiveVo>& treasure = hero.getExclusiveInfo();
    if (!treasure || !treasure->isLock() || hero.isTreasureDotSeen(HeroVo::TreasureDot::Unlock)) return false;
    return std::ranges::all_of(treasure->getUnlockCost(), [&](const ExclusiveHeroCostCfg& need) {
        const std::vector<HeroId> self{hero.getId()};
        // A template of 0 stands for any hero of this hero's camp with the needed star. Both
        // searches leave the hero itself out, so a need of 2 takes two others.
        const HeroList heroes = need.tid != 0 ? roster().getHeroListByTidStar(need.tid, need.star, self)
                                              : roster().getHeroListByStarCamp(need.star, hero.getCamp(), self);
        return std::ssize(heroes) >= need.num;
    });
}

// The lock test has to stay in front: the last operand reads through the exclusive info without a
// null test, so an unlocked state must imply that the info exists.
bool isExclusiveEquipUpgradeRedDoc(const HeroVo& hero) {
    return !hero.isEquipExclusiveLock() && !hero.isTreasureDotSeen(HeroVo::TreasureDot::Upgrade) &&
           canPayForUpgrade(hero.getExclusiveInfo()->getUpgradeCost());
}

bool checkGemRedDocByIndex(const HeroVo& hero, int gemSlot) {
    const Ref<EquipExclusiveVo>& treasure = hero.getExclusiveInfo();
    if (!treasure || !treasure->isOpenEquip(gemSlot) || hero.isPeachSwornHero() ||
        hero.isTreasureDotSeen(HeroVo::TreasureDot::Gem, gemSlot))
        return false;
    const auto subTypeOf = [](int tid) { return ConfigManager::getGemEquipCfg(tid)->sub_type; };
    const int setTid = treasure->getEquipId(gemSlot);
    return std::ranges::any_of(bag().getBagItemListByType(ITEM_TYPE::Exclusive_Equip), [&](const Ref<ItemVo>& gem) {
        // Nothing is set in this slot, so one gem that `isSameGem` does not match is enough.
        if (setTid == 0) return !treasure->isSameGem(gemSlot, gem->getTID());
        // A higher template id counts as the better gem, but only within one sub type. With id 5
        // set, a 6 of the same sub type gives a dot, a 5 or 4 does not. Comparing ids first saves
        // the table lookups for the rest.
        return gem->getTID() > setTid && subTypeOf(gem->getTID()) == subTypeOf(setTid);
    });
}

bool checkViceRedDoc(const HeroVo& hero) {
    return FuncOpenController::get().isFuncOpen(Fuic_ID_VICE_HEOR) && !hero.isPeachSwornHero() &&
           hero.getStar() >= ConfigManager::getSystemParam(AddOnGates::kViceStar) &&
           (checkHasVice(hero) || checkViceUpgrade(hero));
}

// Adds the per-slot switch of the stone model to `getStoneRedById`. `checkStoneRedDoc` comes
// through here, so a slot switched off there does not light the hero's dot either.
bool getStoneRedById2(const HeroVo& hero, int slotId) {
    return !HeroStoneController::get().getModel().getStoneIsNotShowRed(hero.getId(), slotId) &&
           getStoneRedById(hero, slotId);
}

bool checkStoneRedDoc(const HeroVo& hero) {
    return std::ranges::any_of(HeroDefine::STONE_TYPE_LIST, [&](int slotId) { return getStoneRedById2(hero, slotId); });
}

bool getCanEquipFlag(const HeroVo& hero) {
    if (hero.getFlagItemVo()) return false;
    const HeroVo::AddOnState state = hero.getFlagStateData();
    // Any flag in the bag will do, as no sub type is asked for.
    return state.shown && state.unlocked && bag().getBagHasItemByType(ITEM_TYPE::Flag);
}

bool getEquipFlagCanLvup(const HeroVo& hero) {
    const Ref<FlagVo> flag = hero.getFlagVo();
    return flag && flag->isLvupMaterialEnough();
}

bool checkDestinyRedDoc(const HeroVo& hero) {
    if (hero.getStar() < kAwakenedStar || !ConfigManager::getHeroDestinyCfg(hero.getTid())) return false;
    // Levels count from 0, so a hero whose destiny was never raised is looked up under 0. A
    // `next_lvl` of 0 marks the end, where the dot stays off whatever the player holds.
    const auto level = ConfigManager::getHeroDestinyLvCfg(hero.getDestinyLv());
    return level && level->next_lvl != 0 && isCostHeld(level->cost, Holdings::count);
}

}  // namespace HeroRedDots
