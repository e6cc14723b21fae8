#include "package/heaven/view/HeavenParts.h"

#include "core/config/Lang.h"
#include "core/utils/UIUtil.h"
#include "package/heaven/model/HeavenModel.h"
#include "platform/qx/Label.h"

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

void HeavenParts::showTries(const BaseView& screen, const HeavenModel& model) {
    screen.find<Label>("lab_count")->setText(fmt::format("{}/{}", model.getCount(), HeavenDefine::MAX_NUM));
    screen.find<Label>("lab_buyCount")->setText(model.getBuyCount());
    screen.find("wt_tries")->restack();
}
