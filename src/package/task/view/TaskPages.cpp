#include "package/task/view/TaskPages.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/link/LinkEvents.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskGoal.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr ParamId<int> kFullLiveness{191};
constexpr TextId kClaimed{38009}, kNoTasks{945250};
constexpr AudioId kOpenChest{2208};
/// By the place along the bar.
constexpr std::array kChests{"E51085_QM", "E51086_QM", "E51086_QM", "E51087_QM"};

TaskModel& tasks() {
    return TaskController::get().getModel();
}

void showTask(Widget& row, const TaskVo& task) {
    const auto cfg = ConfigManager::getTaskCfg(task.task_id);
    Goal goal = toGoal(task);
    goal.count = GoalCount{task.cur_progress, cfg->value};
    goal.onGo =
        detached([cfg] { fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = cfg->jump, .heroId = cfg->parameter}); });
    showGoal(row, goal);
}

void previewBox(const ItemAwardStateVo& box) {
    const bool isClaimed = box.getState() == ITEM_AWARD_STATE::Got;
    TaskController::get().openAwardView({.awards = box.getAwardList(),
                                         .button = lang(isClaimed ? kClaimed : CommonText::kConfirm),
                                         .isGray = isClaimed});
}

}  // namespace

void TaskDailyView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_INFO_UPDATE, &TaskDailyView::refreshAll);
    addGlobalEventHandler(Event::TASK_AWARD_STATE_UPDATE, &TaskDailyView::showBoxes);
    addGlobalEventHandler(Event::TASK_LIVENESS_UPDATE, &TaskDailyView::showLiveness);
    addGlobalEventHandler(Event::TASK_LIST_UPDATE, &TaskDailyView::showTasks);
}

void TaskDailyView::active() {
    _chests->reset();
    refreshAll();
}

void TaskDailyView::refreshAll() {
    showBoxes();
    showLiveness();
    showTasks();
}

void TaskDailyView::showBoxes() {
    const auto& boxes = tasks().getAwardStateList();
    const auto places = findNumbered("wt_award_box");
    for (std::size_t place = 0; place < places.size(); ++place) {
        places[place]->setVisible(place < boxes.size());
        if (place >= boxes.size()) continue;
        const Ref<ItemAwardStateVo>& box = boxes[place];
        places[place]->find<Label>("lbl_award_num")->setText(box->getIndex());
        const Ref<Widget> chest = places[place]->find("btn_award_anim");
        Game().Audio.setBtnAudioId(chest, kOpenChest);
        _chests->show(chest, kChests.at(place),
                      {.state = box->getState(),
                       .onClaim = detached([box] { TaskController::get().reqTaskGetAward(box->getIndex()); }),
                       .onLook = detached([box] { previewBox(*box); })});
    }
}

void TaskDailyView::showLiveness() {
    const std::optional<int> liveness = tasks().getLiveness();
    if (!liveness) return;
    find<Label>("lbl_pb_liveness")->setText(*liveness);
    find<ProgressBar>("pb_liveness")->setProgress(*liveness, ConfigManager::getSystemParam(kFullLiveness));
}

void TaskDailyView::showTasks() {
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
