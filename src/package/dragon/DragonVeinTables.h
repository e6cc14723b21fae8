#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Amounts.h"
#include "package/common/CommonRows.h"

/// Keyed by the vein's type.
struct DragonDestinyCfg {
    /// The attributes that the steps of a vein level raise in turn.
    std::vector<AttrId> skill;
    FIELDS(skill)
};
TABLE(getDragonDestinyCfg, "dragon_destiny_config", DragonDestinyCfg)

TABLE(getDragonDestinySkillCfg, "dragon_destiny_skill_config", AttrStepCfg)

/// A step of the vein; keyed by the count of steps that it reaches.
struct DragonDestinyUpCfg {
    int role_lv = 0;
    ItemCounts cost;
    /// The dragon's bonus, on a step that completes a vein level.
    AttrValues attr_dargon;
    FIELDS(role_lv, cost, attr_dargon)
};
TABLE(getDragonDestinyUp, "dragon_destiny_up_config", DragonDestinyUpCfg)

/// `steps` is the level that the server reports: the steps taken in all.
namespace DragonVeinRules {

inline constexpr int kStepsPerLevel = 8;

enum class StepState { Ready = 1, LacksItems = 2, Top = 3, PlayerTooLow = 4 };

int getTopLevel();
AttrValues getAttrs(const DragonDestinyCfg& vein, int steps);
/// At the top, the last step.
ConfigRow<DragonDestinyUpCfg> getNextStep(int steps);
StepState getStepState(int steps, int playerLevel, const HeldCount& held);
/// The sum over the completed vein levels.
AttrValues getDragonBonus(int steps);

}  // namespace DragonVeinRules
