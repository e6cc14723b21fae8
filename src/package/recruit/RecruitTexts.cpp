/*
 * Builds the texts for pools and prices; the cost line puts an icon before the count text, which
 * compares the price with what the player holds at that moment.
 */
#include "package/recruit/RecruitTexts.h"

#include "core/config/Lang.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/CostLine.h"
#include "package/common/Holdings.h"

using namespace RecruitDefine;

namespace {

constexpr TextId kNormalPool{324}, kFriendPool{335}, kAdvancedPool{340}, kScorePool{344};
constexpr int kIconSize = 45;

}  // namespace

std::string getPoolName(RecruitType pool) {
    switch (pool) {
        case RECRUIT_TYPE_NORMAL: return lang(kNormalPool);
        case RECRUIT_TYPE_FRIEND: return lang(kFriendPool);
        case RECRUIT_TYPE_ADVANCE: return lang(kAdvancedPool);
        case RECRUIT_TYPE_SCORE: return lang(kScorePool);
        // Takes in `RECRUIT_TYPE_NONE`, the type of heroes granted elsewhere.
        default: return {};
    }
}

std::string recruitCountText(const ItemCount& cost) {
    const Amount held = Holdings::count(cost.tid);
    const std::string text = std::to_string(held);
    // Holding exactly the price is enough: 10 of 10 is green, 9 of 10 is red. Only the held number
    // is coloured.
    return lang(CommonText::kFraction, held >= cost.num ? ColorUtil::getGreenTxt(text) : ColorUtil::getRedTxt(text),
                cost.num);
}

std::string recruitCostLine(const ItemCount& cost) {
    return UIUtil::setRichTextCenter(itemIconMarkup(cost.tid, kIconSize) + " " + recruitCountText(cost));
}
