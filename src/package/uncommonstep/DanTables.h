#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/common/RankBands.h"

/// A dan of the ranked seasons. Dan 0, a player without one, has no row.
struct DanCfg {
    TextId name;
    /// Picture names; see `DanRules::getPicturePath`.
    std::string icon, little_icon, name_icon, step_roman_num;
    RowKey<"cf_dan_config"> next_id;
    int dan_exp = 0, buffer_exp = 0;
    /// The matches of the series that leads out of this dan, and the wins needed.
    int promotion_count = 0, promotion_win_count = 0;
    ItemCounts first_reward, dan_reward;
    FIELDS(name, icon, little_icon, name_icon, step_roman_num, next_id, dan_exp, buffer_exp, promotion_count,
           promotion_win_count, first_reward, dan_reward)
};
TABLE(getArenaEliteCfg, "cf_dan_config", DanCfg)

struct DanAreaCfg {
    int icon = 0;
    TextId name;
    FIELDS(icon, name)
};
TABLE(getDanAreaCfg, "dan_area_config", DanAreaCfg)

struct DanCourseExtraCfg {
    ItemCounts awards;
    FIELDS(awards)
};

/// The paid course; keyed by the buy group.
struct DanCourseCfg {
    ItemCounts purchase_award;
    /// The sum of `unlock_award`.
    ItemCounts summary_unlock_award;
    /// By course task.
    std::map<int, DanCourseExtraCfg> unlock_award;
    FIELDS(purchase_award, summary_unlock_award, unlock_award)
};
TABLE(getDanCourseCfg, "dan_course_config", DanCourseCfg)

/// The title of a top place in an area.
struct DanRankCfg {
    TextId name;
    int title_id = 0;
    FIELDS(name, title_id)
};
TABLE(getDanRankCfg, "dan_rank_config", DanRankCfg)

/// What the ranks of the king tier earn.
TABLE(getKingRankAwardCfg, "zz_dan_rank_config", RankAwardCfg)

namespace DanRules {

/// Empty for dan 0.
std::string getName(int dan);
std::string getPicturePath(std::string_view pictureName);
/// The dans that have this award, highest first.
std::vector<ConfigRow<DanCfg>> getAwardDans(ItemCounts DanCfg::*award);

/// The bars of the season screen: the dan's out of `dan_exp`, the buffer's out of `bufferMax`.
struct SeasonBars {
    double value = 0;
    int buffer = 0, bufferMax = 0;
    std::string label;
};
SeasonBars getSeasonBars(const DanCfg& dan, int exp, int bufferExp);

}  // namespace DanRules
