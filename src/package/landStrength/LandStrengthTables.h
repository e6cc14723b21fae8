#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/CommonRows.h"

TABLE(getDishaSkillCfg, "disha_skill_config", AttrStepCfg)

/// The step from level `lv` to the next.
struct DishaStepCfg {
    int lv = 0;
    /// The sworn-hall level needed.
    int gathering_hall_up = 0;
    ItemCounts cost, cost_new;
    FIELDS(lv, gathering_hall_up, cost, cost_new)

    /// The server has a flag for each camp.
    const ItemCounts& getCost(bool isFlagged) const { return isFlagged ? cost_new : cost; }
};

/// Keyed by camp.
struct DishaCampCfg {
    /// The attributes that the steps raise in turn.
    std::vector<AttrId> skill;
    std::vector<DishaStepCfg> up;
    FIELDS(skill, up)
};
TABLE(getDishaCampCfg, "disha_skill_camp_config", DishaCampCfg)

namespace LandStrengthRules {

/// How many levels pass until an attribute rises again, also in a camp that has fewer.
inline constexpr int kCycle = 6;

/// Every attribute of the camp in its order, those not yet raised with 0.
AttrValues getAttrs(const DishaCampCfg& camp, int level);
/// Null at the top.
const DishaStepCfg* getNextStep(const DishaCampCfg& camp, int level);
/// What the next step adds; none at the top.
std::optional<AttrValue> getNextGain(const DishaCampCfg& camp, int level);

}  // namespace LandStrengthRules
