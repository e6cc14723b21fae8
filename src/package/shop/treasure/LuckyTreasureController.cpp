/*
 * Carries the treasure's traffic both ways. Incoming packets go to the model, which stores them
 * and announces the change by global events; outgoing wishes of the player become request packets.
 * No state is kept here and no reply is awaited, so a view learns the result of a request only
 * through those events. The draw is the one request tested before it is sent.
 */
#include "package/shop/treasure/LuckyTreasureController.h"

#include "core/GameMode.h"
#include "package/common/CostSlot.h"
#include "package/shop/treasure/LuckyTreasureEvents.h"
#include "package/shop/treasure/LuckyTreasureScreens.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "package/shop/treasure/model/LuckyTreasureRules.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kWheelClosed{12218};

}  // namespace

void LuckyTreasureController::registerSocketHandler() {
    handle<SC_SEND_TREASURE_INFO>(
        [this](const SC_SEND_TREASURE_INFO& packet) { getModel().parseLuckyTreasureServerData(packet.list); });
    handle<SC_EXTRACT_TREASURE>(
        [this](const SC_EXTRACT_TREASURE& packet) { getModel().parseLuckyTreasureReward(packet); });
    handle<SC_REFRESH_TREASURE>([this](const SC_REFRESH_TREASURE& packet) { getModel().refreshLuckyTreasure(packet); });
    handle<SC_UPDATE_FREE_TIME>([this](const SC_UPDATE_FREE_TIME& packet) { getModel().updateFreeTime(packet); });
    handle<SC_UPDATE_RECORD_INFO>([this](const SC_UPDATE_RECORD_INFO& packet) { getModel().updateRecordInfo(packet); });
    handle<SC_GET_LUCK_AWARD>([this](const SC_GET_LUCK_AWARD& packet) { getModel().updateLuckAward(packet); });
}

void LuckyTreasureController::openLuckyTreasureView(LuckyTreasure type) {
    if (LuckyTreasureRules::checkLevel(type)) Game().UI.openUI(UI::LuckyTreasureView, {type});
}

void LuckyTreasureController::onMoreLuck(LuckyTreasure type, LuckyDraw draw) {
    // The event reaches only a view that is open, so a closed wheel is answered with a tip instead
    // of a draw that nobody would start.
    if (!Game().UI.getIsOpenUI(UI::LuckyTreasureView)) return TipsController::get().showTips(kWheelClosed);
    fireGlobalEvent(Event::ONE_MORE_Lucky, {type, draw});
}

bool LuckyTreasureController::reqLuckyTreasure(LuckyTreasure type, LuckyDraw draw) {
    const ItemCount cost = LuckyTreasureRules::getCost(type, draw);
    // The comma operator opens the sources and then yields false, so nothing is sent. Callers
    // start their waiting state only on true.
    if (!isCostHeld({cost}, Holdings::count)) return openSourcesOf(cost), false;
    sendMsg(CS_EXTRACT_TREASURE{type, draw});
    return true;
}

void LuckyTreasureController::reqRefreshLuckyTreasure(LuckyTreasure type) {
    sendMsg(CS_REFRESH_TREASURE{type});
}

void LuckyTreasureController::reqGetLuckAward(LuckyTreasure type, int luckValue) {
    sendMsg(CS_GET_LUCK_AWARD{type, luckValue});
}
