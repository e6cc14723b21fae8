/*
 * Derives from a server record what the views need: whether a master is the player himself, the
 * text of a purchase limit, and the form in which the shop takes goods.
 */
#include "package/dup/tower/model/vo/HightTowerRecords.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/shop/model/vo/ShopItemVo.h"

namespace {
/// Each around the number bought and the limit.
constexpr TextId kBoughtToday{11213}, kBoughtInAll{11212};
}  // namespace

bool HightTowerMasterVo::getIsMe() const {
    return player_id == KingData::get().getPlayerId();
}

std::string HightTowerGoodVo::getLimitStr() const {
    if (limit_type == Daily) return lang(kBoughtToday, bought, max);
    return limit_type == Overall ? lang(kBoughtInAll, bought, max) : "";
}

// Takes the first award item that is known to the client's tables. `batch` is what may still be
// bought: with a limit of 5 and 2 bought it is 3.
ShopItemVo HightTowerGoodVo::toShopItemVo() const {
    const ServerItem item = atOr(knownItems(award_list, &ServerItem::tid), 0);
    return {.id = id,
            .pay_type = buy_type,
            .price = toInt64(price),
            .tid = item.tid,
            .num = item.num,
            .buy_count = bought,
            .limit = max,
            .batch = max - bought};
}
