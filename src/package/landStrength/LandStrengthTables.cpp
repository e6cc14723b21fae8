/*
 * Works out a camp's attributes and its next step from the level alone, with no state of its own.
 */
#include "package/landStrength/LandStrengthTables.h"

#include "base/Error.h"
#include "base/Numbers.h"

AttrValues LandStrengthRules::getAttrs(const DishaCampCfg& camp, int level) {
    AttrValues attrs;
    for (const AttrId type : camp.skill) {
        // `std::ssize(attrs)` is the index of the current attribute. At level 8 the first two get
        // 2 steps and the next four get 1, which adds up to 8.
        const Amount steps = ceilDiv(std::max<Amount>(level - std::ssize(attrs), 0), kCycle);
        attrs.push_back({type, steps * ConfigManager::getDishaSkillCfg(type)->add});
    }
    return attrs;
}

const DishaStepCfg* LandStrengthRules::getNextStep(const DishaCampCfg& camp, int level) {
    const DishaStepCfg* step = tryAt(camp.up, level);
    return step && !step->cost.empty() ? step : nullptr;
}

std::optional<AttrValue> LandStrengthRules::getNextGain(const DishaCampCfg& camp, int level) {
    // At level 8 the index is 2, the third attribute. In a camp with four attributes, remainders 4
    // and 5 add nothing.
    const AttrId* type = tryAt(camp.skill, level % kCycle);
    if (!type || !getNextStep(camp, level)) return std::nullopt;
    return AttrValue{*type, ConfigManager::getDishaSkillCfg(*type)->add};
}
