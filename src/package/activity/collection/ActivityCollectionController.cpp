/*
 * Turns the collection activities' packets into global events and sends their requests. Most
 * packets are relayed as they come; the Wenji home packet is first rebuilt, because its stages,
 * boxes and tasks arrive as separate lists and the screens get them joined by stage. Requests only
 * send, so whatever they change comes back through the handlers registered here. The two rules at
 * the top, on claiming a box and on the current stage, work on the joined data.
 */
#include "package/activity/collection/ActivityCollectionController.h"

#include "core/GameMode.h"
#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/activity/collection/ActivityCollectionScreens.h"

bool WenjiStage::canClaimBox() const {
    // A stage without a box has nothing to claim. Every task must have its award fetched, not
    // merely be done; a stage with no tasks passes this test, as all_of holds for an empty list.
    return !box.empty() && !isBoxClaimed &&
           std::ranges::all_of(tasks, [](const WenjiTask& task) { return task.taskState == ITEM_AWARD_STATE::Got; });
}

int WenjiHome::getCurrentStage() const {
    // Searches from the last stage down, so with the first two of three open the answer is 1. The
    // cast comes before the subtraction because an unsigned size of 0 would wrap around.
    for (int place = static_cast<int>(stages.size()) - 1; place > 0; --place)
        if (stages[place].isOpen) return place;
    // Also the answer when no stage is open or the list is empty, so the result alone does not
    // prove that a stage exists.
    return 0;
}

namespace {

void onSCSendYunyingWenJiBack(const SC_SEND_YUNYING_WEN_JI_BACK& packet) {
    WenjiHome home{packet.activityId, packet.total, packet.targets, {}};
    sortBy(home.targets, &WenjiTarget::targetId);
    // All stages must be in place before boxes and tasks are dealt out. They keep the packet's
    // order, on which the boxes rely.
    for (const WenjiServerStage& stage : packet.stages)
        home.stages.push_back({.keyIndex = stage.keyIndex, .isOpen = stage.tabState == 1});
    for (const WenjiServerBox& box : packet.boxes) {
        // Boxes count stages from 1, so stage 1 is place 0. Subtracting a long long keeps the
        // smallest int from overflowing. An entry for a stage that is not there is skipped.
        WenjiStage* stage = tryAt(home.stages, box.stage - 1LL);
        if (!stage) continue;
        // The first entry speaks for the box.
        if (stage->box.empty()) stage->isBoxClaimed = box.state != 0;
        stage->box.push_back({box.tid, box.num});
    }
    // Unlike boxes, tasks name their stage by keyIndex, not by place. A task whose key matches no
    // stage is left out.
    for (const WenjiTask& task : packet.tasks)
        if (WenjiStage* stage = findBy(home.stages, &WenjiStage::keyIndex, task.keyIndex)) stage->tasks.push_back(task);
    for (WenjiStage& stage : home.stages) sortBy(stage.tasks, &WenjiTask::taskId);
    // Sent last, so that listeners get the stages complete and sorted.
    fireGlobalEvent(Event::EventWenjiGoHomeInit, home);
}

}  // namespace

void ActivityCollectionController::registerSocketHandler() {
    relay(Event::EventArtifactManualInit);
    relay(Event::EventArtifactManualMagicActive);
    relay(Event::EventArtifactManualGetAward);
    relay(Event::EventArtifactManualAwardDetail);
    relay(Event::HeroSkinInfo);
    relay(Event::HeroSkinAward);
    relay(Event::EventWenjiStrangeTreasuresLoginInfo);
    relay(Event::EventWenjiStrangeTreasuresSelectLoginAward);
    // The one packet that is not relayed: its event carries the rebuilt WenjiHome.
    handleWith(onSCSendYunyingWenJiBack);
    relay(Event::EventWenjiGoHomeTaskAward);
    relay(Event::EventWenjiGoHomeTargetAward);
}

void ActivityCollectionController::reqArtifactChartActive(int activityId) {
    sendMsg(CS_YUNYING_ARTIFACT_CHART_ACTIVE{activityId});
}

void ActivityCollectionController::reqArtifactChartAwardDetail(int activityId, int targetId) {
    sendMsg(CS_YUNYING_ARTIFACT_CHART_AWARD_DETAIL{activityId, targetId});
}

void ActivityCollectionController::reqHeroSkinAward(int activityId) {
    sendMsg(CS_HERO_SKIN_AWARD{activityId});
}

void ActivityCollectionController::reqWenjiSelectLoginAward(int activityId, const std::vector<int>& awardIds) {
    sendMsg(CS_WENJI_SELECT_LOGIN_AWARD{activityId, awardIds});
}

// Tasks are addressed by stage key and task id together, targets below by their id alone.
void ActivityCollectionController::reqWenjiTaskAwardInfo(int activityId, int keyIndex, int taskId) {
    sendMsg(CS_WEN_JI_TASK_AWARD_INFO{activityId, keyIndex, taskId});
}

void ActivityCollectionController::reqWenjiTargetAwardInfo(int activityId, int targetId) {
    sendMsg(CS_WEN_JI_TARGET_AWARD_INFO{activityId, targetId});
}

void ActivityCollectionController::reqGetWenjiTaskAward(int activityId, int keyIndex, int taskId) {
    sendMsg(CS_GET_WEN_JI_TASK_AWARD{activityId, keyIndex, taskId});
}

void ActivityCollectionController::reqGetWenjiTargetAward(int activityId, int targetId) {
    sendMsg(CS_GET_WEN_JI_TARGET_AWARD{activityId, targetId});
}

void ActivityCollectionController::reqGetWenjiBoxAward(int activityId, int stage) {
    sendMsg(CS_GET_WEN_JI_BOX_AWARD{activityId, stage});
}

void ActivityCollectionController::openWenjiGoHomeTaskView(const WenjiGoHomeTaskArgs& args) {
    Game().UI.openUI(UI::ActivityWenjiGoHomeTaskView, args);
}

void ActivityCollectionController::openWenjiGoHomeTargetView(const WenjiGoHomeTargetArgs& args) {
    Game().UI.openUI(UI::ActivityWenjiGoHomeTargetView, args);
}
