/*
 * Serves exchange stores, grocery stores and the visits to festival and shop activities, with
 * their records in StoreState. An exchange goes through the same steps in both kinds of store:
 * find the row, check the count, take the cost, change the row, send it and pay. The order
 * matters, as a refusal must come before anything is taken. Exchange stores also carry reminders,
 * whose red dots are counted again after an exchange, after a change of reminder and on the
 * heartbeat.
 */
#include "base/Error.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/shop/ShopProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"

// The exchange stores, the grocery stores, and what a festival's currency buys.

namespace standin {
namespace {

struct StoreState {
    std::map<int, SC_YUNYING_EXCHANGE_INFO> stores;
    std::map<int, SC_VARIETY_STORE_INFO> groceries;
    std::optional<SC_TIME_LIMIT_EXCHANGE_PANEL> festival;
    /// Activities that sell through the shop feature.
    std::map<int, SC_SEND_TAOTIE_TREASURE_INFO> shops;
};

// The count comes from the request, so zero and negative numbers are refused before timesOf
// multiplies a cost by them. With 3 exchanges remaining, 1 to 3 pass and 4 does not.
bool isAllowed(Session& session, const ActivityExchangeVo& row, Amount count) {
    return Player(session).get(AttributeDefine::KING_VIP_LEVEL) >= row.vip_limit && count > 0 &&
           count <= row.getRemainTime();
}

/// A store is red while the player can make an exchange of which he wants to be reminded.
void countReminders(Session& session) {
    for (const auto& [activityId, store] : session.state<StoreState>().stores)
        setRedCount(session, activityId,
                    static_cast<int>(std::ranges::count_if(store.voList, [&](const ActivityExchangeVo& row) {
                        // Tried for a single exchange: a store with three reminded rows, two of
                        // them affordable and allowed, shows 2.
                        return row.getIsRemind() && isAllowed(session, row, 1) && canPay(session, row.need_list);
                    })));
}

/// True for an exchange of any store.
bool exchange(Session& session, const CS_EXCHANGE& request) {
    // The request names no activity, so the stores are searched in the order of their activity
    // ids, and the first row with this id is taken.
    for (auto& [activityId, store] : session.state<StoreState>().stores) {
        ActivityExchangeVo* row = findBy(store.voList, &ActivityExchangeVo::id, request.exchangeId);
        if (!row) continue;
        if (!isAllowed(session, *row, request.count)) return true;
        // A player who cannot pay ends here, before the row's count has changed. True still marks
        // the request as dealt with.
        if (!takeCost(session, timesOf(row->need_list, request.count))) return true;
        row->time += static_cast<int>(request.count);
        session.send(store);
        payAward(session, timesOf(row->target_list, request.count));
        // Both the player's items and the row's remaining times have changed, which can alter the
        // dots of other stores too.
        countReminders(session);
        return true;
    }
    return false;
}

void remind(Session& session, const CS_YUNYING_EXCHANGE_REMIND& request) {
    SC_YUNYING_EXCHANGE_INFO* store = findValue(session.state<StoreState>().stores, request.activityId);
    ActivityExchangeVo* row = store ? findBy(store->voList, &ActivityExchangeVo::id, request.exchangeId) : nullptr;
    if (!row) return;
    row->remind_state = request.remindState;
    session.send(*store);
    countReminders(session);
}

void exchangeGroceries(Session& session, const CS_VARIETY_STORE_EXCHANGE& request) {
    SC_VARIETY_STORE_INFO* store = findValue(session.state<StoreState>().groceries, request.activityId);
    VarietyStoreVo* row = store ? findBy(store->voList, &VarietyStoreVo::id, request.rowId) : nullptr;
    // The bounds keep remain_num from falling below zero and the cost from being negative.
    if (!row || request.count <= 0 || request.count > row->remain_num) return;
    if (!takeCost(session, timesOf(row->cost, request.count))) return;
    row->remain_num -= request.count;
    // Only the changed row is sent, with its remaining number already lowered.
    session.send(SC_VARIETY_STORE_INFO_UPDATE{request.activityId, {*row}});
    payAward(session, timesOf(row->get, request.count));
}

/// The visit is noted here, and ends the red dot as any other does.
bool noteVisit(Session& session, const CS_ACTIVITY_YUNYING_HIT& request) {
    if (auto* shops = findValue(session.state<StoreState>().shops, request.activityId)) {
        shops->hitState = 1;
        session.send(*shops);
    }
    // False even for a shop found above, so that the request goes on to the handler that deals
    // with the dot.
    return false;
}

}  // namespace

void registerActivityExchange(Script& script) {
    keepEach(script, &SC_YUNYING_EXCHANGE_INFO::activityId, &StoreState::stores);
    keepEach(script, &SC_VARIETY_STORE_INFO::activityId, &StoreState::groceries);
    keep(script, &StoreState::festival);
    keepEach(script, &SC_SEND_TAOTIE_TREASURE_INFO::activityId, &StoreState::shops);
    script.tryOn<CS_ACTIVITY_YUNYING_HIT>(noteVisit);
    script.tryOn<CS_EXCHANGE>(exchange);
    // What the player can afford also changes outside these stores, so the dots cannot rest on
    // exchanges alone.
    script.onHeartbeat(countReminders);
    script.on<CS_YUNYING_EXCHANGE_REMIND>(remind);
    script.on<CS_VARIETY_STORE_EXCHANGE>(exchangeGroceries);
    script.on<CS_LIMIT_EXCHANGE_HIT>([](Session& session, const CS_LIMIT_EXCHANGE_HIT& request) {
        // Without a festival record there is nothing to mark, but the dot is put out all the same.
        if (auto& festival = session.state<StoreState>().festival) festival->hitState = 1;
        setRedCount(session, request.activityId, 0);
    });
}

}  // namespace standin
