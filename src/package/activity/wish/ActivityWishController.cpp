/*
 * Carries messages between the server and the screens for red bags, carnival packets and wishes.
 * The request methods send a packet and return without waiting; what arrives later takes one of
 * three ways: into the model, into a screen that is opened with it, or out as a global event for
 * the pages that listen.
 */
#include "package/activity/wish/ActivityWishController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kRedBagsOver{48135};

void onSCOpenActivityRedBag(const SC_OPEN_ACTIVITY_RED_BAG& packet) {
    // The packet goes along as the second argument. `openActivityRedBag` opens the same screen
    // with that argument empty, for a bag that has no result yet.
    Game().UI.openUI(UI::ActivityRedBagView, {packet.redBagId, packet});
}

void onSCCarnivalRedRecord(const SC_CARNIVAL_RED_RECORD& packet) {
    Game().UI.openUI(UI::CarnivalRedPacketRecordView, {packet.kind, packet.records});
}

void onSCRefreshWish(const SC_REFRESH_WISH& packet) {
    // The dialog is opened before the event fires, so that it can already be listening. If it is
    // open, as when the player draws again, it just gets the event.
    if (!Game().UI.getIsOpenUI(UI::WishCommitView)) Game().UI.openUI(UI::WishCommitView);
    fireGlobalEvent(Event::Spring_Festival_Wish_Refresh, packet);
}

}  // namespace

void ActivityWishController::registerSocketHandler() {
    handle(&ActivityWishController::onSCGetActivityRedBagInfo);
    handle<SC_GET_ACTIVITY_RED_BAG_STATE>(
        [this](const SC_GET_ACTIVITY_RED_BAG_STATE& packet) { getModel().setHasRedBag(packet.hasRedBag); });
    handleWith(onSCOpenActivityRedBag, onSCCarnivalRedRecord, onSCRefreshWish);
    // These packets need no work here: each goes out as the event that carries its type.
    relay(Event::Carnival_Red_Packet_Info);
    relay(Event::Spring_Festival_Wish);
    relay(Event::Player_Wish_Refresh);
}

void ActivityWishController::onSCGetActivityRedBagInfo(const SC_GET_ACTIVITY_RED_BAG_INFO& packet) {
    // The event carries no data, so the model has to hold the new list before listeners are told
    // to read it.
    getModel().initRedBagList(packet.list);
    fireGlobalEvent(Event::ActivityRedBag);
}

void ActivityWishController::openActivityRedBagListView() {
    Game().UI.openUI(UI::ActivityRedBagListView);
}

void ActivityWishController::openActivityRedBag(int redBagId) {
    Game().UI.openUI(UI::ActivityRedBagView, {redBagId, {}});
}

void ActivityWishController::reqOpenRedBag(int redBagId) {
    sendMsg(CS_OPEN_ACTIVITY_RED_BAG{redBagId});
}

void ActivityWishController::reqGetActivityRedBagInfo() {
    // When the activity is over the player gets a toast and nothing is sent. The other requests
    // here go out without such a check.
    if (!ActivityController::get().getActivityIsOpen(ActivityDefine::ACTIVITY_ID_REDBAG))
        return TipsController::get().showTips(kRedBagsOver);
    sendMsg(CS_GET_ACTIVITY_RED_BAG_INFO{});
}

void ActivityWishController::reqGetRedPacketType(int activityId) {
    sendMsg(CS_GET_RED_PACKET_TYPE{activityId});
}

void ActivityWishController::reqOpenRedPacket(int activityId) {
    sendMsg(CS_OPEN_RED_PACKET{activityId});
}

void ActivityWishController::reqCarnivalRedRecord(int activityId, CarnivalRecordKind kind) {
    sendMsg(CS_CARNIVAL_RED_RECORD{activityId, kind});
}

void ActivityWishController::openWishLikeView(const PlayerId& playerId, std::optional<int> activityId) {
    Game().UI.openUI(UI::WishLikeView, {playerId, activityId});
}

void ActivityWishController::reqPlayerWish(const PlayerId& playerId) {
    logInfo("reqPlayerWish{}", playerId);
    sendMsg(CS_PLAYER_WISH_INFO{playerId});
}

void ActivityWishController::reqChangeWish(int activityId) {
    sendMsg(CS_CHANGE_ALL_WISH{activityId});
}

void ActivityWishController::reqRefreshMyVov(int activityId) {
    // The answer, `SC_REFRESH_WISH`, brings up the commit dialog if it is closed. Its `wishId`
    // names the drawn wish, which `reqWishWell` can then post.
    sendMsg(CS_REFRESH_WISH{activityId});
}

void ActivityWishController::reqWishWell(int activityId, int wishId) {
    sendMsg(CS_WISH_WELL{activityId, wishId});
}

void ActivityWishController::reqWishPraise(int activityId, const PlayerId& playerId) {
    sendMsg(CS_WISH_WELL_PRAISE{activityId, playerId});
}
