/*
 * Keeps one training record for each camp that the server has reported, and answers questions
 * about levels, attributes and red dots from them. A full report creates or replaces records,
 * while a level-up answer only updates an existing one. The red dot also depends on the sworn
 * hall, the player's holdings and the other camps.
 */
#include "package/landStrength/model/LandStrengthModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/landStrength/LandStrengthProtocol.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

/// By how many levels a camp must lead another to lose its red dot.
constexpr ParamId<int> kTooFarAhead{499};

/// One for each camp.
constexpr int kFirstCostTid = 17015, kLastCostTid = 17019;

}  // namespace

void LandStrengthModel::parseLandStrengthInfo(const std::vector<ServerDisha>& camps) {
    for (const ServerDisha& camp : camps) {
        const auto cfg = ConfigManager::getDishaCampCfg(static_cast<int>(camp.camp));
        if (!cfg) continue;
        // The record is built anew and holds no level yet, so the update has to follow at once.
        _camps.insert_or_assign(camp.camp, LandStrengthVo(cfg))
            .first->second.updateLandStrengLv(camp.lv, camp.costFlag != 0);
    }
}

void LandStrengthModel::setLandStrengthLv(const ServerDisha& camp) {
    const auto entry = _camps.find(camp.camp);
    if (entry == _camps.end()) return;
    entry->second.updateLandStrengLv(camp.lv, camp.costFlag != 0);
    fireGlobalEvent(Event::DiShaRedDot);
}

const LandStrengthVo* LandStrengthModel::findCamp(CAMP camp) const {
    return findValue(_camps, camp);
}

int LandStrengthModel::getLv(CAMP camp) const {
    const LandStrengthVo* land = findCamp(camp);
    return land ? land->getLevel() : 0;
}

const AttrMap& LandStrengthModel::getDishaAttr(CAMP camp) const {
    // Static, because the method returns a reference that must outlive the call.
    static const AttrMap kNone;
    const LandStrengthVo* land = findCamp(camp);
    return land ? land->getAttrShowValueList() : kNone;
}

bool LandStrengthModel::getRedStateByCamp(CAMP camp) const {
    const LandStrengthVo* land = findCamp(camp);
    // The top has to be ruled out first: there the required hall level is 0 and the cost list is
    // empty, so the checks below could not tell.
    if (!land || land->getMaxLvState()) return false;
    if (land->getLimitLv() > SwornHallController::get().getModel().getDisplayLv()) return false;
    if (!isCostHeld(land->getConsumeList(), Holdings::count)) return false;
    const int mostAhead = ConfigManager::getSystemParam(kTooFarAhead);
    return std::ranges::all_of(HeroDefine::kCampTabs, [&](CAMP other) {
        // The lead must stay below the limit. With a limit of 10, level 24 against 15 passes and
        // 25 against 15 does not. A camp not yet reported counts as level 0.
        return other == camp || land->getLevel() - getLv(other) < mostAhead;
    });
}

bool LandStrengthModel::isLandStrengthCost(int itemTid) const {
    return itemTid >= kFirstCostTid && itemTid <= kLastCostTid;
}
