#pragma once

namespace TaskDefine {

enum class TaskType {
    Daily = 1,
    Achievement,
    Experience,
    GuildWarAchievement,
    /// Of the ranked seasons.
    UncommonHistory,
    DorAduzeAchievement,
};

/// The sub-kinds of `TaskType::Daily`: those of the task screen, and the fair-rule contest's.
enum class DailyTaskSubType { Daily = 1, EquityPvp };

/// The sub-kinds of `TaskType::Experience`.
enum class TaskSubtype { AthleticExp = 1, FightExp, SpecialExp };

enum class TaskState {
    Incomplete = 0,
    /// Its award can be claimed.
    Completed,
    Committed,
};

}  // namespace TaskDefine

using TaskDefine::DailyTaskSubType;
using TaskDefine::TaskState;
using TaskDefine::TaskSubtype;
using TaskDefine::TaskType;
