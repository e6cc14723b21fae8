#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"

/// What an attribute id means.
struct AttributeCfg {
    int id = 0;
    TextId name;
    std::string attrIcon;
    /// Whether values count in hundredths of a percent.
    bool isPercent = false;
    /// The job whose aptitude this is; 0 for every job.
    int occupation = 0;
    /// The weight in a magic stone's score, per 100 of value.
    int score = 0;
    FIELDS(id, name, attrIcon, isPercent, occupation, score)
};
TABLE(getAttributeCfg, "Attribute", AttributeCfg)

/// The weight of an attribute in fight power.
struct AttrFightCfg {
    double value = 0;
    FIELDS(value)
};
TABLE(getHeroAttrFightConfig, "attr_fight_config", AttrFightCfg)

namespace AttributeRules {

/// What everybody has of critical damage, so that it gives no fight power.
inline constexpr double kBaseCriticalHarm = 15000;

/// The fight power of one attribute, with its fraction. Critical damage counts from its base of 150%, so less than that
/// takes power away.
double getAttrFight(int type, double value);
/// The fight power of a whole set of totals by attribute id, rounded down once. An absent attribute counts as 0, which
/// for critical damage is a loss.
Amount getFight(const AttrMap& totals);
/// The score of a magic stone's attributes; each is rounded by itself.
Amount getStoneScore(const AttrValues& attrs);

}  // namespace AttributeRules
