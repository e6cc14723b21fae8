/*
 * Keeps the task lists of a pass and shows the one under the chosen tab. show() stores and sorts
 * the lists, sets the red dots of their tabs and redraws; a choice of tab goes through showChosen
 * alone, which reads the stored lists again.
 */
#include "package/common/PassTasks.h"

#include "base/Ranges.h"
#include "core/Audio.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/common/Countdown.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kTimeLeft{48126};

bool isClaimable(const PassTask& task) {
    return task.goal.state == ITEM_AWARD_STATE::CanGet;
}

}  // namespace

void PassTasks::setUp() {
    _tabs->show(
        {.sound = CommonSound::kTab, .onChosen = whileAlive([this](int) { showChosen(ScrollPosition::Reset); })});
}

void PassTasks::show(std::vector<PassTaskList> lists) {
    _lists = std::move(lists);
    for (int index = 0; index < std::ssize(_lists); ++index) {
        std::vector<PassTask>& tasks = _lists[index].tasks;
        std::ranges::stable_sort(tasks, {}, [](const PassTask& task) { return goalSortKey(task.goal.state); });
        _tabs->setRedDot(index, std::ranges::any_of(tasks, isClaimable));
    }
    // New data keeps the player's place in the list, whereas a choice of tab resets it.
    showChosen(ScrollPosition::Keep);
}

bool PassTasks::hasClaimable() const {
    return std::ranges::any_of(_lists,
                               [](const PassTaskList& list) { return std::ranges::any_of(list.tasks, isClaimable); });
}

void PassTasks::showChosen(ScrollPosition position) {
    // Null when the chosen tab has no list, as before the first show(); the rows are then emptied
    // and the countdown gets 0.
    const PassTaskList* list = tryAt(_lists, getChosen());
    const auto fill = [](Widget& row, const PassTask& task) {
        showGoal(row, task.goal);
        row.find<Label>("rlab_target")->setText(task.target);
    };
    _list->setItems(list ? list->tasks : std::vector<PassTask>(), fill, position);
    const auto format = [](Seconds left) { return lang(kTimeLeft, TimeUtil::getBuildRemainTime(left)); };
    startCountdown(find<Label>("rlab_time"), list ? list->resetTime - serverTime() : 0, {.format = detached(format)});
}
