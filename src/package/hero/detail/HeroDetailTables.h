#pragma once

#include "package/common/Amounts.h"
#include "package/hero/HeroTables.h"

// Fusion recipes, the exclusive levels of equipment slots, and what goes with talents.

/// Its materials are those of the star-up from `star`.
struct HeroFuseCfg {
    HeroTid hero_id;
    int star = 0, next_star = 0;
    FIELDS(hero_id, star, next_star)
};
TABLE(getHeroFuseConfig, "hero_fuse_config", HeroFuseCfg)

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

/// The talents that suit a job, which is the key.
struct TalentRecommendCfg {
    std::vector<int> skill_group;
    FIELDS(skill_group)
};
TABLE(getTalentRecommendCfg, "natural_skill_recommend", TalentRecommendCfg)

/// What a soul jade, the key, counts for when a talent is recast.
struct TalentRecastCfg {
    Amount price = 0;
    FIELDS(price)
};
TABLE(getTalentRecastCfg, "talent_recast_config", TalentRecastCfg)

struct ExclusiveSuitCfg {
    int lvl = 0;
    int num = 0;
    AttrValues attr_list;
    FIELDS(lvl, num, attr_list)
};
TABLE(getExclusiveSuitCfg, "exclusive_suit_config", ExclusiveSuitCfg)

/// The exclusive levels of a hero's equipment slots.
namespace ExclusiveRules {

inline constexpr int kNotActivated = -1;
/// Equipment below this quality has no use of its slot's level.
inline constexpr int kMinQuality = 5;
/// What activates a slot is a hero of the same camp and of exactly that many stars.
inline constexpr int kMaterialStar = 5;
/// The steps by which the slot raises its skill; `wornTid` is 0 for an empty slot.
int getCountedLevel(int level, int wornTid);
bool canUpgrade(int level, int wornTid, const HeldCount& held);
/// The red dot of a slot. `hasCampHero` tells whether a 5-star hero of the camp is there to activate it with.
bool hasRedDot(int level, int wornTid, bool hasCampHero, const HeldCount& held);

}  // namespace ExclusiveRules
