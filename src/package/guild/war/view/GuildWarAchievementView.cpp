/*
 * Shows the tasks of the chosen tab and lets completed ones be claimed. Opening the view starts
 * the tabs and then refreshes. Task events refresh it again, which renews the red dots and keeps
 * the list where it was scrolled, while a tab press shows its list from the top. Dots and list
 * both go through the virtual getTasks, so an override changes them together.
 */
#include "package/guild/war/view/GuildWarAchievementView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kProgress{46072}, kNoFeats{974041};

struct Page {
    int subtype;
    TextId help;
};
// The index is the tab: tab 0 asks the task model for subtype 2, tab 1 for subtype 1.
constexpr std::array kPages{Page{2, TextId{605402}}, Page{1, TextId{605411}}};
constexpr std::size_t kShownTasks = 5;

}  // namespace

void GuildWarAchievementView::bindAllEvents() {
    onClick("btn_help", [this] {
        TipsController::get().openHelpTipsView(lang(at(kPages, *_tabs->getChosen()).help), *find("btn_help"));
    });
}

void GuildWarAchievementView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&GuildWarAchievementView::refresh, Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
}

void GuildWarAchievementView::active() {
    // The tabs are shown before the refresh because showTasks dereferences the chosen tab.
    _tabs->show({.onChosen = whileAlive([this] { showTasks(ScrollPosition::Reset); })});
    refresh();
}

void GuildWarAchievementView::refresh() {
    for (int tab = 0; tab < std::ssize(kPages); ++tab)
        _tabs->setRedDot(tab, std::ranges::any_of(getTasks(tab), &isCompleted));
    showTasks(ScrollPosition::Keep);
}

std::vector<TaskVo> GuildWarAchievementView::getTasks(int tab) const {
    std::vector<TaskVo> tasks =
        TaskController::get().getModel().getSpecificTaskList(TaskType::GuildWarAchievement, at(kPages, tab).subtype);
    std::erase_if(tasks, [](const TaskVo& task) { return task.state == TaskState::Committed; });
    // False sorts before true, so completed tasks lead: a completed 9 with unfinished 3 and 5
    // gives 9, 3, 5. The cut below has to follow the sort, or a task to claim could drop out and
    // its red dot with it.
    sortBy(tasks, [](const TaskVo& task) { return std::pair(!isCompleted(task), task.task_id); });
    if (tasks.size() > kShownTasks) tasks.resize(kShownTasks);
    return tasks;
}

void GuildWarAchievementView::showTasks(ScrollPosition position) {
    const auto fill = [](Widget& row, const TaskVo& task) {
        const auto cfg = ConfigManager::getTaskCfg(task.task_id);
        row.find<RichLabel>("lab_title")->setText(cfg->getTitle());
        row.find<Label>("lab_progress")->setText(lang(kProgress, task.cur_progress, cfg->value));
        showAwards(row.find("pgv_taskAwards"), cfg->award);
        const auto claim = row.find<Button>("btn_claim");
        // The base getTasks drops committed tasks. An override may keep them, and then the label
        // takes the button's place.
        claim->setVisible(task.state != TaskState::Committed);
        row.find("lab_claimed")->setVisible(task.state == TaskState::Committed);
        setWidgetEnabled(claim, isCompleted(task));
        claim->setClickHandler(detached([id = task.task_id] { TaskController::get().reqTaskCommit(id); }));
    };
    setItemsOrNotice(*find<List>("pgv_tasks"), getTasks(*_tabs->getChosen()), fill, kNoFeats, position);
}
