/*
 * Turns attribute values into fight power and magic stone scores. Both fight functions go through
 * weighted, which takes the base off critical damage, rounds values that are not percentages and
 * applies the weight; getFight sums the fractions and floors only the total.
 */
#include "package/hero/AttributeTables.h"

#include "base/Numbers.h"
#include "base/Ranges.h"

namespace {

constexpr int kCriticalHarm = 105;

double weighted(const ConfigTable<AttributeCfg>& attributes, int type, double value, double weight) {
    // A critical damage of 16000 counts as 1000, and a missing one as -15000.
    if (type == kCriticalHarm) value -= AttributeRules::kBaseCriticalHarm;
    if (value == 0) return 0;
    return (attributes[type]->isPercent ? value : static_cast<double>(rounding(value))) * weight;
}

}  // namespace

double AttributeRules::getAttrFight(int type, double value) {
    const auto weight = ConfigManager::getHeroAttrFightConfig(type);
    return weight ? weighted(ConfigManager::getAttributeCfg(), type, value, weight->value) : 0;
}

Amount AttributeRules::getFight(const AttrMap& totals) {
    const auto attributes = ConfigManager::getAttributeCfg();
    double fight = 0;
    for (const auto weight : ConfigManager::getHeroAttrFightConfig())
        fight += weighted(attributes, weight.key(), totals[weight.key()], weight->value);
    return floorToInt64(fight);
}

Amount AttributeRules::getStoneScore(const AttrValues& attrs) {
    return sumOf(attrs, [](const AttrValue& attr) -> Amount {
        const auto row = ConfigManager::getAttributeCfg(attr.type);
        // A value of 156 with score 10 gives 15.6, so 16.
        return row ? rounding(static_cast<double>(attr.value) * row->score / 100) : 0;
    });
}
