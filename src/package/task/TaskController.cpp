/*
 * Joins the task screens, the task model and the server. Incoming packets go straight into the
 * model, and the two requests are sent without touching it, so local state changes only when the
 * server reports back. Events let other features open the screen or the notice without calling
 * this class.
 */
#include "package/task/TaskController.h"

#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/task/TaskScreens.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskView.h"

void TaskController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_OPEN_VIEW, &TaskController::openView);
    addGlobalEventHandler(Event::TASK_OPEN_NOTICE_VIEW,
                          [](const TaskVo& task) { Game().UI.openUI(UI::TaskNoticeView, task); });
}

void TaskController::registerSocketHandler() {
    handle<SC_TASK_INFO>([this](const SC_TASK_INFO& packet) { getModel().parseTaskInfo(packet); });
    handle<SC_TASK_LIVENESS_UPDATE>(
        [this](const SC_TASK_LIVENESS_UPDATE& packet) { getModel().parseTaskLivenessUpdate(packet.liveness); });
    handle<SC_TASK_LIST_UPDATE>([this](const SC_TASK_LIST_UPDATE& packet) {
        // Changes and removals go in with a single call, so the model gets the whole update at
        // once.
        getModel().parseTaskListUpdate(packet.changed, packet.removedIds);
    });
    handle<SC_TASK_AWARD_STATE>(
        [this](const SC_TASK_AWARD_STATE& packet) { getModel().parseTaskAwardState(packet.boxes); });
}

void TaskController::openView(TaskPage page) {
    // The order must match TaskPage, which counts from 1: TaskAchievementView is 2 and stands at
    // index 1.
    constexpr UIName kPages[]{UI::TaskDailyView, UI::TaskAchievementView, UI::TaskExperienceView, UI::TaskCalendarView};
    if (Game().UI.getIsOpenUI(kPages[static_cast<int>(page) - 1]))
        InFront::get().openOnce(UI::TaskView);
    else
        Game().UI.openUI(UI::TaskView, {.tabIndex = page});
    // The view may not be there yet after the calls above, so it is raised only if it is found.
    if (const Ref<TaskView> view = Game().UI.getOpenUI(UI::TaskView)) view->raise();
}

void TaskController::openAwardView(const TaskAwardArgs& awards) {
    Game().UI.openUI(UI::TaskAwardView, awards);
}

void TaskController::reqTaskCommit(int taskId) {
    sendMsg(CS_TASK_COMMIT{taskId});
}

void TaskController::reqTaskGetAward(int boxIndex) {
    sendMsg(CS_TASK_GET_AWARD{boxIndex});
}
