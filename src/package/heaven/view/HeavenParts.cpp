/*
 * Builds a chapter's name around its number, written as a numeral, or in plain digits where UIUtil
 * returns an empty one.
 */
#include "package/heaven/view/HeavenParts.h"

#include "core/config/Lang.h"
#include "core/utils/UIUtil.h"

namespace {
constexpr TextId kChapter{280};
}

std::string HeavenParts::getNumeral(int chapter) {
    const std::string numeral = UIUtil::chineseToNumber(chapter);
    return numeral.empty() ? std::to_string(chapter) : numeral;
}

std::string HeavenParts::getChapterName(int chapter) {
    return lang(kChapter, getNumeral(chapter));
}
