#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

// The dragon as the server reports it.

/// One of the dragon's slots. One that is still closed has no record.
struct DragonSlotInfoVo {
    int slot_id = 0;
    /// 0 when it is empty.
    ItemTid dragon_ball_tid;
    int dragon_ball_evolution_lvl = 0;
    FIELDS(slot_id, dragon_ball_tid, dragon_ball_evolution_lvl)
};

/// One of the two places of the compass, and the search in it.
struct DragonCompassSlotInfoVo {
    int slot_id = 0;
    int is_unlock = 0;
    /// Until when it is open; only the special one closes again.
    std::int64_t slot_remain_time = 0;
    /// 0 when there is none.
    ItemTid stone_tid;
    /// When the search ends.
    std::int64_t explore_remain_time = 0;
    FIELDS(slot_id, is_unlock, slot_remain_time, stone_tid, explore_remain_time)

    bool isOpen() const { return is_unlock == 1; }
    bool awaitsStone() const { return isOpen() && stone_tid == 0; }
};

/// One of the tasks that unlock the dragon.
struct DragonTaskVo {
    int task_id = 0;
    TextId name;
    Amount cur_progress = 0, max_progress = 0;
    ITEM_AWARD_STATE state{};
    ItemCounts award_list;
    /// Where its go button leads.
    LinkKey jump;
    /// Not read.
    Json param_list;
    FIELDS(task_id, name, cur_progress, max_progress, state, award_list, jump, param_list)
};
