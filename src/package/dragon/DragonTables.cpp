/*
 * Works out the dragon's rules from its config tables: the ladder and its costs, attributes,
 * evolution, decomposing and the compass search. Nothing is stored here; the player's levels,
 * holdings and remaining time come in as arguments. A row that is not found mostly turns into an
 * empty result, which callers test for instead of an error.
 */
#include "package/dragon/DragonTables.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"

namespace DragonRules {

namespace {

/// Attack, defence, hit points and speed, each with the attribute that is its rate.
constexpr std::array<std::pair<int, int>, 4> kRates{{{100, 118}, {101, 119}, {102, 120}, {103, 121}}};

// Only the first entry counts, and an empty list gives a blank ItemCount. An entry of 3 pieces for
// 5 balls yields 15.
ItemCount yieldOf(const ItemCounts& items, Amount count) {
    const ItemCount each = atOr(items, 0, {});
    return {each.tid, each.num * count};
}

}  // namespace

ConfigRow<DragonCfg> getRung(int step, int level) {
    return ConfigManager::getDragonConfig().findIf(
        [&](const DragonCfg& rung) { return rung.step == step && rung.lv == level; });
}

// Relies on the keys running without gaps in ladder order, so that key + 1 also leads from the
// last level of one step to the first rung of the next.
ConfigRow<DragonCfg> getNextRung(int step, int level) {
    const auto rung = getRung(step, level);
    return rung ? ConfigManager::getDragonConfig(rung.key() + 1) : rung;
}

// The last matching row wins, so within a step the rows have to be listed by rising level.
int getTopLevel(int step) {
    int top = 0;
    for (const DragonCfg& rung : ConfigManager::getDragonConfig().rows())
        if (rung.step == step) top = rung.lv;
    return top;
}

ItemCounts getUpgradeCost(int step, int level) {
    const auto next = getNextRung(step, level);
    return next ? addRange(next->item, next->money) : ItemCounts{};
}

AttrValues getAttrs(const DragonCfg& rung, const AttrValues& veinBonus, std::span<const int> ballTids) {
    AttrValues total;
    addAttrValues(total, rung.attr);
    // The rates are in ten-thousandths: attack 2000 with a rate of 500 becomes 2000 * 10500 /
    // 10000 = 2100. This has to run before the balls are added, or their attributes would be
    // scaled too.
    for (const auto& [base, rate] : kRates)
        if (AttrValue* attr = findBy(total, &AttrValue::type, base))
            attr->value = rounding(static_cast<double>(attr->value * (10000 + attrValueOf(veinBonus, rate))) / 10000);
    for (const int tid : ballTids)
        if (const auto ball = ConfigManager::getDragonBallConfig(tid)) addAttrValues(total, ball->attr);
    return total;
}

ConfigRow<DragonEvolutionCfg> getEvolution(int ballTid, int evolutionLevel) {
    return ConfigManager::getDragonEvolutionConfig().findIf(
        [&](const DragonEvolutionCfg& row) { return row.id == ballTid && row.lvl == evolutionLevel; });
}

// The order decides which reason is given: a dragon that is too low is reported even when items
// are lacking as well. An empty cost marks the last evolution level.
EvolutionState getEvolutionState(const DragonEvolutionCfg& evolution, int dragonLevel, const HeldCount& held) {
    if (evolution.cost.empty()) return EvolutionState::Top;
    if (dragonLevel < evolution.dragon_lvl_limit) return EvolutionState::DragonTooLow;
    return isCostHeld(evolution.cost, held) ? EvolutionState::Ready : EvolutionState::LacksItems;
}

ItemCount getDecomposeYield(const DragonBallCfg& ball, Amount count) {
    return yieldOf(ball.get_item, count);
}

ItemCount getDecomposeYield(const DragonEvolutionCfg& evolution, Amount count) {
    return yieldOf(evolution.get_item, count);
}

Exploration getExploration(int stoneTid, int compassLevel, std::int64_t secondsLeft) {
    const auto stone = ConfigManager::getSeekDragonBallWeightConfig(stoneTid);
    if (!stone) return {};
    const Amount total = stone->explore_value;
    // With a total of 100 and a speed of 0.5, 60 seconds to go leave 30 and give 70 found. 20
    // seconds past the end, the remainder is -10, so 110 are found and 0 left. Both figures are
    // rounded up separately and can add up to one more than the total.
    const double left =
        static_cast<double>(secondsLeft) * ConfigManager::getSeekDragonBallSpeedConfig(compassLevel)->speed;
    return {total, std::max<Amount>(ceilToInt64(static_cast<double>(total) - left), 0),
            std::max<Amount>(ceilToInt64(left), 0)};
}

}  // namespace DragonRules
