/*
 * Links the seven-day goals to the server. Incoming packets go into the model first and are then
 * announced by events, while claims and purchases go out as messages. The requests leave the model
 * as it is, so their effect shows when a packet comes back.
 */
#include "package/activity/sevengoals/ActivitySevenGoalsController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/sevengoals/ActivitySevenGoalsEvents.h"
#include "package/activity/sevengoals/ActivitySevenGoalsScreens.h"
#include "package/activity/sevengoals/model/ActivitySevenGoalsModel.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

void ActivitySevenGoalsController::registerSocketHandler() {
    handle<SC_SEVEN_TARGET_DATA>([this](const SC_SEVEN_TARGET_DATA& packet) {
        // The model must hold the packet before the events go out, because the view's handlers
        // read the model and get no data with the event.
        getModel().initSevenGoalInfo(packet);
        fireGlobalEvent(Event::SevenGoalInfo);
        fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_SevenGoal});
    });
    handle<SC_UPDATE_SEVEN_TARGET_DATA>([this](const SC_UPDATE_SEVEN_TARGET_DATA& packet) {
        getModel().updateSevenGoalInfo(packet);
        // Not the event of a full load, so the view can redraw in place and keep the chosen day
        // and tab.
        fireGlobalEvent(Event::SevenGoalInfoUpdate);
        fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_SevenGoal});
    });
}

void ActivitySevenGoalsController::openActivitySevenDay() {
    if (!ActivityController::get().getModel().getActivityIsOpen(ActivityDefine::SevenGoal))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::ActivitySevenDay);
}

void ActivitySevenGoalsController::reqGetSevenGoalAward(Amount score) {
    sendMsg(CS_SEVEN_TARGET_AWARD{score});
}

void ActivitySevenGoalsController::reqBuySevenGoalWelfare(int day, int packId) {
    sendMsg(CS_SEVEN_TARGET_BUY{day, packId});
}

void ActivitySevenGoalsController::reqSevenGoalAward(int activityId, int day, int taskId) {
    sendMsg(CS_GET_SPECIAL_TASK_AWARD{activityId, day, taskId});
}
