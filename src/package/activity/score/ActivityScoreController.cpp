/*
 * Links the score activities' pages with the server. Requests go out as one packet per method, and
 * nothing is returned to the caller: answers arrive later through the handlers set up in
 * registerSocketHandler. Most are relayed as events, the dragon blessing's info is sorted first,
 * and its record opens a popup or shows a tip.
 */
#include "package/activity/score/ActivityScoreController.h"

#include "base/Json.h"
#include "base/Log.h"
#include "core/GameMode.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kRecordTitle{543006}, kNoRecords{33036};

// Takes the packet by value so that it can sort the boxes in place. Listeners of the event rely on
// this order by need.
void onSCYunyingDragonBlessingInfo(SC_YUNYING_DRAGON_BLESSING_INFO info) {
    sortBy(info.boxList, &ScoreTarget::need);
    fireGlobalEvent(Event::EventDragonBlessingInfo, info);
}

void onSCYunyingDragonBlessingRecord(const SC_YUNYING_DRAGON_BLESSING_RECORD& packet) {
    logInfo("onSCYunyingDragonBlessingRecord {}", toJson(packet).dump());
    // One list with entries is enough to open the popup; the tip appears only when both are empty.
    if (packet.own.empty() && packet.all.empty()) return TipsController::get().showTips(kNoRecords);
    // The popup takes the player's own records first, although the packet declares them after
    // those of all.
    Game().UI.openUI(UI::MagicStonePrepRecordView, {packet.own, packet.all, kRecordTitle});
}

}  // namespace

// Packets that need no work are relayed under their event. The two dragon blessing packets have
// functions of their own, since one must be sorted and the other opens a screen instead of firing
// an event.
void ActivityScoreController::registerSocketHandler() {
    relay(Event::Update_ActivityDynastyData);
    relay(Event::EventWingAssembleData);
    handle<SC_YUNYING_DRAGON_BLESSING_INFO>(onSCYunyingDragonBlessingInfo);
    handleWith(onSCYunyingDragonBlessingRecord);
    relay(Event::EventBlessingInfo);
    relay(Event::EventBlessingTargetUpdate);
    relay(Event::EventBlessingWishUpdate);
    relay(Event::EventRichFlowerInfo);
}

void ActivityScoreController::reqDynastyTargetAward(int activityId, int targetId) {
    sendMsg(CS_YUNYING_DYNASTY_TARGET_AWARD{activityId, targetId});
}

void ActivityScoreController::reqDynastyDayTargetAward(int activityId, int targetId) {
    sendMsg(CS_YUNYING_DYNASTY_DAY_TARGET_AWARD{activityId, targetId});
}

// The third value fills the packet's tid, the award picked from the target's choose list. Packets
// are filled by position, so the order of the arguments must follow the order of the fields.
void ActivityScoreController::reqYunyingGatheringTargetAward(int activityId, int targetId, int chosenTid) {
    sendMsg(CS_YUNYING_GATHERING_TARGET_AWARD{activityId, targetId, chosenTid});
}

void ActivityScoreController::reqDragonBlessing(int activityId) {
    sendMsg(CS_YUNYING_DRAGON_BLESSING_BLESSING{activityId});
}

void ActivityScoreController::reqDragonBlessBoxAward(int activityId, int boxId) {
    sendMsg(CS_YUNYING_DRAGON_BLESSING_BOX_AWARD{activityId, boxId});
}

void ActivityScoreController::reqDragonBlessRecord(int activityId) {
    sendMsg(CS_YUNYING_DRAGON_BLESSING_RECORD{activityId});
}

void ActivityScoreController::reqYunyingBlessingGet(int activityId, int index) {
    sendMsg(CS_YUNYING_BLESSING_GET{activityId, index});
}

void ActivityScoreController::reqYunyingBlessingWish(int activityId, int wishId, int count) {
    sendMsg(CS_YUNYING_BLESSING_WISH{activityId, wishId, count});
}

void ActivityScoreController::reqYunyingRichFlowerTargetAward(int activityId, int targetId) {
    sendMsg(CS_YUNYING_RICH_FLOWER_TARGET_AWARD{activityId, targetId});
}

void ActivityScoreController::reqYunyingRichFlowerExchangeAward(int activityId, int boxId, int count) {
    sendMsg(CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD{activityId, boxId, count});
}
