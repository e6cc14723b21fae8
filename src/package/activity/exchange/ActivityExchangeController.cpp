/*
 * Passes the packets of the exchange pages on as events and sends the players' requests. Most
 * packets are relayed as they come. The boat packet is first rebuilt into rows of the exchange
 * store's shape, and the shop packets go into the model instead of out as events. The request
 * methods keep nothing; they only build a packet from their arguments.
 */
#include "package/activity/exchange/ActivityExchangeController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"

namespace {

void onSCYunyingBoatCollectInfo(const SC_YUNYING_BOAT_COLLECT_INFO& packet) {
    BoatCollectInfo info{packet.activityId, packet.historyCollectNum, packet.tid, packet.boxList, {}};
    // Two windows on the flat item lists, which each row shortens by its own entries. With
    // needItemNum 2, 1 the first exchange takes entries 0 and 1 and the second takes entry 2. The
    // rows must therefore be handled in packet order, and none may be skipped.
    std::span<const ItemCount> needs = packet.needList, awards = packet.awardList;
    for (int i = 0; i < std::ssize(packet.exchangeList); ++i) {
        const BoatCollectExchange& row = packet.exchangeList[i];
        // The reminder is turned round here: the packet has 1 for wanted, ActivityExchangeVo has
        // 0. A state of 1 becomes 0, and anything else becomes 1, so getIsRemind works for both
        // kinds of exchange.
        info.exchangeList.push_back({.id = row.id,
                                     .vip_limit = row.limit,
                                     .remind_state = row.state == 1 ? 0 : 1,
                                     .need_list = takeFirst(needs, atOr(packet.needItemNum, i)),
                                     .target_list = takeFirst(awards, atOr(packet.awardItemNum, i)),
                                     .max_time = row.max_time,
                                     .time = row.time,
                                     .name = row.name});
    }
    // Fired only once the list is complete, since listeners get the whole record in one event.
    fireGlobalEvent(Event::EventBoatCollectInfo, info);
}

}  // namespace

void ActivityExchangeController::registerSocketHandler() {
    relay(Event::Init_Grocery_Store);
    relay(Event::Update_Grocery_Store);
    relay(Event::Update_Activity_Exchange);
    relay(Event::UpdateTimeLimitExchange);
    // Not relayed, because listeners get a BoatCollectInfo and not the packet itself.
    handleWith(onSCYunyingBoatCollectInfo);
    relay(Event::EventBoatCollectBoxGain);
    relay(Event::EventBoatCollectExchange);
    relay(Event::YunyingTaskExchangeData);
    relay(Event::YunyingTaskExchangeTaskInfo);
    relay(Event::Update_GroupBuy);
    relay(Event::Update_GroupExchange);
    // One generic handler serves two packet types, which works as long as both name their fields
    // activityId, shopIds and hitState. The shops are stored under the activity.
    const auto keepShops = [this](const auto& packet) {
        getModel().updateActivityShopInfo(packet.activityId, {packet.shopIds, packet.hitState});
    };
    handle<SC_SEND_YUNYING_SHOP_INFO>(keepShops);
    handle<SC_SEND_TAOTIE_TREASURE_INFO>(keepShops);
}

void ActivityExchangeController::reqVarietyStoreExchange(int activityId, int rowId, int count) {
    sendMsg(CS_VARIETY_STORE_EXCHANGE{activityId, rowId, count});
}

void ActivityExchangeController::reqYunyingExchangeRemind(int activityId, int exchangeId, bool isReminded) {
    // Here 0 asks for the reminder, so isReminded true is sent as 0.
    sendMsg(CS_YUNYING_EXCHANGE_REMIND{activityId, exchangeId, isReminded ? 0 : 1});
}

void ActivityExchangeController::reqLimitExchangeHit(int activityId) {
    sendMsg(CS_LIMIT_EXCHANGE_HIT{activityId});
}

void ActivityExchangeController::reqYunyingBoatCollectBoxGain(int activityId, int boxId, bool isClaim) {
    sendMsg(CS_YUNYING_BOAT_COLLECT_BOX_GAIN{activityId, boxId, isClaim});
}

void ActivityExchangeController::reqYunyingBoatCollectExchange(int activityId, int exchangeId, int count) {
    sendMsg(CS_YUNYING_BOAT_COLLECT_EXCHANGE{activityId, exchangeId, count});
}

void ActivityExchangeController::reqYunyingBoatCollectExchangeRemind(int activityId, int exchangeId, bool isReminded) {
    // The opposite of reqYunyingExchangeRemind: true is sent as 1. Swapping the two encodings
    // would turn the player's wish round.
    sendMsg(CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND{activityId, exchangeId, isReminded ? 1 : 0});
}

void ActivityExchangeController::reqYunyingTaskExchangeInfo(int activityId) {
    sendMsg(CS_YUNYING_TASK_AND_EXCHANGE_TASK_INFO{activityId});
}

void ActivityExchangeController::reqYunyingGroupBuyGet(int activityId, int giftId, int boxIndex) {
    sendMsg(CS_YUNYING_GROUP_BUY_GET{activityId, giftId, boxIndex});
}

void ActivityExchangeController::reqYunyingGroupBuyExchange(int activityId, int exchangeId, int count) {
    sendMsg(CS_YUNYING_GROUP_BUY_EXCHANGE{activityId, exchangeId, count});
}

void ActivityExchangeController::openCaveShop2() {
    constexpr int kCavesTreasure = 624;
    constexpr double kOpening = 0.05;
    ActivityController::get().openActivityViewById(kCavesTreasure);
    // The event is meant for a page that is already open, so it waits a moment after the opening
    // call. The 2 is the shop's number, counted from 1.
    Game().Timer.delayCallback(kOpening, detached([] { fireGlobalEvent(Event::CavesTreasureChoose, 2); }));
}
