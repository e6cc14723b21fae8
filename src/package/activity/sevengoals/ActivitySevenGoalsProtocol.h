#pragma once

#include "package/activity/sevengoals/SevenGoalRecords.h"

struct SC_SEVEN_TARGET_DATA {
    int activityId = 0;
    int curDay = 0;
    Amount curScore = 0, totalScore = 0;
    /// The scores of the boxes that are claimed.
    std::vector<Amount> gotList;
    std::vector<SevenGoalBox> boxes;
    std::vector<GoalMissionTypeVo> days;
    PACKET(SC_SEVEN_TARGET_DATA, 94001, activityId, curDay, curScore, totalScore, gotList, boxes, days)
};
/// The days, tabs, tasks and packs that it leaves out stay as they are.
struct SC_UPDATE_SEVEN_TARGET_DATA {
    int activityId = 0;
    Amount curScore = 0;
    /// The newly claimed ones.
    std::vector<Amount> gotList;
    std::vector<GoalMissionTypeVo> days;
    PACKET(SC_UPDATE_SEVEN_TARGET_DATA, 94002, activityId, curScore, gotList, days)
};

struct CS_SEVEN_TARGET_AWARD {
    /// The score of the box.
    Amount num = 0;
    PACKET(CS_SEVEN_TARGET_AWARD, 94003, num)
};
struct CS_SEVEN_TARGET_BUY {
    int day = 0, id = 0;
    PACKET(CS_SEVEN_TARGET_BUY, 94004, day, id)
};
struct CS_GET_SPECIAL_TASK_AWARD {
    int activityId = 0;
    int day = 0, taskId = 0;
    PACKET(CS_GET_SPECIAL_TASK_AWARD, 94005, activityId, day, taskId)
};
