/*
 * Answers what an offer cannot tell by itself, from the player's holdings and the game's tables,
 * and merges changed goods into a list. An offer is paid in a currency, or in the item `pay_item`
 * when `pay_type` is `None`; the amount held and the icon both follow this split.
 */
#include "package/shop/model/vo/ShopItemVo.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"

namespace {

/// Each around the purchases made and the limit.
constexpr TextId kInAll{11212}, kToday{11213}, kThisWeek{11214}, kThisMonth{11215};

}  // namespace

Amount ShopItemVo::getHeld() const {
    return pay_type == MoneyType::None ? Holdings::count(pay_item) : KingData::get().getMoneyByType(pay_type);
}

Amount ShopItemVo::getRealCanBuyNum() const {
    // A price of 0 must not reach the division, and leaves only the limit. With 5 purchases left,
    // a price of 30 and 100 held, the smaller of 5 and 3 is 3.
    return price > 0 ? std::min(getMaxBuyNum(), getHeld() / price) : getMaxBuyNum();
}

int ShopItemVo::getPayTid() const {
    return pay_type == MoneyType::None ? pay_item.value : GameDefine::MoneyTypeIcon(pay_type);
}

std::string ShopItemVo::getPayIcon() const {
    const auto item = ConfigManager::getItemConfig(getPayTid());
    if (item) return PathUtil::getItemIconPath(item->icon);
    // Logged only for a pay item; a currency without a row just gives an empty path.
    if (pay_type == MoneyType::None) logWarn("{}不存在道具id = {}", id, pay_item);
    return "";
}

std::string ShopItemVo::getName() const {
    return ConfigManager::getItemConfig(tid)->name;
}

std::string ShopItemVo::getLimitStr() const {
    if (limit != 0) return lang(kInAll, buy_count, limit);
    if (limit_day != 0) return lang(kToday, buy_count, limit_day);
    if (limit_week != 0) return lang(kThisWeek, buy_count, limit_week);
    if (limit_month != 0) return lang(kThisMonth, buy_count, limit_month);
    return "";
}

void replaceGoods(ShopItemVos& goods, const ShopItemVos& changed) {
    // Goods whose id is not in the list are passed over and not added, and the list keeps its
    // order.
    for (const ShopItemVo& news : changed)
        for (ShopItemVo& old : goods)
            if (old.id == news.id) old = news;
}
