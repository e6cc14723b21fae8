#pragma once

#include "package/activity/ActivityRecords.h"

/// Its value names the list to the server.
enum class RiseTasks { Day = 1, Week, Month };

enum class RisePurchase { Levels = 1, Points };

/// What the pass pays and costs. It stays the same while the pass runs.
struct SC_RISING_AWARD {
    int activityId = 0;
    /// A row for each level, by id.
    ActivityGoals common_award, high_award;
    /// In money, as shown.
    double unlock_high_award_cost = 0;
    /// In diamonds, for a level and for a step of points.
    Amount buy_level_cost = 10, buy_exp_cost = 30;
    /// What the high track brings, as its offer shows it.
    ServerItems unlock_award;
    /// The pay id of the high track.
    int goodsID = 0;
    PACKET(SC_RISING_AWARD, 97001, activityId, common_award, high_award, unlock_high_award_cost, buy_level_cost,
           buy_exp_cost, unlock_award, goodsID)
};
/// How far the player is.
struct SC_RISING_DATA {
    static constexpr int kHighTrack = 2;

    int activityId = 0;
    int level = 0;
    /// The points within the level, and those that make one.
    Amount exp = 0, max_exp = 0;
    int type = 0;
    ActivityGoals day_task, week_task, month_task;
    /// When new tasks replace them.
    std::int64_t day_task_time = 0, week_task_time = 0, month_task_time = 0;
    PACKET(SC_RISING_DATA, 97002, activityId, level, exp, max_exp, type, day_task, week_task, month_task, day_task_time,
           week_task_time, month_task_time)
};
/// The player has reached a level, and got its awards.
struct SC_RISING_UPGRADE_DATA {
    int activityId = 0;
    int level = 0, type = 0;
    ServerItems award_list;
    PACKET(SC_RISING_UPGRADE_DATA, 97003, activityId, level, type, award_list)
};

/// Asks for what the pass pays and costs.
struct CS_RISING_AWARD {
    int activityId = 0;
    PACKET(CS_RISING_AWARD, 97004, activityId)
};
struct CS_RISING_BUY_LEVEL {
    int activityId = 0;
    RisePurchase type{};
    Amount value = 0;
    PACKET(CS_RISING_BUY_LEVEL, 97005, activityId, type, value)
};
struct CS_RISING_TASK_AWARD {
    int activityId = 0;
    RiseTasks taskTab{};
    int taskId = 0;
    PACKET(CS_RISING_TASK_AWARD, 97006, activityId, taskTab, taskId)
};
