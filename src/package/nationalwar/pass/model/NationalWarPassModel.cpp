/*
 * Keeps what the server last told about the pass and its tasks, and derives score, level and
 * claimable rewards from it. Both update methods store first and fire their events last, so that a
 * handler reading the model back sees the new state. The level table and the score of the player's
 * server come from the war's own model.
 */
#include "package/nationalwar/pass/model/NationalWarPassModel.h"

#include "base/Ranges.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassEvents.h"

void NationalWarPassModel::updateScoreReward(const SC_NATIONAL_ACHIEVEMENT_LIST& packet) {
    _pass = packet;
    // Merged by id: a level that the packet leaves out keeps its earlier record.
    for (const NationalWarScoreVo& level : packet.levels) _levels[level.id] = level;
    fireGlobalEvent(Event::NationalWar_UpdateScoreList);
    fireGlobalEvent(Event::NationalWar_Red);
}

void NationalWarPassModel::updateTask(const SC_NATIONAL_TASK& packet) {
    for (const NationalWarTaskVo& task : packet.tasks) _tasks[task.id] = task;
    _taskEndTimes = packet.endTimes;
    fireGlobalEvent(Event::NatioinalWar_Task_Update);
    fireGlobalEvent(Event::NationalWar_Red);
}

const std::vector<NationalPassLevelCfg>& NationalWarPassModel::getLevels() const {
    // Static, so that the returned reference outlives the call.
    static const std::vector<NationalPassLevelCfg> none;
    const auto season = NationalWarController::get().getModel().getSeasonCfg();
    return season ? season->achievement : none;
}

Amount NationalWarPassModel::getPassScore() const {
    const Amount ofServer = NationalWarController::get().getModel().getMyServerScore();
    return getBuyScore() + (getScoreViewVersion() == 0 ? ofServer : 0);
}

// The index of the first level above the score equals the number of levels reached: thresholds
// 100, 200, 300 and a score of 200 give 2. The thresholds have to rise for this to hold.
int NationalWarPassModel::getPassLevel() const {
    const std::vector<NationalPassLevelCfg>& levels = getLevels();
    const auto next =
        std::ranges::find_if(levels, [score = getPassScore()](const auto& level) { return level.achievement > score; });
    return static_cast<int>(next - levels.begin());
}

const NationalWarScoreVo* NationalWarPassModel::getScoreVo(int level) const {
    return findValue(_levels, level);
}

bool NationalWarPassModel::getHaveScoreReward() const {
    return std::ranges::any_of(_levels, [](const auto& entry) { return entry.second.isCanReceive(); });
}

const NationalWarTaskVo* NationalWarPassModel::getTaskVoById(int taskId) const {
    return findValue(_tasks, taskId);
}

bool NationalWarPassModel::getHaveTaskReward() const {
    return NationalWarController::get().getModel().getIsOpening() && getScoreViewVersion() != 0 &&
           std::ranges::any_of(_tasks, [](const auto& entry) { return entry.second.state == 1; });
}

std::int64_t NationalWarPassModel::getTaskTimeByIndex(int group) const {
    return atOr(_taskEndTimes, group - 1);
}
