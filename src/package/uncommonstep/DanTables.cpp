/*
 * Looks up names, pictures and awards of dans, and works out the season bars from a dan's row and
 * the player's points.
 */
#include "package/uncommonstep/DanTables.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"

std::string DanRules::getName(int dan) {
    const auto row = ConfigManager::getArenaEliteCfg(dan);
    return row ? lang(row->name) : "";
}

std::string DanRules::getPicturePath(std::string_view pictureName) {
    return PathUtil::getIconPath(fmt::format("elitematch_icon/{}.png", pictureName));
}

std::vector<ConfigRow<DanCfg>> DanRules::getAwardDans(ItemCounts DanCfg::*award) {
    auto dans =
        filtered(ConfigManager::getArenaEliteCfg(), [&](ConfigRow<DanCfg> dan) { return !(*dan.*award).empty(); });
    return reverseTable(dans);
}

// The buffer counts in proportion. With `dan_exp` 100, `buffer_exp` 50, `exp` 0 and `bufferExp`
// 75, the buffer's maximum is 150, the dan's bar stands at 75 * 100 / 150 = 50, and the label is
// "75".
DanRules::SeasonBars DanRules::getSeasonBars(const DanCfg& dan, int exp, int bufferExp) {
    const int bufferMax = dan.dan_exp + dan.buffer_exp;
    const double value = exp + std::max(bufferExp, 0) * fractionOf(dan.dan_exp, bufferMax);
    return {.value = std::min<double>(value, dan.dan_exp),
            .buffer = std::min(bufferExp, bufferMax),
            .bufferMax = bufferMax,
            .label = exp <= 0 && bufferExp > 0 ? std::to_string(bufferExp) : fmt::format("{}/{}", exp, dan.dan_exp)};
}
