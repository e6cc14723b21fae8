#include "package/hero/AttributeTables.h"

#include "base/Numbers.h"
#include "base/Ranges.h"

namespace {

constexpr int kCriticalHarm = 105;
constexpr double kBaseCriticalHarm = 15000;

}  // namespace

double AttributeRules::getAttrFight(int type, double value) {
    if (type == kCriticalHarm) value -= kBaseCriticalHarm;
    if (value == 0) return 0;
    const auto weight = ConfigManager::getHeroAttrFightConfig(type);
    if (!weight) return 0;
    if (!ConfigManager::getAttributeCfg(type)->isPercent) value = static_cast<double>(rounding(value));
    return value * weight->value;
}

Amount AttributeRules::getFight(const std::map<int, double>& totals) {
    double fight = 0;
    for (const int type : ConfigManager::getHeroAttrFightConfig().keys())
        fight += getAttrFight(type, getOr(totals, type));
    return floorToInt64(fight);
}

Amount AttributeRules::getStoneScore(const AttrValues& attrs) {
    return sumOf(attrs, [](const AttrValue& attr) -> Amount {
        const auto row = ConfigManager::getAttributeCfg(attr.type);
        return row ? rounding(static_cast<double>(attr.value) * row->score / 100) : 0;
    });
}
