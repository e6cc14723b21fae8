#pragma once

#include "package/activity/ActivityRecords.h"

// The catching game.

/// Begins a game that counts.
struct CS_SMALL_GAME_CHALLENGE {
    int activityId = 0;
    PACKET(CS_SMALL_GAME_CHALLENGE, 106001, activityId)
};
struct CS_SMALL_GAME_GET_ITEM {
    int activityId = 0;
    /// What was caught.
    int targetType = 0;
    PACKET(CS_SMALL_GAME_GET_ITEM, 106002, activityId, targetType)
};
struct CS_SMALL_GAME_CHALLENGE_END {
    int activityId = 0;
    /// Uses up all games that are left, for the same score.
    bool isAll = false;
    PACKET(CS_SMALL_GAME_CHALLENGE_END, 106003, activityId, isAll)
};
struct SC_SMALL_GAME_PANEL {
    int activityId = 0, game_type = 0, today_top_score = 0, left_challenge_times = 0;
    PACKET(SC_SMALL_GAME_PANEL, 106004, activityId, game_type, today_top_score, left_challenge_times)
};
struct SC_SMALL_GAME_CHALLENGE {
    int activityId = 0, result = 0;
    PACKET(SC_SMALL_GAME_CHALLENGE, 106005, activityId, result)
};
struct SC_SAMLL_GAME_ADD_SCORE {
    int activityId = 0, addScore = 0, nowScore = 0;
    PACKET(SC_SAMLL_GAME_ADD_SCORE, 106006, activityId, addScore, nowScore)
};
struct SC_SMALL_GAME_END_AWARD {
    int activityId = 0, score = 0, today_top_score = 0;
    Columns<ItemCount> awardList;
    PACKET(SC_SMALL_GAME_END_AWARD, 106007, activityId, score, today_top_score, awardList)
};

// The box full of money.

enum class MoneyBox { Bronze, Diamond };

struct CS_FULL_MONEY_TASK {
    int activityId = 0;
    PACKET(CS_FULL_MONEY_TASK, 106008, activityId)
};
struct CS_FULL_MONEY_TASK_REFRESH {
    int activityId = 0;
    PACKET(CS_FULL_MONEY_TASK_REFRESH, 106009, activityId)
};
struct SC_FULL_MONEY_INFO {
    int activityId = 0;
    /// Boxes got today.
    int boxNum = 0;
    /// What the diamond box is sold under, and its price.
    int payId = 0;
    double price = 0;
    /// The player's.
    MoneyBox state{};
    /// 0 until the player has seen the offer.
    int redState = 0;
    Columns<ItemCount> bronzeList, diamondList;
    PACKET(SC_FULL_MONEY_INFO, 106010, activityId, boxNum, payId, price, state, redState, bronzeList, diamondList)
};
struct SC_FULL_MONEY_TASK {
    int activityId = 0;
    /// 1 once the player has asked for other tasks.
    int refreshState = 0;
    MoneyBox state{};
    /// An award that only the owner of the diamond box gets.
    ItemTid diamondTid;
    ActivityGoals list;
    PACKET(SC_FULL_MONEY_TASK, 106011, activityId, refreshState, state, diamondTid, list)
};

// The team's treasure: tasks, boxes for all, and a wheel of twelve prizes.

struct TeamTreasureBox {
    int box_id = 0;
    ITEM_AWARD_STATE state{};
    /// Around the first parameter.
    TextId name;
    std::vector<Amount> param;
    ServerItems award_list;
    FIELDS(box_id, state, name, param, award_list)
};

struct CS_YUNYING_TEAM_TREASURE_BOX_AWARD {
    int activityId = 0, boxId = 0;
    PACKET(CS_YUNYING_TEAM_TREASURE_BOX_AWARD, 106012, activityId, boxId)
};
struct CS_YUNYING_TEAM_TREASURE_TREASURE {
    int activityId = 0;
    DrawKind drawType{};
    PACKET(CS_YUNYING_TEAM_TREASURE_TREASURE, 106013, activityId, drawType)
};
struct SC_YUNYING_TEAM_TREASURE {
    int activityId = 0;
    ActivityTasks task_list;
    std::vector<TeamTreasureBox> box_list;
    Amount box_cur_progress = 0, box_max_progress = 0;
    ItemCounts treasure_list;
    /// Pays for a draw.
    ItemTid tid;
    /// 0 until the player has seen the wheel, which the page reports by itself.
    int hit_state = 0;
    PACKET(SC_YUNYING_TEAM_TREASURE, 106014, activityId, task_list, box_list, box_cur_progress, box_max_progress,
           treasure_list, tid, hit_state)
};
struct SC_YUNYING_TEAM_TREASURE_TREASURE {
    int activityId = 0;
    /// The wheel stops at the first.
    ItemCounts award_list;
    PACKET(SC_YUNYING_TEAM_TREASURE_TREASURE, 106015, activityId, award_list)
};
