/*
 * Fills a path's "{}" with an id or a name; every form ends in the same text replacement.
 */
#include "core/utils/PathUtil.h"

#include <algorithm>

#include "base/Text.h"

namespace PathUtil {

std::string ById::operator()(std::int64_t id) const {
    return ByName{pattern}(id);
}

std::string ByName::operator()(std::string_view name) const {
    return replaceFirst(pattern, "{}", name);
}

std::string ByName::operator()(std::int64_t id) const {
    return (*this)(toText(id));
}

std::string getHeroQualityIcon(int quality) {
    // Quality 3 gives "common_1007.png"; 6 and above give "common_1010.png".
    return ById{"common_{}.png"}(1004 + std::min(quality, 6));
}

}  // namespace PathUtil
