/*
 * Sends the requests of the gift pages and turns the answers into global events, so that pages
 * listen to events and not to the socket. Two packets are relayed as they come; the list of packs
 * with chosen items is sorted first.
 */
#include "package/activity/gift/ActivityGiftController.h"

#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/activity/gift/OptionalGiftEvents.h"

namespace {

// Sorts a copy, as the packet is const. Packs with the same `order_id` keep the order in which
// they came; within each pack the slots go by id.
void onSCGetPrivateBuyGiftInfo(const SC_GET_PRIVATE_BUY_GIFT_INFO& packet) {
    SC_GET_PRIVATE_BUY_GIFT_INFO sorted = packet;
    std::ranges::stable_sort(sorted.infoList, {}, &OptionalGift::order_id);
    for (OptionalGift& gift : sorted.infoList) std::ranges::stable_sort(gift.select_list, {}, &OptionalGiftSlot::id);
    fireGlobalEvent(Event::EventPrivateBuyGift, sorted);
}

}  // namespace

void ActivityGiftController::registerSocketHandler() {
    handleWith(onSCGetPrivateBuyGiftInfo);
    relay(Event::UpdateYunyingSuperGiftInfo);
    relay(Event::EventMmyjPayPanel);
}

void ActivityGiftController::reqGetPrivateBuyGiftInfo(int activityId) {
    sendMsg(CS_GET_PRIVATE_BUY_GIFT_INFO{activityId});
}

void ActivityGiftController::reqGetPrivateBuyFreeAward(int activityId, int giftId,
                                                       const std::vector<TypeValue>& choices) {
    sendMsg(CS_GET_PRIVATE_BUY_FREE_AWARD{activityId, giftId, choices});
}

void ActivityGiftController::reqGoldSuperGiftBuy(int activityId) {
    sendMsg(CS_GOLD_SUPER_GIFT_BUY{activityId});
}
