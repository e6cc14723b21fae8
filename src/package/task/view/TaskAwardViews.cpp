/*
 * Fills two views about task awards. One lists what a box holds, with an optional title and button
 * text, and its button just closes it. The other announces a completed task for a few seconds:
 * `setUp` stores the two places that `slide` moves between, and `active` stores the type from
 * which a tap finds the page to open.
 */
#include "package/task/view/TaskAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/ScreenPlacement.h"
#include "package/task/TaskEvents.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kDailyDone{21002}, kAchievementDone{21003};
constexpr double kSlideSeconds = 0.25, kStaySeconds = 3, kNotch = 115;

TaskPage pageOf(TaskType type) {
    if (type == TaskType::Achievement) return TaskPage::TaskAchievementView;
    return type == TaskType::Experience ? TaskPage::TaskExperienceView : TaskPage::TaskDailyView;
}

}  // namespace

void TaskAwardView::bindAllEvents() {
    onClick("btn_sure", &TaskAwardView::close);
}

void TaskAwardView::active(const TaskAwardArgs& args) {
    showAwards(find("pgv_item"), args.awards);
    // An empty text leaves what the layout already shows.
    if (!args.title.empty()) find<Label>("lab_title")->setText(args.title);
    if (!args.button.empty()) find<Button>("btn_sure")->setText(args.button);
    find("btn_sure")->setGray(args.isGray);
}

void TaskNoticeView::bindAllEvents() {
    onClick(_container, &TaskNoticeView::openTask);
}

void TaskNoticeView::setUp() {
    // Read before `clearNotch`, which may move the container. `_rest` is read after it, so the
    // slide ends where the notch is cleared.
    _hidden = _container->getPosition() + Vec2(0, _container->getHeight());
    clearNotch(*_container, kNotch);
    _rest = _container->getPosition();
}

void TaskNoticeView::active(const TaskVo& task) {
    // Needs a task with a row; `TaskModel` checks that before it fires the notice event.
    const auto cfg = ConfigManager::getTaskCfg(task.task_id);
    _type = cfg->type;
    const bool isExperience = _type == TaskType::Experience;
    find("img_head")->setPicture(PathUtil::getTaskNoticeIcon(static_cast<int>(_type)));
    find<Label>("lbl_title")
        ->setText(isExperience ? cfg->getTitle() : lang(_type == TaskType::Daily ? kDailyDone : kAchievementDone));
    find<RichLabel>("lbl_content")->setText(isExperience ? cfg->getContent() : cfg->getTitle());
    slide();
}

void TaskNoticeView::slide() {
    // Otherwise the sequence of an earlier notice would run on and close the view during the new
    // one. A full run takes 0.25 + 3 + 0.25 = 3.5 seconds.
    _container->stopAllActions();
    _container->setPosition(_hidden);
    _container->runAction(act::sequence(act::moveTo(kSlideSeconds, _rest), act::delay(kStaySeconds),
                                        act::moveTo(kSlideSeconds, _hidden),
                                        act::call(whileAlive([this] { close(); }))));
}

void TaskNoticeView::openTask() {
    fireGlobalEvent(Event::TASK_OPEN_VIEW, pageOf(_type));
    Game().UI.closeAllDialogOpenUI2();
    close();
}
