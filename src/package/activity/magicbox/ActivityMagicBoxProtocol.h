#pragma once

#include "package/activity/ActivityRecords.h"

/// What the magic box or the advance log offers: tasks, and awards for topping up and for an item that the tasks bring.
struct SC_MAGIC_BOX_INFO {
    int activityId = 0;
    ActivityGoals taskList, rechargeList, lvList;
    ItemTid item_id;
    /// What the player has topped up, and how many of the item he has.
    Amount recharge = 0, item_num = 0;
    PACKET(SC_MAGIC_BOX_INFO, 101001, activityId, taskList, rechargeList, lvList, item_id, recharge, item_num)
};
struct CS_MAGIC_BOX_RECHARGE_AWARD {
    int activityId = 0, id = 0;
    PACKET(CS_MAGIC_BOX_RECHARGE_AWARD, 101002, activityId, id)
};
struct CS_MAGIC_BOX_LV_AWARD {
    int activityId = 0, id = 0;
    PACKET(CS_MAGIC_BOX_LV_AWARD, 101003, activityId, id)
};
