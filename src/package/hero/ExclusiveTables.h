#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Amounts.h"

/// What activating an equipment slot adds; keyed by slot.
struct ExclusiveActivateCfg {
    AttrValues attr_list;
    FIELDS(attr_list)
};
TABLE(getExclusiveActivateCfg, "exclusive_activate_config", ExclusiveActivateCfg)

/// An exclusive level of a slot: -1 before activation, then from 0 up.
struct ExclusiveCfg {
    TextId name;
    /// 0 at the top.
    int next_lvl = 0;
    ItemCounts cost;
    /// In diamonds.
    Amount reset_cost = 0;
    /// What a reset returns.
    ItemCounts recast;
    FIELDS(name, next_lvl, cost, reset_cost, recast)
};
TABLE(getExclusiveCfg, "exclusive_config", ExclusiveCfg)

struct ExclusiveSuitCfg {
    int lvl = 0;
    int num = 0;
    AttrValues attr_list;
    FIELDS(lvl, num, attr_list)
};
TABLE(getExclusiveSuitCfg, "exclusive_suit_config", ExclusiveSuitCfg)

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

/// The exclusive levels of a hero's equipment slots.
namespace ExclusiveRules {

inline constexpr int kNotActivated = -1;
/// Equipment below this quality has no use of its slot's level.
inline constexpr int kMinQuality = 5;

/// The sum over the activated slots; `levels` begins with slot 1.
AttrValues getActivationAttrs(std::span<const int> levels);
/// The steps by which the slot raises its skill; `wornTid` is 0 for an empty slot.
int getCountedLevel(int level, int wornTid);
bool canUpgrade(int level, int wornTid, const HeldCount& held);
bool canReset(int level);
/// The red dot of a slot. `hasCampHero` tells whether a 5-star hero of the camp is there to activate it with.
bool hasRedDot(int level, int wornTid, bool hasCampHero, const HeldCount& held);

}  // namespace ExclusiveRules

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

}  // namespace ExclusiveTreasureRules
