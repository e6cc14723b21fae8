#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/hero/stone/HeroStoneProtocol.h"

// The hegemony, with a track for the whole event and one for each day.

struct SC_YUNYING_DYNASTY_INFO {
    int activityId = 0;
    ActivityGoals list;
    Amount integral = 0;
    std::vector<ScoreTarget> targetList;
    Amount day_integral = 0;
    std::vector<ScoreTarget> dayTargetList;
    /// 1 once the player has asked for other tasks today.
    int refresh_state = 0;
    ItemTid score_item;
    PACKET(SC_YUNYING_DYNASTY_INFO, 84001, activityId, list, integral, targetList, day_integral, dayTargetList,
           refresh_state, score_item)
};
struct CS_YUNYING_DYNASTY_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_DYNASTY_TARGET_AWARD, 84002, activityId, targetId)
};
struct CS_YUNYING_DYNASTY_DAY_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_DYNASTY_DAY_TARGET_AWARD, 84003, activityId, targetId)
};

// The gathering, whose targets let the player choose one of their awards.

struct ActivityGatheringTargetVo {
    int id = 0;
    Amount need = 0;
    ITEM_AWARD_STATE state{};
    /// Of a claimed target, what the player chose.
    ItemTid tid;
    Columns<ItemCount> must, choose;
    FIELDS(id, need, state, tid, must, choose)
};
struct SC_YUNYING_GATHERING_INFO {
    int activityId = 0;
    ActivityGoals list;
    Amount integral = 0;
    std::vector<ActivityGatheringTargetVo> targetList;
    PACKET(SC_YUNYING_GATHERING_INFO, 84004, activityId, list, integral, targetList)
};
struct CS_YUNYING_GATHERING_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    /// The award that the player has chosen.
    ItemTid tid;
    PACKET(CS_YUNYING_GATHERING_TARGET_AWARD, 84005, activityId, targetId, tid)
};

// The dragon blessing.

struct SC_YUNYING_DRAGON_BLESSING_INFO {
    int activityId = 0;
    Amount integral = 0;
    ActivityGoals list;
    /// What one blessing costs.
    ItemTid tid;
    Amount costNum = 0;
    std::vector<ScoreTarget> boxList;
    Columns<ItemCount> preview;
    PACKET(SC_YUNYING_DRAGON_BLESSING_INFO, 84006, activityId, integral, list, tid, costNum, boxList, preview)
};
struct CS_YUNYING_DRAGON_BLESSING_BLESSING {
    int activityId = 0;
    PACKET(CS_YUNYING_DRAGON_BLESSING_BLESSING, 84007, activityId)
};
struct CS_YUNYING_DRAGON_BLESSING_BOX_AWARD {
    int activityId = 0, boxId = 0;
    PACKET(CS_YUNYING_DRAGON_BLESSING_BOX_AWARD, 84008, activityId, boxId)
};
struct CS_YUNYING_DRAGON_BLESSING_RECORD {
    int activityId = 0;
    PACKET(CS_YUNYING_DRAGON_BLESSING_RECORD, 84009, activityId)
};
struct SC_YUNYING_DRAGON_BLESSING_RECORD {
    Columns<HeavenPrayRecordVo> all;
    Columns<OwnPrayRecord> own;
    PACKET(SC_YUNYING_DRAGON_BLESSING_RECORD, 84010, all, own)
};

// The wishing tree.

struct BlessingWish {
    int id = 0;
    /// What each wish brings.
    ItemTid tid;
    Amount num = 0;
    int times = 0, limit = 0;
    /// Only decides what a player who has reached the limit is told.
    int limit_type = 0;
    /// In blessing lights.
    Amount each_cost = 0;
    FIELDS(id, tid, num, times, limit, limit_type, each_cost)
};
struct SC_YUNYING_BLESSING_INFO {
    int activityId = 0;
    int type = 0;
    Amount acc_val = 0;
    std::vector<ActivityTargetAwardInfoVo> target_list;
    std::vector<BlessingWish> wish_list;
    PACKET(SC_YUNYING_BLESSING_INFO, 84011, activityId, type, acc_val, target_list, wish_list)
};
// Only what has changed.
struct SC_YUNYING_BLESSING_TARGET_UPDATE {
    int activityId = 0;
    std::vector<ActivityTargetAwardInfoVo> target_list;
    PACKET(SC_YUNYING_BLESSING_TARGET_UPDATE, 84012, activityId, target_list)
};
struct SC_YUNYING_BLESSING_WISH_UPDATE {
    int activityId = 0;
    std::vector<BlessingWish> wish_list;
    PACKET(SC_YUNYING_BLESSING_WISH_UPDATE, 84013, activityId, wish_list)
};
struct CS_YUNYING_BLESSING_GET {
    int activityId = 0, index = 0;
    PACKET(CS_YUNYING_BLESSING_GET, 84014, activityId, index)
};
struct CS_YUNYING_BLESSING_WISH {
    int activityId = 0, wishId = 0, count = 0;
    PACKET(CS_YUNYING_BLESSING_WISH, 84015, activityId, wishId, count)
};

// The rich flower, whose points buy gift boxes.

struct RichFlowerBox {
    int id = 0;
    /// In points.
    Amount cost_num = 0;
    Columns<ItemCount> contents;
    FIELDS(id, cost_num, contents)
};
struct SC_YUNYING_RICH_FLOWER_INFO {
    int activityId = 0;
    /// 1 once its tasks bring no more points.
    int state = 0;
    Amount integral = 0;
    ItemTid scoreItem;
    ActivityGoals list;
    std::vector<ScoreTarget> targetList;
    std::vector<RichFlowerBox> exchangeList;
    PACKET(SC_YUNYING_RICH_FLOWER_INFO, 84016, activityId, state, integral, scoreItem, list, targetList, exchangeList)
};
struct CS_YUNYING_RICH_FLOWER_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_RICH_FLOWER_TARGET_AWARD, 84017, activityId, targetId)
};
struct CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD {
    int activityId = 0, boxId = 0, count = 0;
    PACKET(CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD, 84018, activityId, boxId, count)
};
