#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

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

/// `levelSum` is the sum of the levels of a hero's worn magic stones.
namespace StoneArrayRules {

bool isActive(const ArraySuitCfg& tier, int levelSum);
AttrValues getAttrs(int levelSum);
/// The tier's title with the progress towards it.
std::string getTitle(const ArraySuitCfg& tier, int levelSum);
std::optional<int> getJobSkill(const ArraySuitCfg& tier, int job);

}  // namespace StoneArrayRules
