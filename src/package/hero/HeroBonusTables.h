#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// An effect that a skill applies.
struct SkillEffectCfg {
    int round = 0;
    /// Values may be negative.
    AttrValues value_list;
    FIELDS(round, value_list)
};
TABLE(getHeroSkillEffectConfig, "effect_data", SkillEffectCfg)

/// The item that stands for "any hero of this camp and star" in a list of materials.
struct ComposeCfg {
    int camp_type = 0;
    int star = 0;
    ItemTid item;
    FIELDS(camp_type, star, item)
};
TABLE(getComposeConfig, "compose_config", ComposeCfg)

struct ArraySuitSkillCfg {
    int skill_id = 0;
    int job = 0;
    FIELDS(skill_id, job)
};

/// A bonus tier of the magic-stone array.
struct ArraySuitCfg {
    int id = 0;
    /// The sum of the worn stones' levels from which the tier is active.
    int star = 0;
    AttrValues key;
    std::vector<ArraySuitSkillCfg> skill;
    FIELDS(id, star, key, skill)
};
TABLE(getArraySuitConfig, "array_suit_config", ArraySuitCfg)

namespace HeroTableRules {

/// The attribute changes of a skill's effects, summed by type.
AttrValues getEffectAttrs(std::span<const int> effectIds);

std::optional<int> getAnyHeroItem(int camp, int star);
/// As `getAnyHeroItem`, for the materials of a star-up: from 6 stars on one item serves every camp.
std::optional<int> getStarUpAnyHeroItem(int camp, int star);

}  // namespace HeroTableRules

/// `levelSum` is the sum of the levels of a hero's worn magic stones.
namespace StoneArrayRules {

bool isActive(const ArraySuitCfg& tier, int levelSum);
AttrValues getAttrs(int levelSum);
/// The tier's title with the progress towards it.
std::string getTitle(const ArraySuitCfg& tier, int levelSum);
std::optional<int> getJobSkill(const ArraySuitCfg& tier, int job);

}  // namespace StoneArrayRules
