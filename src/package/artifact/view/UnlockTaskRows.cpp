/*
 * Turns a list of unlock tasks and their configured rules into goal rows and an overall progress
 * bar. Each row joins the server's count and state with the rule of the same task id, and passes
 * claims and jumps back through the caller's callbacks.
 */
#include "package/artifact/view/UnlockTaskRows.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

ITEM_AWARD_STATE awardStateOf(ServerUnlockTask::State state) {
    switch (state) {
        case ServerUnlockTask::State::Reached: return ITEM_AWARD_STATE::CanGet;
        case ServerUnlockTask::State::Claimed: return ITEM_AWARD_STATE::Got;
        // Any state but these two counts as not yet earned, so a new state of the server needs its
        // own case here.
        default: return ITEM_AWARD_STATE::NotGet;
    }
}

}  // namespace

void showUnlockTasks(const Widget& panel, const UnlockTaskRows& rows) {
    const auto& tasks = rows.tasks.list();
    // The captures copy the rules and callbacks, as UnlockTaskRows only refers to the rules and
    // may be gone when a row is filled.
    panel.find<List>("pgv_tasks")
        ->setItems(tasks, [rules = rows.rules, onClaim = rows.onClaim, onGone = rows.onGone](
                              Widget& row, const ServerUnlockTask& task) {
            const UnlockTaskCfg* rule = findValue(rules, task.task_id);
            require(rule, "there is no unlock task {}", task.task_id);
            // A task with count 3 and a rule value of 10 ends in "(3/10)".
            const std::string title = worded("{}({}/{})", lang(rule->desc), task.count, rule->value);
            showGoal(row, {.title = lang(CommonText::kAlignLeft, title),
                           .awards = PropsController::createBaseItemVos({at(rule->task_award, 0)}),
                           .state = awardStateOf(task.state),
                           .onClaim = detached([onClaim, id = task.task_id] { onClaim(id); }),
                           .onGo = detached([onGone, link = rule->jump] {
                               LinkController::get().openView(link);
                               onGone();
                           })});
        });
    const int finished = rows.tasks.getFinishNum(), total = static_cast<int>(tasks.size());
    const auto bar = panel.find<ProgressBar>("pb_progress");
    bar->setProgress(finished, total);
    bar->find<Label>("lab_progress")->setText(fmt::format("{}/{}", finished, total));
}
