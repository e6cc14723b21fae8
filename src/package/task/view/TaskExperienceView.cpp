/*
 * Shows the experience tasks under inner tabs, one for all and one for each kind. The chosen kind
 * lives in `_kind`; it picks the marked tab and filters the list below. A task packet or a new
 * choice redraws both parts from the model, so nothing about the tasks is stored here. Rows claim
 * an award through the controller and change when the server's update comes back.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/task/TaskController.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskPages.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kNotDone{21004}, kNoTasks{945250};
/// All, and then each `TaskSubtype`.
constexpr std::array kKindNames{TextId{21006}, TextId{21007}, TextId{21008}, TextId{21009}};
// The kind is added to it: all tasks use task_1001.png, and the last kind, 3, uses task_1004.png.
constexpr int kFirstPicture = 1001;

// Kind 0 passes no subtype, so tasks of every subtype come back; 1 to 3 are passed on as
// `TaskSubtype` numbers.
std::vector<TaskVo> tasksOf(int kind) {
    return TaskController::get().getModel().getSpecificTaskList(TaskType::Experience,
                                                                kind > 0 ? std::optional(kind) : std::nullopt);
}

void showKind(Widget& tab, int kind, bool isChosen) {
    const std::vector<TaskVo> tasks = tasksOf(kind);
    // Counts claimed and unclaimed completions alike: two committed, one completed and four
    // incomplete tasks give 3/7.
    const auto done = sumOf(tasks, [](const TaskVo& task) { return task.state != TaskState::Incomplete; });
    tab.find("img_bg")->setPicture(fmt::format("task_{}.png", kFirstPicture + kind));
    tab.find("img_select")->setVisible(isChosen);
    tab.find<Label>("lbl_name")->setText(lang(kKindNames.at(kind)));
    tab.find<ProgressBar>("pb_progress")->setProgress(done, static_cast<double>(tasks.size()));
    tab.find<Label>("lbl_pb_value")->setText(fmt::format("{}/{}", done, tasks.size()));
}

void commit(const TaskVo& task) {
    // The gray button still has its handler, so a tap on it explains why nothing can be claimed.
    if (task.state == TaskState::Incomplete) return TipsController::get().showTips(kNotDone);
    TaskController::get().reqTaskCommit(task.task_id);
}

void share(int taskId, const Widget& button) {
    const Rect place = button.getScreenRect();
    // Places the share view one button width left of the button's centre: 80 wide and centred at x
    // 400, it gives 320.
    TipsController::get().openShareView(taskId, place.center() - Vec2(place.width, 0));
}

void showTask(Widget& row, const TaskVo& task) {
    // Tasks without a row never get here, as `getSpecificTaskList` leaves them out; the row is
    // used unchecked below.
    const auto cfg = ConfigManager::getTaskCfg(task.task_id);
    const bool isDone = task.state != TaskState::Incomplete, isCommitted = task.state == TaskState::Committed;
    row.find<Label>("lbl_title")->setText(cfg->getTitle());
    row.find<RichLabel>("rlbl_content")->setText(cfg->getContent());
    showAwards(row.find("pgv_item"), cfg->award);

    row.find("wt_progress")->setVisible(!isCommitted);
    row.find<ProgressBar>("pb_task")->setProgress(static_cast<double>(task.cur_progress),
                                                  static_cast<double>(cfg->value));
    row.find<Label>("lbl_pb_task")
        ->setText(Common::getMoneyUnit(task.cur_progress) + "/" + Common::getMoneyUnit(cfg->value));
    row.find("btn_get")->setGray(!isDone);
    row.find("btn_get")->setClickHandler(detached([task] { commit(task); }));

    row.find("btn_share")->setVisible(isCommitted);
    row.find("btn_share")->setClickHandler(detached([id = task.task_id](const qx::WidgetEventArgs& tap) {
        share(id, *tap.widget);
    }));
    row.find("img_completed")->setVisible(isDone);
    // An incomplete task has 0 as its completion time, so no date is shown for it.
    row.find<Label>("lbl_time")->setText(isDone ? TimeUtil::getRemainTime7(task.complete_time) : "");
    // Comes last, after the parts have been shown or hidden.
    row.find("wt_state")->restack();
}

}  // namespace

void TaskExperienceView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&TaskExperienceView::refreshAll, Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
}

void TaskExperienceView::active() {
    // The page starts with all tasks whenever it is activated, whatever kind was chosen before.
    _kind = 0;
    refreshAll();
}

void TaskExperienceView::refreshAll() {
    _kinds->setRows(static_cast<int>(kKindNames.size()), [this](Widget& tab, int kind) {
        showKind(tab, kind, kind == _kind);
        onClick(tab, [this, kind] { choose(kind); });
    });
    showTasks();
}

void TaskExperienceView::choose(int kind) {
    // A tap on the tab already chosen redraws nothing, so the list keeps its scroll position.
    if (std::exchange(_kind, kind) != kind) refreshAll();
}

void TaskExperienceView::showTasks() {
    setItemsOrNotice(*find<List>("pgv_task"), tasksOf(_kind), showTask, kNoTasks, ScrollPosition::Reset);
}
