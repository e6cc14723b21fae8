/*
 * Carries messages between the server and the hero-rise pass. Award and progress packets go into
 * the model, which then fires the events that redraw the view, while a level-up packet opens its
 * popup directly and is not stored. The requests change nothing locally, so the screens move on
 * when the next packet arrives.
 */
#include "package/activity/herorise/ActivityHeroRiseController.h"

#include "core/GameMode.h"
#include "package/activity/ActivityController.h"
#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/activity/herorise/model/ActivityHeroRiseModel.h"
#include "package/common/CommonTexts.h"
#include "package/tips/TipsController.h"

void ActivityHeroRiseController::registerSocketHandler() {
    handle<SC_RISING_AWARD>([this](const SC_RISING_AWARD& packet) { getModel().updateRisingAward(packet); });
    handle<SC_RISING_DATA>([this](const SC_RISING_DATA& packet) { getModel().parseHeroRiseTaskInfo(packet); });
    handle<SC_RISING_UPGRADE_DATA>(
        [](const SC_RISING_UPGRADE_DATA& packet) { Game().UI.openUI(UI::ActivityHeroRiseUpLevelView, packet); });
}

// The level-up popup is not closed, as it draws on nothing but the packet it was opened with.
void ActivityHeroRiseController::reconnect() {
    for (const UIName screen : {UIName(UI::ActivityHeroRiseView), UIName(UI::ActivityHeroRisePointView),
                                UIName(UI::ActivityHeroRiseUnlockView)})
        Game().UI.closeUI(screen);
}

void ActivityHeroRiseController::openActivityHeroRiseView() {
    if (!ActivityController::get().getActivityIsOpen(ActivityDefine::ACTIVITY_ID_Rise))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::ActivityHeroRiseView);
}

void ActivityHeroRiseController::reqRisingAward(int activityId) {
    sendMsg(CS_RISING_AWARD{activityId});
}

// The value counts levels or points, depending on the type.
void ActivityHeroRiseController::reqBuyLevel(int activityId, RisePurchase type, Amount value) {
    sendMsg(CS_RISING_BUY_LEVEL{activityId, type, value});
}

void ActivityHeroRiseController::reqRisingTaskAward(int activityId, RiseTasks list, int taskId) {
    sendMsg(CS_RISING_TASK_AWARD{activityId, list, taskId});
}
