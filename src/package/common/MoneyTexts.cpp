/*
 * Compares a price with what the player holds and returns the result as a colour or a text.
 * Holding exactly the price is enough in both.
 */
#include "package/common/MoneyTexts.h"

#include "core/utils/ColorUtil.h"
#include "core/utils/PathUtil.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"

Color getResEnoughColor(MoneyType type, Amount needed) {
    return needed <= KingData::get().getMoneyByType(type) ? ColorUtil::WHITE : ColorUtil::RED;
}

std::string wrapResEnoughStr(MoneyType type, Amount needed) {
    const Amount held = KingData::get().getMoneyByType(type);
    // The price stands first: 50 needed and 20 held give "50/20", in red.
    const std::string text = fmt::format("{}/{}", needed, held);
    return needed <= held ? text : ColorUtil::getRedTxt(text);
}

std::string diamondIcon() {
    return PathUtil::getItemIconPath(Holdings::kDiamondTid);
}
