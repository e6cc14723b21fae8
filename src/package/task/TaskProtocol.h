/*
 * The messages about tasks: four that the server sends and two requests from the client. PACKET
 * ties each struct to its number and lists its fields.
 */
#pragma once

#include "package/props/ItemRecords.h"
#include "package/task/model/vo/TaskVo.h"

struct SC_TASK_INFO {
    /// What today's tasks have earned towards the boxes.
    int liveness = 0;
    std::vector<TaskVo> tasks;
    PACKET(SC_TASK_INFO, 36001, liveness, tasks)
};
struct SC_TASK_LIVENESS_UPDATE {
    int liveness = 0;
    PACKET(SC_TASK_LIVENESS_UPDATE, 36002, liveness)
};
struct SC_TASK_LIST_UPDATE {
    // Changed tasks come whole, while removed ones need only their ids.
    std::vector<TaskVo> changed;
    std::vector<int> removedIds;
    PACKET(SC_TASK_LIST_UPDATE, 36003, changed, removedIds)
};
struct SC_TASK_AWARD_STATE {
    std::vector<ServerAwardState> boxes;
    PACKET(SC_TASK_AWARD_STATE, 36004, boxes)
};

struct CS_TASK_COMMIT {
    int taskId = 0;
    PACKET(CS_TASK_COMMIT, 36005, taskId)
};
struct CS_TASK_GET_AWARD {
    int boxIndex = 0;
    PACKET(CS_TASK_GET_AWARD, 36006, boxIndex)
};
