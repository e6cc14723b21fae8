#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/nationalwar/NationalWarTables.h"
#include "package/nationalwar/pass/NationalWarPassProtocol.h"

/// The season pass of the national war, with its tasks.
class NationalWarPassModel : public BaseModel {
public:
    void updateScoreReward(const SC_NATIONAL_ACHIEVEMENT_LIST& packet);
    void updateTask(const SC_NATIONAL_TASK& packet);

    bool getIsPay() const { return _pass.isPaid == 1; }
    int getDirectId() const { return _pass.directId; }
    double getDirectCost() const { return _pass.directCost; }
    const Columns<ItemCount>& getDirectReward() const { return _pass.directReward; }
    Amount getBuyScore() const { return _pass.score; }
    /// 0 for the pass without tasks, whose score adds that of the player's server.
    int getScoreViewVersion() const { return _pass.version; }

    /// The season's, from the first; none between two seasons.
    const std::vector<NationalPassLevelCfg>& getLevels() const;
    /// What counts for them.
    Amount getPassScore() const;
    int getPassLevel() const;

    /// Null for a level that the server has not named.
    const NationalWarScoreVo* getScoreVo(int level) const;
    bool getHaveScoreReward() const;
    const NationalWarTaskVo* getTaskVoById(int taskId) const;
    /// Whether one can be claimed, which they can only while the war runs.
    bool getHaveTaskReward() const;
    /// Of the daily (1), the weekly (2) and the season's tasks (3); 0 if the server has not told.
    std::int64_t getTaskTimeByIndex(int group) const;

private:
    /// The last list; its levels are kept below.
    SC_NATIONAL_ACHIEVEMENT_LIST _pass;
    std::map<int, NationalWarScoreVo> _levels;
    std::map<int, NationalWarTaskVo> _tasks;
    std::vector<std::int64_t> _taskEndTimes;
};
