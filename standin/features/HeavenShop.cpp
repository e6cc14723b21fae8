/*
 * Sells the goods of the shop's tabs and counts what was bought since the day began. A purchase is
 * checked against the daily limit, paid, counted and delivered, and then the tab's counts are
 * sent.
 */
#include "base/Error.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"

namespace standin {
namespace {

struct HeavenShop {
    /// Today's purchases by goods, for each tab.
    std::map<int, std::map<int, int>> bought;
};

void sendPurchases(Session& session, int shopType) {
    SC_HEAVEN_SHOP_INFO info{.shopType = shopType};
    for (const auto& [goodsIndex, count] : session.state<HeavenShop>().bought[shopType])
        info.purchases.push_back({goodsIndex, count});
    session.send(info);
}

void buy(Session& session, const CS_HEAVEN_SHOP_BUY& request) {
    const HeavenShopCfg* shop = findRow<ConfigManager::getHeavenShopCfg>(request.shopType);
    // Goods are numbered from 1, so number 1 reads item_list[0]. An unknown tab or number gives
    // null and ends the request.
    const HeavenGoodsCfg* goods = shop ? tryAt(shop->item_list, request.goodsIndex - 1) : nullptr;
    if (!goods || request.count <= 0) return;

    int& bought = session.state<HeavenShop>().bought[request.shopType][request.goodsIndex];
    // A limit of 0 means no limit. With a limit of 5 and 3 bought, a request for 2 passes and one
    // for 3 is refused whole, before anything is charged.
    const bool isLeft = goods->limit_day == 0 || bought + request.count <= goods->limit_day;
    if (isLeft && takeCost(session, {{goods->pay_item, goods->price * request.count}})) {
        bought += static_cast<int>(request.count);
        payAward(session, {{goods->item_id, goods->item_num * request.count}});
    }
    // Sent after a refusal as well, so the client gets the counts as they stand.
    sendPurchases(session, request.shopType);
}

void beginDay(Session& session) {
    session.state<HeavenShop>().bought.clear();
}

}  // namespace

void registerHeavenShop(Script& script) {
    onNewDay<&beginDay>(script);
    script.on<CS_HEAVEN_SHOP_INFO>(
        [](Session& session, const CS_HEAVEN_SHOP_INFO& request) { sendPurchases(session, request.shopType); });
    script.on<CS_HEAVEN_SHOP_BUY>(buy);
}

}  // namespace standin
