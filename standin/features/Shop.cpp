/*
 * Runs the ordinary shops on a stored copy of each shop that the player has opened. Purchases and
 * refreshes look the shop up there, check limits, take the cost, change the copy and send it back,
 * so the client sees what is stored. Heartbeat and calendar events renew goods or clear purchase
 * counts in the same copies.
 */
#include "base/Error.h"
#include "package/global/Currencies.h"
#include "package/shop/ShopProtocol.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

constexpr int kBought = 1, kRefused = 2;

/// The shops that the player has looked into, with what he has bought there.
struct ShopState {
    std::map<SHOP_TYPE, SC_SHOP_INFO> shops;
};

// Null for a shop that is not stored yet; buy then refuses, and refresh does nothing.
SC_SHOP_INFO* findShop(Session& session, SHOP_TYPE id) {
    return findValue(session.state<ShopState>().shops, id);
}

// A price without a currency is paid in the given item itself.
int moneyTid(MoneyType currency, int item) {
    return currency == MoneyType::None ? item : currencyOf(currency).tid;
}

void buy(Session& session, const CS_SHOP_BUY& request) {
    SC_SHOP_INFO* shop = findShop(session, request.shopId);
    ShopItemVo* goods = shop ? findBy(shop->list, &ShopItemVo::id, request.goodsId) : nullptr;
    // The count must be at least 1 before it is multiplied with the price, as a negative one would
    // turn the cost into a gain.
    const bool isOffered = goods && request.count > 0 && request.count <= goods->getMaxBuyNum();
    if (!isOffered || !takeCost(session, {{moneyTid(goods->pay_type, goods->pay_item), goods->price * request.count}}))
        return session.send(SC_SHOP_BUY{.id = request.shopId, .result = kRefused});

    // Raised before the answer is sent, because the answer carries a copy of these goods. The
    // items given are num for each purchase: a num of 5 bought three times gives 15.
    goods->buy_count += static_cast<int>(request.count);
    giveItems(session, {{goods->tid, goods->num * request.count}});
    session.send(SC_SHOP_BUY{request.shopId, kBought, goods->tid, request.count, {*goods}});
    if (request.shopId == SHOP_TYPE::Item_Shop) noteDeed(session, Deed::ItemShop);
    if (request.shopId == SHOP_TYPE::Score_Shop_Guild) noteDeed(session, Deed::GuildShop);
}

/// Nothing has been bought of new goods. There are no others to bring in, so the same ones change places.
void renew(SC_SHOP_INFO& shop) {
    for (ShopItemVo& goods : shop.list) {
        goods.buy_count = 0;
        // Each place moves up by one and the first goes last: of four goods, 1, 2, 3, 4 become 4,
        // 1, 2, 3. The places stay distinct if they were so before.
        goods.sort = goods.sort > 1 ? goods.sort - 1 : static_cast<int>(shop.list.size());
    }
}

/// Some shops have new goods every day.
void renewDaily(Session& session) {
    for (auto& [id, shop] : session.state<ShopState>().shops) {
        if (!isDue(session.now(), shop.left_time)) continue;
        // The division cuts off the part of the day gone by, so this is the start of the next day,
        // however late the renewal comes.
        shop.left_time = (session.now() / kDay + 1) * kDay;
        renew(shop);
        session.send(shop);
    }
}

/// The goods that are limited for a day, a week or a month.
template <int ShopItemVo::*Limit>
void renewLimits(Session& session) {
    // Limit picks the member that holds the limit, so one body serves day, week and month. Zero or
    // less means that the goods have no such limit, and their count is left alone. A shop without
    // limited goods is not sent.
    for (auto& [id, shop] : session.state<ShopState>().shops) {
        bool hasLimited = false;
        for (ShopItemVo& goods : shop.list)
            if (goods.*Limit > 0) goods.buy_count = 0, hasLimited = true;
        if (hasLimited) session.send(shop);
    }
}

void refresh(Session& session, SHOP_TYPE id) {
    SC_SHOP_INFO* shop = findShop(session, id);
    if (!shop) return;
    // Free refreshes are used up first and do not count towards the limit of paid ones.
    if (shop->free_count > 0) {
        --shop->free_count;
    } else {
        // A limit of zero or less means that paid refreshes are unlimited. The limit is tested
        // before the cost is taken, so a refused refresh is not charged.
        const bool isLimited = shop->refresh_count_limit > 0;
        if (isLimited && shop->refresh_count >= shop->refresh_count_limit) return;
        if (!takeCost(session, {{moneyTid(shop->refresh_pay, shop->refresh_item), shop->refresh_price}})) return;
        ++shop->refresh_count;
    }
    renew(*shop);
    session.send(*shop);
}

/// What the data says to be bought already, the veteran has bought.
void forgetPurchases(Session& session, SC_SHOP_INFO& shop) {
    if (session.account().kind == AccountKind::Veteran) return;
    for (ShopItemVo& goods : shop.list) goods.buy_count = 0;
}

}  // namespace

void registerShop(Script& script) {
    script.amend<SC_SHOP_INFO>(&forgetPurchases);
    keepEach(script, &SC_SHOP_INFO::id, &ShopState::shops);
    script.onHeartbeat(renewDaily);
    onNewDay<&renewLimits<&ShopItemVo::limit_day>>(script);
    onNewWeek<&renewLimits<&ShopItemVo::limit_week>>(script);
    onNewMonth<&renewLimits<&ShopItemVo::limit_month>>(script);
    script.on<CS_SHOP_BUY>(buy);
    script.on<CS_SHOP_REFRESH>(
        [](Session& session, const CS_SHOP_REFRESH& request) { refresh(session, request.shopId); });
    script.on<CS_RESETTING>([](Session& session, const CS_RESETTING& request) { refresh(session, request.shopId); });
}

}  // namespace standin
