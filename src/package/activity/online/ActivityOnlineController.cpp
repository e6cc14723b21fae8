/*
 * Stores what the server says about the online awards in the model, then tells the screen and the
 * main interface. The model is written first because listeners read it when an event reaches them.
 * A claim changes nothing here: it only goes out, and the award changes when a state packet
 * arrives.
 */
#include "package/activity/online/ActivityOnlineController.h"

#include "core/GameMode.h"
#include "package/activity/online/ActivityOnlineEvents.h"
#include "package/activity/online/ActivityOnlineProtocol.h"
#include "package/activity/online/ActivityOnlineScreens.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/mainUI/MainUIEvents.h"

void ActivityOnlineController::registerSocketHandler() {
    handle(&ActivityOnlineController::onSCOnlineRewardsGetTime);
    handle(&ActivityOnlineController::onSCOnlineRewardsState);
}

void ActivityOnlineController::onSCOnlineRewardsGetTime(const SC_ONLINE_REWARDS_GET_TIME& packet) {
    // A repeated time ends here, so the countdown isn't restarted for nothing.
    if (!getModel().parseOnlineRewardsGetTime(packet.time)) return;
    fireGlobalEvent(Event::UpdateOnlineAwardGetTime);
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_OnlineAward});
}

void ActivityOnlineController::onSCOnlineRewardsState(const SC_ONLINE_REWARDS_STATE& packet) {
    getModel().parseOnlineRewardsState(packet.list);
    fireGlobalEvent(Event::UpdateOnlineAwardState);
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_OnlineAward});
    // Holds once each award is claimed, and also for an empty list.
    if (!getModel().getUnGotAwardStateVo()) fireGlobalEvent(Event::Update_Func_Info);
}

void ActivityOnlineController::openOnlineAwardView() {
    Game().UI.openUI(UI::ActivityOnlineAwardView);
}

void ActivityOnlineController::reqOnlineRewardsGetAward(int index) {
    sendMsg(CS_ONLINE_REWARDS_GET_AWARD{index});
}
