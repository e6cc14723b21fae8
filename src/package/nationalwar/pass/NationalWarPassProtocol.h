#pragma once

#include "package/common/GameTypes.h"

/// A level of the season pass: whether its free and its paid award can be claimed (1) or have been (2).
struct NationalWarScoreVo {
    int id = 0;
    int state1 = 0, state2 = 0;
    FIELDS(id, state1, state2)

    bool getIsCanReceive1() const { return state1 == 1; }
    bool getIsCanReceive2() const { return state2 == 1; }
    bool getIsReceive1() const { return state1 == 2; }
    bool getIsReceive2() const { return state2 == 2; }
    bool isCanReceive() const { return getIsCanReceive1() || getIsCanReceive2(); }
};

struct CS_NATIONAL_ACHIEVEMENT_LIST {
    PACKET(CS_NATIONAL_ACHIEVEMENT_LIST, 109001)
};
struct SC_NATIONAL_ACHIEVEMENT_LIST {
    /// 1 once the player has bought the pass.
    int isPaid = 0;
    Columns<NationalWarScoreVo> levels;
    /// The pay id of the pass and its price.
    int directId = 0;
    double directCost = 0;
    /// The player's own pass score.
    Amount score = 0;
    /// What the pass gives at once.
    Columns<ItemCount> directReward;
    /// 0 for the pass without tasks.
    int version = 0;
    PACKET(SC_NATIONAL_ACHIEVEMENT_LIST, 109002, isPaid, levels, directId, directCost, score, directReward, version)
};

/// Claims all that can be claimed. The answer is a new list.
struct CS_NATIONAL_ACHIEVEMENT_REWARD {
    PACKET(CS_NATIONAL_ACHIEVEMENT_REWARD, 109003)
};
/// Buys levels for diamonds; likewise.
struct CS_NATIONAL_ACHIEVEMENT_LV {
    int count = 0;
    PACKET(CS_NATIONAL_ACHIEVEMENT_LV, 109004, count)
};

struct NationalWarTaskVo {
    int id = 0;
    Amount value = 0;
    /// 0 in progress, 1 can be claimed, 2 claimed.
    int state = 0;
    FIELDS(id, value, state)
};
struct SC_NATIONAL_TASK {
    Columns<NationalWarTaskVo> tasks;
    /// When the daily, the weekly and the season's tasks end.
    std::vector<std::int64_t> endTimes;
    PACKET(SC_NATIONAL_TASK, 109005, tasks, endTimes)
};
struct CS_NATIONAL_TASK_AWARD {
    int taskId = 0;
    PACKET(CS_NATIONAL_TASK_AWARD, 109006, taskId)
};
