/*
 * Connects the recharge views to the server. The reward list is passed on as `UpdateDailyCharge`
 * and is not kept in the model here, while the short award state is stored there for the red dot.
 * Requests return nothing; answers come through these handlers.
 */
#include "package/activity/recharge/ActivityRechargeController.h"

#include "core/GameMode.h"
#include "package/activity/recharge/ActivityRechargeEvents.h"
#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/activity/recharge/model/ActivityRechargeModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"

void ActivityRechargeController::registerSocketHandler() {
    relay(Event::UpdateDailyCharge);
    handle<SC_DAILY_PAY_AWARD_STATE>([this](const SC_DAILY_PAY_AWARD_STATE& packet) {
        getModel().parseDailyPayAwardState(packet);
        // Fired after the model has been updated, so that a listener asking it for the red dot
        // gets the new state.
        fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_DailyCharge});
    });
}

void ActivityRechargeController::openActivityFirstChargeView() {
    Game().UI.openUI(UI::ActivityFirstChargeView);
}

void ActivityRechargeController::openDailyChargeView() {
    Game().UI.openUI(UI::ActivityDailyChargeView);
}

void ActivityRechargeController::reqDailyPayInfo() {
    sendMsg(CS_DAILY_PAY_INFO{});
}

void ActivityRechargeController::reqDailyPayGetAward(int id) {
    sendMsg(CS_DAILY_PAY_GET_AWARD{id});
}
