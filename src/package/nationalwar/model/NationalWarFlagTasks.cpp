/*
 * Stores the flag tasks that the server reports and derives from them what to show and whether a
 * red dot is due. Packets are merged into `_flagTasks`; the first award not yet taken picks the
 * group on show, and the task list and the dot follow from that group. A task's id is its place in
 * the season's `war_flag_task`, from 1.
 */
#include "base/Ranges.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"

// The tasks for the season's war flag, and what has a red dot.

void NationalWarModel::updateFlagTask(const SC_NATIONAL_FLAG_TASK& packet) {
    _flagFinalState = packet.finalState;
    // Replaced one by one: a task that the packet leaves out keeps its last state.
    for (const NationalWarFlagTaskInfoVo& task : packet.tasks) _flagTasks[task.id] = task;
    fireGlobalEvent(Event::NationalWar_FlagTask_Update);
    fireGlobalEvent(Event::NationalWar_Red);
}

int NationalWarModel::getFlagTaskShowType() const {
    const auto season = getSeasonCfg();
    if (!season || season->war_flag_task.empty()) return 0;
    // Tasks that the server has not reported are passed over. With the types 1, 1, 2 and the first
    // two awards taken, task 3 decides and the result is 2.
    for (int id = 1; const NationalFlagTaskCfg& task : season->war_flag_task) {
        const NationalWarFlagTaskInfoVo* info = getFlagTaskVoById(id++);
        if (info && !info->getIsReceive()) return task.type;
    }
    // Nothing is left to take, or nothing was reported: the last group stays on show.
    return season->war_flag_task.back().type;
}

std::vector<int> NationalWarModel::getFlagTaskList() const {
    std::vector<int> ids;
    const auto season = getSeasonCfg();
    if (!season) return ids;
    const int shown = getFlagTaskShowType();
    for (int id = 1; const NationalFlagTaskCfg& task : season->war_flag_task) {
        if (task.type == shown) ids.push_back(id);
        ++id;
    }
    return ids;
}

const NationalWarFlagTaskInfoVo* NationalWarModel::getFlagTaskVoById(int taskId) const {
    return findValue(_flagTasks, taskId);
}

// Looks at the reported tasks alone, so it is also true while there are none.
bool NationalWarModel::getIsAllFlagTaskAwardReceiveFinish() const {
    return std::ranges::all_of(_flagTasks, [](const auto& entry) { return entry.second.getIsReceive(); });
}

bool NationalWarModel::getFlagFinalAwardCanReceive() const {
    return _flagFinalState == ITEM_AWARD_STATE::CanGet && getIsAllFlagTaskAwardReceiveFinish();
}

bool NationalWarModel::getFlagTaskRed() const {
    if (!getIsOpening()) return false;
    const auto canReceive = [this](int id) {
        const NationalWarFlagTaskInfoVo* task = getFlagTaskVoById(id);
        return task && task->getIsCanReceive();
    };
    // Only the group on show counts. A claimable task of a later group gives no dot until the
    // groups before it are taken.
    return std::ranges::any_of(getFlagTaskList(), canReceive) || getFlagFinalAwardCanReceive();
}

/// What can still be claimed lights it after the war, too.
bool NationalWarModel::getShowRed() const {
    // The flag tasks drop out when the war ends, since `getFlagTaskRed` asks for an open stage;
    // the other three sources do not.
    if (getIsNotOpen() || _isSuspended) return false;
    const NationalWarPassModel& pass = NationalWarPassController::get().getModel();
    return getCanReward() || pass.getHaveScoreReward() || pass.getHaveTaskReward() || getFlagTaskRed();
}
