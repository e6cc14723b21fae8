/*
 * Registers the tables, the controller and the screens of tasks with the module list. The four
 * pages are added apart from the screens, as they are shown inside TaskView.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/task/TaskController.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskAwardViews.h"
#include "package/task/view/TaskCalendarViews.h"
#include "package/task/view/TaskPages.h"
#include "package/task/view/TaskView.h"

void registerTaskFeature(ModuleDefine& modules) {
    // The getters themselves are passed, not their results.
    modules.addTables(ConfigManager::getTaskCfg, ConfigManager::getTaskCalendarCfg);
    auto tasks = modules.addController<TaskController>(ModuleID::Task);
    // Below the dialogs, all of which a tap on the notice closes.
    tasks.addScreen(UI::TaskView, {.order = UI_ORDER_FULL_SCREEN_1});
    tasks.addPages(UI::TaskDailyView, UI::TaskAchievementView, UI::TaskExperienceView, UI::TaskCalendarView);
    tasks.addScreen(UI::TaskCalendarDetailView, {.touchClose = true});
    tasks.addScreen(UI::TaskAwardView, {.touchClose = true});
    // The notice lies at the level of toasts and is marked as covering nothing, unlike the screens
    // above.
    tasks.addScreen(UI::TaskNoticeView, {.style = UIStyle::NONE, .order = UI_ORDER_TOAST, .coversNothing = true});
}
