/*
 * Opens the screens of the magic box and the advance log and sends their claims to the server.
 * Either main screen opens only while its activity is running; otherwise the player gets a tip.
 * The state from the server is relayed as an event that the views listen to, and nothing is stored
 * here.
 */
#include "package/activity/magicbox/ActivityMagicBoxController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/activity/magicbox/ActivityMagicBoxEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/common/CommonTexts.h"
#include "package/tips/TipsController.h"

using namespace ActivityDefine;

void ActivityMagicBoxController::registerSocketHandler() {
    relay(Event::Update_MagicBoxInfo);
}

void ActivityMagicBoxController::openMagicBoxView() {
    if (!ActivityController::get().getModel().getActivityIsOpen(ACTIVITY_ID_MagicBox))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::ActivityMagicBoxView);
}

void ActivityMagicBoxController::openAdvanceLogView() {
    if (!ActivityController::get().getActivityIsOpen(ACTIVITY_ID_AdvanceLog))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::ActivityAdvanceLogView);
}

void ActivityMagicBoxController::openMagicBoxRewardBox(const MagicBoxRewardArgs& args) {
    Game().UI.openUI(UI::ActivityMagicBoxRewardView, args);
}

// The same message serves both activities, so activityId has to say which one is meant; id is that
// of the award.
void ActivityMagicBoxController::reqMagicBoxRechargeAward(int activityId, int id) {
    sendMsg(CS_MAGIC_BOX_RECHARGE_AWARD{activityId, id});
}

void ActivityMagicBoxController::reqMagicBoxLvAward(int activityId, int id) {
    sendMsg(CS_MAGIC_BOX_LV_AWARD{activityId, id});
}
