#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

// The exclusive treasure and its gems.

/// A gem of the exclusive treasure, keyed by its item template.
struct GemCfg {
    int type = 0;
    /// A treasure takes one gem of each.
    int sub_type = 0;
    TextId subtype_name;
    AttrValues attr;
    /// What a compound makes of it, and its cost; 0 at the last grade.
    ItemTid next_lvl;
    ItemCounts synthetic_cost;
    /// What it gives when it is broken down.
    ItemCounts decompose;
    FIELDS(type, sub_type, subtype_name, attr, next_lvl, synthetic_cost, decompose)
};
TABLE(getGemEquipCfg, "gemstone_config", GemCfg)

/// One rung of a treasure's growth. A step-up keeps the level, so a level may stand in two steps.
struct ExclusiveTreasureLevelCfg {
    int step = 0;
    int lv = 0;
    AttrId type;
    Amount value = 0;
    /// The gem slots that are open.
    int unlock_position = 0;
    /// The cost of the next rung.
    ItemCounts expend;
    FIELDS(step, lv, type, value, unlock_position, expend)
};

/// A bonus of a combination of gems: an attribute with its value, or a skill.
struct ExclusiveCombinationCfg {
    int type = 0;
    int value = 0;
    int condition = 0;
    FIELDS(type, value, condition)

    /// `value` is then the skill id.
    bool isSkill() const { return type == 9999; }
};

/// Heroes that are spent.
struct ExclusiveHeroCostCfg {
    /// 0 for any hero of the owner's camp.
    int tid = 0;
    int star = 0;
    int num = 0;
    FIELDS(tid, star, num)
};

struct ExclusiveTreasureCfg {
    TextId name, des;
    int model = 0;
    std::vector<ExclusiveTreasureLevelCfg> base_attr;
    std::vector<ExclusiveCombinationCfg> comb_attr;
    /// A recast of the combinations, and one that keeps a line.
    ItemCounts up_cost, lockingup_cost;
    std::vector<ExclusiveHeroCostCfg> unlock_cost;
    FIELDS(name, des, model, base_attr, comb_attr, up_cost, lockingup_cost, unlock_cost)
};
TABLE(getExclusiveTreasureCfg, "exclusive_treasure_config", ExclusiveTreasureCfg)

namespace ExclusiveTreasureRules {

/// Null when there is no such rung.
const ExclusiveTreasureLevelCfg* getLevel(const ExclusiveTreasureCfg& treasure, int step, int level);
/// The next level of the step, or else the step-up; null at the top.
const ExclusiveTreasureLevelCfg* getNextLevel(const ExclusiveTreasureCfg& treasure, int step, int level);
int getOpenGemSlots(const ExclusiveTreasureCfg& treasure, int step, int level);
/// The sum of the rungs reached. Types that are still to come are listed with 0.
AttrValues getAttrs(const ExclusiveTreasureCfg& treasure, int step, int level);

/// By the server's combination id, which counts from 1; null when there is none.
const ExclusiveCombinationCfg* getCombination(const ExclusiveTreasureCfg& treasure, int combinationId);
std::map<int, std::vector<ExclusiveCombinationCfg>> groupByCondition(const ExclusiveTreasureCfg& treasure);
const ItemCounts& getRecastCost(const ExclusiveTreasureCfg& treasure, bool isLineLocked);
std::string getIconPath(const ExclusiveTreasureCfg& treasure);
std::string getPicturePath(const ExclusiveTreasureCfg& treasure);

}  // namespace ExclusiveTreasureRules
