#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Amounts.h"
#include "package/common/CommonRows.h"

/// A rung of the dragon's ladder. The key only orders the rungs.
struct DragonCfg {
    int step = 0, lv = 0;
    std::string name;
    int skill_site = 0;
    /// The cost of reaching this rung.
    ItemCounts money, item;
    AttrValues attr;
    FIELDS(step, lv, name, skill_site, money, item, attr)
};
TABLE(getDragonConfig, "dragon_config", DragonCfg)

/// Keyed by item template.
struct DragonBallCfg {
    /// Balls of one type form an upgrade chain.
    int type = 0;
    int lvl = 0;
    int quality = 0;
    /// The item whose icon is the ball's large one.
    ItemTid res;
    int skill = 0;
    /// The cost of the upgrade to `next_id`.
    ItemCounts item, money;
    AttrValues attr;
    ItemTid next_id;
    /// The first entry is what decomposing yields.
    ItemCounts get_item;
    ItemCounts unlock_cost;
    FIELDS(type, lvl, quality, res, skill, item, money, attr, next_id, get_item, unlock_cost)

    bool offersEvolution() const { return next_id == 0 && !unlock_cost.empty(); }
};
TABLE(getDragonBallConfig, "dragon_ball_config", DragonBallCfg)

/// An evolution level of the ball `id`, with what it takes to rise from it.
struct DragonEvolutionCfg {
    ItemTid id;
    int lvl = 0, next_lvl = 0;
    int dragon_lvl_limit = 0;
    int skill_id = 0;
    ItemCounts cost, get_item;
    FIELDS(id, lvl, next_lvl, dragon_lvl_limit, skill_id, cost, get_item)
};
TABLE(getDragonEvolutionConfig, "dragon_evolution_config", DragonEvolutionCfg)

TABLE(getDragonTaskConfig, "dragon_task_config", UnlockTaskCfg)

/// A level of the compass, with what it takes to rise from it.
struct SeekDragonBallSpeedCfg {
    struct HeroNeed {
        int type = 0, star = 0, count = 0;
        FIELDS(type, star, count)
    };

    /// What it searches in a second.
    double speed = 0;
    int vip = 0;
    HeroNeed expend;
    FIELDS(speed, vip, expend)
};
TABLE(getSeekDragonBallSpeedConfig, "seek_dragon_ball_speed_config", SeekDragonBallSpeedCfg)

/// A stone for the compass, keyed by its item template.
struct SeekDragonBallWeightCfg {
    /// How long a search it takes.
    Amount explore_value = 0;
    /// The price of one in coins, and how many the player may buy.
    Amount copper = 0, quota = 0;
    TextId show;
    FIELDS(explore_value, copper, quota, show)
};
TABLE(getSeekDragonBallWeightConfig, "seek_dragon_ball_weight_config", SeekDragonBallWeightCfg)

namespace DragonRules {

ConfigRow<DragonCfg> getRung(int step, int level);
/// None at the top.
ConfigRow<DragonCfg> getNextRung(int step, int level);
/// 0 for a step without rungs.
int getTopLevel(int step);
/// Materials first, then money; empty at the top.
ItemCounts getUpgradeCost(int step, int level);
/// The rung's attributes, scaled by the rates of the vein's bonus, plus those of the slotted balls.
AttrValues getAttrs(const DragonCfg& rung, const AttrValues& veinBonus, std::span<const int> ballTids);

ConfigRow<DragonEvolutionCfg> getEvolution(int ballTid, int evolutionLevel);
enum class EvolutionState { Ready, Top, DragonTooLow, LacksItems };
EvolutionState getEvolutionState(const DragonEvolutionCfg& evolution, int dragonLevel, const HeldCount& held);
/// What so many balls break down into. None for a ball that yields nothing.
ItemCount getDecomposeYield(const DragonBallCfg& ball, Amount count);
ItemCount getDecomposeYield(const DragonEvolutionCfg& evolution, Amount count);

/// How far the search of a stone is. `found` grows beyond the total once the time is up.
struct Exploration {
    Amount total = 0, found = 0, left = 0;
};
Exploration getExploration(int stoneTid, int compassLevel, std::int64_t secondsLeft);

}  // namespace DragonRules
