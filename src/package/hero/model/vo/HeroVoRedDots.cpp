/*
 * Decides whether a hero gets a red dot, the hint that the player can improve something now.
 * checkIsShowHeroBagRed is the widest question and joins growth, add-ons, skins and destiny;
 * narrower checks answer for a single slot or feature. They mostly test level, star and opened
 * functions first and then look at what the bag or the roster holds. Results are not stored, so
 * they follow the holdings at each call. The hero itself remembers just the treasure dots already
 * seen, until clearMarks empties that set.
 */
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

struct HolyEquipGate {
    int playerLevel = 0, worldLevel = 0, star = 0;
    FIELDS(playerLevel, worldLevel, star)
};

/// Passing either gate is enough.
constexpr ParamId<std::vector<HolyEquipGate>> kHolyEquipGates{220};
constexpr ParamId<int> kViceStar{334};

/// Exclusive equipment, the treasure and destiny all begin here.
constexpr int kAwakenedStar = 10;
/// Activating an exclusive slot consumes a hero of this star.
constexpr int kActivationHeroStar = 5;
constexpr int kTreasurePlayerLevel = 170;
constexpr std::array kHintedTalentSlots{1, 2};
constexpr std::array kGemSlots{1, 2, 3, 4};

BagModel& bag() {
    return BagController::get().getModel();
}

bool canPayForUpgrade(const ItemCounts& cost) {
    // An empty cost stands for no upgrade to pay for and must not light a dot, so it is refused
    // before the holdings are asked.
    return !cost.empty() && isCostHeld(cost, Holdings::count);
}

bool bagHas(ITEM_TYPE type, int subType) {
    return bag().getBagHasItemByType(type, subType);
}

bool hasFreeTalentSlot(const HeroVo& hero) {
    return std::ranges::any_of(kHintedTalentSlots, [&](int slot) {
        // A slot without an unlock star never counts. If slot 2 unlocks at star 7, a star 7 hero
        // with no talent there has a free slot.
        const std::optional<int> star = HeroCalculate::getTalentUnlockStar(slot);
        return hero.getTalentId(slot) == 0 && star && hero.getStar() >= *star;
    });
}

bool hasSkinRedDot(int tid) {
    const FashionModel& skins = FashionController::get().getModel();
    return skins.getCanUpLvRedById(tid) || skins.getCanActivateSkinRedById(tid) ||
           skins.getSkillFashionUpLvRedById(tid);
}

}  // namespace

bool HeroVo::checkIsShowHeroBagRed() const {
    // A peach-sworn hero shows no dot here, whatever else holds. Several slot checks repeat the
    // test because they can be asked directly.
    if (isPeachSwornHero()) return false;
    // Growth and add-ons count just for heroes in the main line-up; skins and destiny count for a
    // hero outside it too.
    if (isFormation(Formation_Type::Main) && (hasGrowthRedDot() || hasAddOnRedDot())) return true;
    return hasSkinRedDot(_tid) || checkDestinyRedDoc();
}

bool HeroVo::hasGrowthRedDot() const {
    using namespace HeroCalculate;
    for (const int slot : HeroDefine::kEquipSlots)
        if (hasBetterEquip(*this, slot)) return true;
    // Once the detail model has noted the talent dot as shown for this hero, a free slot no longer
    // lights it.
    if (!HeroDetailController::get().getModel().getHasShowRedDot(HeroDefine::RED_DOT_TYPE::TALENT, _id) &&
        hasFreeTalentSlot(*this))
        return true;
    return calCanUpLv(_id) || calCanUpStep(_id) || calCanUpStar(_id);
}

bool HeroVo::hasAddOnRedDot() const {
    if (checkHolyEquipRedDoc() || checkExclusiveRedDoc() || checkViceRedDoc() || getExclusiveEquipRedDoc()) return true;
    // isFuncOpen2 is given the hero as a Ref, and refOf is called with a non-const reference,
    // hence the cast in a const method.
    const Ref<HeroVo> self = refOf(const_cast<HeroVo&>(*this));
    if (FuncOpenController::get().isFuncOpen2(Func_ID_MagicStone, self) &&
        (HeroStoneController::get().getModel().isShowStoneLotteryRedDod() || checkStoneRedDoc()))
        return true;
    return HeroCompanionController::get().getModel().isHeroCanEquipTotem(_id) || getCanEquipFlag() ||
           getEquipFlagCanLvup();
}

bool HeroVo::isHolyEquipOpen(int firstGate) const {
    const KingData& king = KingData::get();
    const auto isPassed = [&](const HolyEquipGate& gate) {
        return king.getLevel() >= gate.playerLevel && king.getWorldLevel() >= gate.worldLevel && _star >= gate.star;
    };
    const std::vector<HolyEquipGate> gates = ConfigManager::getSystemParam(kHolyEquipGates);
    return std::ranges::any_of(gates | std::views::drop(firstGate), isPassed);
}

bool HeroVo::checkHolyEquipRedDoc() const {
    // The slot number is also the bag's sub type: an empty slot 3 looks for an item of sub type 3.
    // Filled slots are not compared with better items.
    const auto canFill = [this](int slot) { return !getHolyEquipId(slot) && bagHas(ITEM_TYPE::EQUIP_UP, slot); };
    return isHolyEquipOpen() && std::ranges::any_of(HeroDefine::kHolyEquipSlots, canFill);
}

bool HeroVo::checkExclusiveRedDoc() const {
    // All three conditions must hold, and then one slot with something to do is enough.
    return _star >= kAwakenedStar && isPushExclusive() && isOpenExclusive() &&
           std::ranges::any_of(HeroDefine::kEquipSlots, [this](int slot) { return checkEquipExclusiveByPos(slot); });
}

bool HeroVo::checkEquipExclusiveByPos(int position) const {
    const Ref<HeroEquipVo> equip = getEquip(position);
    if (!equip || isPeachSwornHero()) return false;
    const int level = equip->getExclusiveLv();
    // A level below 0 is a slot not yet activated. Just then is a hero of the activation star and
    // the same camp looked for, and the roster search is skipped for the other levels.
    const bool hasCampHero =
        level < 0 && !roster().getHeroListByStarCamp(kActivationHeroStar, getCamp(), {_id}).empty();
    return ExclusiveRules::hasRedDot(level, equip->getEquipId(), hasCampHero, Holdings::count);
}

bool HeroVo::getExclusiveEquipRedDoc() const {
    // Player level, treasure and star must all fit first. After that, free draws alone light the
    // dot, even when unlock, upgrade and gems have nothing to offer.
    return KingData::get().getLevel() >= kTreasurePlayerLevel && isShowExclusivieTreasure() && _star >= kAwakenedStar &&
           (isExclusiveEquipUnLockRedDoc() || isExclusiveEquipUpgradeRedDoc() || isExclusiveEquipGemRedDoc() ||
            HeroStoneController::get().getModel().hasFressTimes());
}

void HeroVo::clearMarks() {
    _exclusiveEquipRedDocState.clear();
    _isAlternate = false;
    formationPos = 0;
}

void HeroVo::setExclusiveEquipRedDocInvalid(TreasureDot dot, int gemSlot) {
    // The gem slot matters for gem dots alone. The other kinds are stored under 0, the default
    // that isTreasureDotOff looks for.
    _exclusiveEquipRedDocState.emplace(dot, dot == TreasureDot::Gem ? gemSlot : 0);
}

bool HeroVo::isTreasureDotOff(TreasureDot dot, int gemSlot) const {
    // A hero without a treasure counts as off, so callers may use _equipExclusiveVo once this has
    // answered false.
    return !_equipExclusiveVo || _exclusiveEquipRedDocState.contains({dot, gemSlot});
}

bool HeroVo::isExclusiveEquipUnLockRedDoc() const {
    // The order matters: the first test rules out a null treasure before its cost is read.
    if (isTreasureDotOff(TreasureDot::Unlock) || !isEquipExclusiveLock()) return false;
    // Each need must be met. One with a tid asks for that template at the given star, and one with
    // tid 0 accepts the hero's own camp at that star.
    return std::ranges::all_of(_equipExclusiveVo->getUnlockCost(), [this](const ExclusiveHeroCostCfg& need) {
        const HeroList heroes = need.tid != 0 ? roster().getHeroListByTidStar(need.tid, need.star)
                                              : roster().getHeroListByStarCamp(need.star, getCamp());
        // The hero cannot be spent on its own treasure. If two are needed and the roster has this
        // hero and one other, the count is 1 and the need fails.
        return std::ranges::count_if(heroes, [this](const auto& hero) { return hero->getId() != _id; }) >= need.num;
    });
}

bool HeroVo::isExclusiveEquipUpgradeRedDoc() const {
    return !isTreasureDotOff(TreasureDot::Upgrade) && !isEquipExclusiveLock() &&
           canPayForUpgrade(_equipExclusiveVo->getUpgradeCost());
}

bool HeroVo::isExclusiveEquipGemRedDoc() const {
    // The lock test also covers a missing treasure.
    return !isEquipExclusiveLock() &&
           std::ranges::any_of(kGemSlots, [this](int slot) { return checkGemRedDocByIndex(slot); });
}

bool HeroVo::checkGemRedDocByIndex(int gemSlot) const {
    // isTreasureDotOff comes before isOpenEquip because it rules out the null treasure.
    if (isPeachSwornHero() || isTreasureDotOff(TreasureDot::Gem, gemSlot) || !_equipExclusiveVo->isOpenEquip(gemSlot))
        return false;
    const auto subTypeOf = [](int tid) { return ConfigManager::getGemEquipCfg(tid)->sub_type; };
    const int setTid = _equipExclusiveVo->getEquipId(gemSlot);
    return std::ranges::any_of(bag().getBagItemListByType(ITEM_TYPE::Exclusive_Equip), [&](const Ref<ItemVo>& gem) {
        // An empty slot lights up for a bag gem that isSameGem does not match.
        if (setTid == 0) return !_equipExclusiveVo->isSameGem(gemSlot, gem->getTID());
        // A filled slot takes a higher id of the same sub type as the better gem: with 2001 set,
        // 2003 lights the dot if the sub types agree, and a second 2001 does not.
        return gem->getTID() > setTid && subTypeOf(gem->getTID()) == subTypeOf(setTid);
    });
}

bool HeroVo::checkViceRedDoc() const {
    // The last two checks exclude each other: one asks for a general to appoint, the other for the
    // cost of raising the one in place.
    return FuncOpenController::get().isFuncOpen(Fuic_ID_VICE_HEOR) && !isPeachSwornHero() &&
           _star >= ConfigManager::getSystemParam(kViceStar) && (checkHasVice() || checkViceUpgrade());
}

bool HeroVo::checkHasVice() const {
    if (getVice()) return false;
    const auto generals = bag().getAllBagItemBySubType(ITEM_TYPE::VICE_HERO, static_cast<int>(getCamp()));
    // True when at least one item is not a chip. Two chips give false, a chip and a general give
    // true, and an empty bag gives false because all_of holds for an empty list.
    return !std::ranges::all_of(generals, &ItemVo::isViceChip);
}

bool HeroVo::checkViceUpgrade() const {
    const Ref<ViceVo> vice = getVice();
    return vice && canPayForUpgrade(vice->getUpgradeCost());
}

bool HeroVo::getStoneRedById(int slotId) const {
    const Ref<HeroStoneVo> worn = getStoneVoById(slotId);
    // A slot that is not opened has no record and so no dot.
    if (!worn || isPeachSwornHero()) return false;
    // An empty slot accepts a stone of a type that the hero does not wear yet.
    if (worn->getIsEmpty())
        return std::ranges::any_of(getCanWearStoneTypeList(), [](int type) { return bagHas(ITEM_TYPE::FuShi, type); });
    // A filled slot is compared with bag stones of its own type, and equal strength is not enough.
    return std::ranges::any_of(
        bag().getAllBagItemBySubType(ITEM_TYPE::FuShi, worn->getStoneType()),
        [&](const Ref<ItemVo>& stone) { return stone->getFushiFight() > worn->getFushiFight(); });
}

bool HeroVo::getStoneRedById2(int slotId) const {
    // Adds the stone model's own switch for hiding a slot's dot, which getStoneRedById leaves out.
    return !HeroStoneController::get().getModel().getStoneIsNotShowRed(_id, slotId) && getStoneRedById(slotId);
}

bool HeroVo::checkStoneRedDoc() const {
    return std::ranges::any_of(HeroDefine::STONE_TYPE_LIST, [this](int slotId) { return getStoneRedById2(slotId); });
}

bool HeroVo::getCanEquipFlag() const {
    // Covers the first flag only; a hero that wears one is left to getEquipFlagCanLvup.
    if (_flagItemVo) return false;
    const AddOnState state = getFlagStateData();
    return state.shown && state.unlocked && bag().getBagHasItemByType(ITEM_TYPE::Flag);
}

bool HeroVo::getEquipFlagCanLvup() const {
    const Ref<FlagVo> flag = getFlagVo();
    return flag && flag->isLvupMaterialEnough();
}

bool HeroVo::checkDestinyRedDoc() const {
    if (_star < kAwakenedStar || !ConfigManager::getHeroDestinyCfg(_tid)) return false;
    const auto level = ConfigManager::getHeroDestinyLvCfg(_destinyLv);
    // The cost is read from the row of the current level. A next_lvl of 0 marks the last level,
    // where holding the cost means nothing.
    return level && level->next_lvl != 0 && isCostHeld(level->cost, Holdings::count);
}
