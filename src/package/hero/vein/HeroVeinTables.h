#pragma once

#include "package/common/Amounts.h"
#include "package/common/CommonRows.h"
#include "package/hero/HeroTables.h"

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

/// A boss that guards a level cap; keyed in fighting order.
struct LevelBossCfg {
    struct Condition {
        /// 1: `value` lists [count, lowest star]. 2: it lists [1 job or 2 camp, which, count].
        int condition = 0;
        std::vector<std::vector<int>> value;
        TextId tips;
        FIELDS(condition, value, tips)
    };

    /// The player level at which it can be fought, and the one that beating it allows.
    int lv = 0, lv_up = 0;
    HeroModelKey boss_show;
    /// A monster group for each team that the player fields.
    std::vector<int> boss_id;
    ItemCounts award;
    std::vector<Condition> condition_list;
    FIELDS(lv, lv_up, boss_show, boss_id, award, condition_list)
};
TABLE(getLevelBossCfg, "lv_boss_config", LevelBossCfg)
