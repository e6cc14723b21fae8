/*
 * Fills the daily and achievement pages from the task model. Both turn each task into a `Goal`
 * with its progress and a go button, and draw it with `showGoal`. The daily page also has award
 * boxes placed along the liveness scale. Events redraw just the part they concern, except that a
 * full task packet redraws the whole daily page. Claims go to the controller as requests, and the
 * pages change when the model reports the result.
 */
#include "package/task/view/TaskPages.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/link/LinkController.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskGoal.h"

namespace {

constexpr ParamId<int> kFullLiveness{191};
constexpr TextId kClaimed{38009}, kNoTasks{945250};

TaskModel& tasks() {
    return TaskController::get().getModel();
}

void showTask(Widget& row, const TaskVo& task) {
    const auto cfg = ConfigManager::getTaskCfg(task.task_id);
    Goal goal = toGoal(task);
    goal.count = GoalCount{task.cur_progress, cfg->value};
    goal.onGo = detached([cfg] {
        // The tasks may lie over a fight, which would hide the target.
        if (!LinkController::get().isLocked(cfg->jump)) BattleController::get().closeBattleScene();
        // Fired for a locked link too; in that case the fight has been left open.
        fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = cfg->jump, .heroId = cfg->parameter});
    });
    showGoal(row, goal);
}

// For a look at a box without claiming it. A claimed box gets a gray button that says so, any
// other a plain confirm.
void previewBox(const ItemAwardStateVo& box) {
    const bool isClaimed = box.getState() == ITEM_AWARD_STATE::Got;
    TaskController::get().openAwardView({.awards = box.getAwardList(),
                                         .button = lang(isClaimed ? kClaimed : CommonText::kConfirm),
                                         .isGray = isClaimed});
}

AwardBox toAwardBox(const Ref<ItemAwardStateVo>& box) {
    // The index serves both as the liveness at which the box stands and as the key sent to claim
    // it.
    return {.target = box->getIndex(),
            .box = {.state = box->getState(),
                    .onClaim = detached([box] { TaskController::get().reqTaskGetAward(box->getIndex()); }),
                    .onLook = detached([box] { previewBox(*box); })}};
}

}  // namespace

void TaskDailyView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_INFO_UPDATE, &TaskDailyView::refreshAll);
    addGlobalEventHandler(Event::TASK_AWARD_STATE_UPDATE, &TaskDailyView::showBoxes);
    addGlobalEventHandler(Event::TASK_LIVENESS_UPDATE, &TaskDailyView::showLiveness);
    addGlobalEventHandler(Event::TASK_LIST_UPDATE, &TaskDailyView::showTasks);
}

void TaskDailyView::setUp() {
    // The scale ends at the full liveness from the system parameters. The boxes must exist before
    // `active`, which resets them at once.
    _boxes =
        AwardBoxes::create(find("wt_boxes"), {.isByValue = true, .to = ConfigManager::getSystemParam(kFullLiveness)},
                           AwardChests::Lock::AllChests);
}

void TaskDailyView::active() {
    _boxes->reset();
    refreshAll();
}

void TaskDailyView::refreshAll() {
    showBoxes();
    showLiveness();
    showTasks();
}

void TaskDailyView::showBoxes() {
    // Counts as 0 until the server has sent the tasks, so the boxes can be drawn before that.
    _boxes->show(tasks().getLiveness().value_or(0), mapped(tasks().getAwardStateList(), &toAwardBox));
}

void TaskDailyView::showLiveness() {
    const std::optional<int> liveness = tasks().getLiveness();
    // Before the first task packet the label keeps its text.
    if (!liveness) return;
    find<Label>("lbl_pb_liveness")->setText(*liveness);
    _boxes->showValue(*liveness);
}

void TaskDailyView::showTasks() {
    // The subtype is needed here: by type alone, the fair-rule contest's tasks would be listed as
    // well.
    setItemsOrNotice(*find<List>("pgv_task"),
                     tasks().getSpecificTaskList(TaskType::Daily, static_cast<int>(DailyTaskSubType::Daily)), showTask,
                     kNoTasks);
}

void TaskAchievementView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&TaskAchievementView::showTasks, Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
}

void TaskAchievementView::showTasks() {
    setItemsOrNotice(*find<List>("pgv_task"), tasks().getSpecificTaskList(TaskType::Achievement), showTask, kNoTasks);
}
