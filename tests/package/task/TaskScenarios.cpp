/*
 * Opens the task screens in fixed states, the pages through TaskController and the calendar detail
 * and notice directly with the data they show.
 */
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "support/Scenario.h"

SCENARIO(TaskView) {
    TaskController::get().openView();
}

SCENARIO(TaskDailyView) {
    TaskController::get().openView(TaskPage::TaskDailyView);
}

SCENARIO(TaskAchievementView) {
    TaskController::get().openView(TaskPage::TaskAchievementView);
}

SCENARIO(TaskExperienceView) {
    TaskController::get().openView(TaskPage::TaskExperienceView);
}

SCENARIO(TaskCalendarView) {
    TaskController::get().openView(TaskPage::TaskCalendarView);
}

SCENARIO(TaskCalendarDetailView) {
    Game().UI.openUI(UI::TaskCalendarDetailView, ConfigManager::getTaskCalendarCfg(1));
}

SCENARIO(TaskAwardView) {
    // Each pair is an item id and its amount, so the view shows two awards without any task behind
    // them.
    TaskController::get().openAwardView({.awards = PropsController::createBaseItemVos({{3, 50}, {22, 5000}})});
}

SCENARIO(TaskNoticeView) {
    Game().UI.openUI(UI::TaskNoticeView, {.task_id = 1001});
}
