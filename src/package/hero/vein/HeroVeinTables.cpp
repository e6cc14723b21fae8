/*
 * Works out levels, attributes, costs and bonuses of a vein from its total of steps, with eight
 * steps to a level. The functions keep no state, and the player's level and items are passed in.
 */
#include "package/hero/vein/HeroVeinTables.h"

namespace DragonVeinRules {

int getTopLevel() {
    return static_cast<int>(ConfigManager::getDragonDestinyUp().size()) / kStepsPerLevel;
}

AttrValues getAttrs(const DragonDestinyCfg& vein, int steps) {
    AttrValues attrs;
    for (const AttrId type : vein.skill) {
        // The size of `attrs` is the index of the current attribute. At 19 steps each has 2
        // raises, and the first three have a third.
        const int raises = steps / kStepsPerLevel + (std::ssize(attrs) < steps % kStepsPerLevel ? 1 : 0);
        attrs.push_back({type, raises * ConfigManager::getDragonDestinySkillCfg(type)->add});
    }
    return attrs;
}

ConfigRow<DragonDestinyUpCfg> getNextStep(int steps) {
    return ConfigManager::getDragonDestinyUp(std::min(steps + 1, getTopLevel() * kStepsPerLevel));
}

StepState getStepState(int steps, int playerLevel, const HeldCount& held) {
    // Must come first: at the top, getNextStep gives the last step again, which would pass for one
    // still to be bought.
    if (steps / kStepsPerLevel >= getTopLevel()) return StepState::Top;
    const auto next = getNextStep(steps);
    if (playerLevel < next->role_lv) return StepState::PlayerTooLow;
    return isCostHeld(next->cost, held) ? StepState::Ready : StepState::LacksItems;
}

AttrValues getDragonBonus(int steps) {
    AttrValues total;
    // 19 steps sum the rows 8 and 16.
    for (int level = 1; level <= std::min(steps / kStepsPerLevel, getTopLevel()); ++level)
        if (const auto row = ConfigManager::getDragonDestinyUp(level * kStepsPerLevel))
            addAttrValues(total, row->attr_dargon);
    return total;
}

}  // namespace DragonVeinRules
