/*
 * Links the pass to the server and to its screens. The two handlers hand incoming packets to the
 * model, the `open` methods show a screen, and the `req` methods only send and leave the model as
 * it is.
 */
#include "package/nationalwar/pass/NationalWarPassController.h"

#include "core/GameMode.h"
#include "package/nationalwar/pass/NationalWarPassScreens.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"

void NationalWarPassController::registerSocketHandler() {
    // The handlers hold `this`, so the controller must outlive them; the model is fetched anew for
    // each packet.
    handle<SC_NATIONAL_ACHIEVEMENT_LIST>([this](const auto& packet) { getModel().updateScoreReward(packet); });
    handle<SC_NATIONAL_TASK>([this](const auto& packet) { getModel().updateTask(packet); });
}

void NationalWarPassController::openPass() {
    // Version 0 has a screen of its own; any other number opens the second.
    if (getModel().getScoreViewVersion() == 0)
        Game().UI.openUI(UI::NationalWarScoreView);
    else
        Game().UI.openUI(UI::NationalWarScoreView2);
}

void NationalWarPassController::openNationalWarScoreBuyView() {
    Game().UI.openUI(UI::NationalWarScoreBuyView);
}

void NationalWarPassController::openNationalWarScoreBuyLvView() {
    Game().UI.openUI(UI::NationalWarScoreBuyLvView);
}

void NationalWarPassController::reqAchievementRewardList() {
    sendMsg(CS_NATIONAL_ACHIEVEMENT_LIST{});
}

void NationalWarPassController::reqAchievementReward() {
    // Names no reward, unlike `reqNationalTaskAward`, which sends the task's id.
    sendMsg(CS_NATIONAL_ACHIEVEMENT_REWARD{});
}

void NationalWarPassController::reqNationalAchievementLv(int count) {
    // The count goes out as given; its range is up to the caller.
    sendMsg(CS_NATIONAL_ACHIEVEMENT_LV{count});
}

void NationalWarPassController::reqNationalTaskAward(int taskId) {
    sendMsg(CS_NATIONAL_TASK_AWARD{taskId});
}
