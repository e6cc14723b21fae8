/*
 * Stores one record for each camp's holy and answers whether it can be unlocked, levelled or
 * stepped up, which is what the red dots show. The three checks share reachableHoly(), which gives
 * null if the record or its config is missing or the player's level is too low. Updates fire no
 * event here. For a full list, initHolyInfo() has to run first, since updateHolyInfo() leaves
 * camps it is not given as they were.
 */
#include "package/hero/bag/model/HeroHolies.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"

namespace {

constexpr ParamId<int> kHolyOpenLevel{273};

}  // namespace

bool HeroHolies::isOpen() {
    return KingData::get().getLevel() >= ConfigManager::getSystemParam(kHolyOpenLevel);
}

void HeroHolies::updateHolyInfo(const std::vector<ServerHoly>& entries) {
    for (const ServerHoly& entry : entries) {
        // A new object each time, so a Ref taken earlier keeps the old values; fetch it again to
        // see the update.
        const auto holy = make<HeroHolyVo>();
        holy->parseServerData(entry);
        _holyList[entry.id] = holy;
    }
}

Ref<HeroHolyVo> HeroHolies::getHolyVo(CAMP camp) const {
    return getOr(_holyList, camp);
}

// Only the first need is looked at; with an empty list the answer is false.
bool HeroHolies::checkIsCanHolyUnlock(CAMP camp) const {
    const Ref<HeroHolyVo> holy = reachableHoly(camp);
    const OtherHeroNeed* need = holy && holy->isLocked() ? tryAt(holy->getLockHero(), 0) : nullptr;
    return need && std::ssize(roster().getHeroListByStarCamp(need->star, need->camp)) >= need->count;
}

bool HeroHolies::checkIsCanHolyUpLv(CAMP camp) const {
    const Ref<HeroHolyVo> holy = reachableHoly(camp);
    // The maximum has to be ruled out before the cost, because at the top getUpLvCost() still
    // returns the cost of the last level taken.
    return holy && !holy->isLocked() && !holy->isMaxLevel() && !holy->isMaxLevelBySwornHallLv() &&
           isCostHeld(holy->getUpLvCost(), Holdings::count);
}

bool HeroHolies::checkIsCanHolyUpStep(CAMP camp) const {
    const Ref<HeroHolyVo> holy = reachableHoly(camp);
    return holy && !holy->isLocked() && !holy->isMaxStep() && !holy->isMaxStepByPlayerLevel() &&
           holy->getLv() >= holy->getUpStepLv() && isCostHeld(holy->getUpStepCost(), Holdings::count);
}

bool HeroHolies::checkIsShowHolyRedByCamp(CAMP camp) const {
    return checkIsCanHolyUnlock(camp) || checkIsCanHolyUpLv(camp) || checkIsCanHolyUpStep(camp);
}

bool HeroHolies::checkIsShowHolyRed() const {
    return std::ranges::any_of(_holyList, [this](const auto& entry) { return checkIsShowHolyRedByCamp(entry.first); });
}

Ref<HeroHolyVo> HeroHolies::reachableHoly(CAMP camp) const {
    const Ref<HeroHolyVo> holy = getHolyVo(camp);
    // Testing the config here matters to the callers, as getLockHero() reads through it unchecked.
    return holy && holy->getCfg() && isOpen() ? holy : nullptr;
}
