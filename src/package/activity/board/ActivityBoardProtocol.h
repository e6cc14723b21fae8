#pragma once

#include "base/Json.h"
#include "package/activity/ActivityRecords.h"

// The dice treasure hunt.

struct TreasureHuntCell {
    int pos = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(pos, tid, num)
};
/// What some player has found.
struct TreasureHuntRecord {
    std::string player_name;
    ItemTid tid;
    Amount num = 0;
    std::string item_name;
    FIELDS(player_name, tid, num, item_name)
};

struct CS_QXXB_THROW_DICE {
    int activityId = 0;
    PACKET(CS_QXXB_THROW_DICE, 90001, activityId)
};
/// The answer opens the list of finds.
struct CS_QXXB_RECORD {
    int activityId = 0;
    PACKET(CS_QXXB_RECORD, 90002, activityId)
};
struct SC_YUNYING_QXXB_INFO {
    int activityId = 0;
    Columns<TreasureHuntCell> cellList;
    /// Throws that are left.
    int diceNum = 0;
    int curPos = 0;
    bool hasRedDot = false;
    PACKET(SC_YUNYING_QXXB_INFO, 90003, activityId, cellList, diceNum, curPos, hasRedDot)
};
struct SC_QXXB_THROW_DICE {
    int activityId = 0, lastPos = 0, arrivePos = 0, diceNum = 0;
    ItemTid itemTid;
    Amount itemNum = 0;
    PACKET(SC_QXXB_THROW_DICE, 90004, activityId, lastPos, arrivePos, diceNum, itemTid, itemNum)
};
struct SC_QXXB_RECORD {
    Columns<TreasureHuntRecord> list;
    PACKET(SC_QXXB_RECORD, 90005, list)
};

// The monopoly of the artifact's advent.

enum class MonopolyCell {
    Plain,
    /// Heroes defend it.
    Building,
    /// Off the way, and defended too.
    LastBuilding
};
enum class MonopolyBuilding { Locked, Open, Taken };

/// A cell of its board.
struct ActivityArtifactAdventMonopolyVo {
    /// From 1.
    int pos = 0;
    MonopolyCell type{};
    TextId name, des;
    /// None for a cell without an award.
    ItemTid tid;
    Amount num = 0;
    /// Fights that are left, and the diamonds for one more.
    int challengesTimes = 0;
    Amount challengesPrice = 0;
    /// Of a building.
    MonopolyBuilding state{};
    FIELDS(pos, type, name, des, tid, num, challengesTimes, challengesPrice, state)
};
struct MonopolyDefender {
    HeroTid tid;
    int lv = 0, star = 0;
    Amount hp = 0, hpMax = 0;
    FIELDS(tid, lv, star, hp, hpMax)
};

/// A random throw.
struct CS_DICING {
    int activityId = 0;
    PACKET(CS_DICING, 90006, activityId)
};
/// Buys a throw whose number the player chooses.
struct CS_BUY_TIMES {
    int activityId = 0;
    PACKET(CS_BUY_TIMES, 90007, activityId)
};
struct CS_CHOOSE_DICING {
    int activityId = 0, face = 1;
    PACKET(CS_CHOOSE_DICING, 90008, activityId, face)
};
/// Asks who defends the cell.
struct CS_SEND_POS_INFO {
    int activityId = 0, pos = 0;
    PACKET(CS_SEND_POS_INFO, 90009, activityId, pos)
};
struct CS_SEND_POS_AWARD {
    int activityId = 0, pos = 0;
    PACKET(CS_SEND_POS_AWARD, 90010, activityId, pos)
};
struct CS_BUY_CHALLENGES_TIMES {
    int activityId = 0, pos = 0;
    PACKET(CS_BUY_CHALLENGES_TIMES, 90011, activityId, pos)
};
struct SC_SEND_YUNGYING_ARTIFACT_BEFALL {
    int activityId = 0, curPos = 0;
    /// Random and chosen throws that are left.
    int times = 0, buyTimes = 0;
    /// Chosen throws that can still be bought, and the diamonds for one.
    int buyTotalTimes = 0;
    Amount buyPrice = 0;
    Columns<ActivityArtifactAdventMonopolyVo> cells;
    /// When the random throws come back, in server time.
    std::int64_t refreshTime = 0;
    PACKET(SC_SEND_YUNGYING_ARTIFACT_BEFALL, 90012, activityId, curPos, times, buyTimes, buyTotalTimes, buyPrice, cells,
           refreshTime)
};
/// The same, with only those cells that have changed.
struct SC_UPDATE_YUNGYING_ARTIFACT_BEFALL {
    Json unread;
    int curPos = 0, times = 0, buyTimes = 0, buyTotalTimes = 0;
    Amount buyPrice = 0;
    Columns<ActivityArtifactAdventMonopolyVo> cells;
    std::int64_t refreshTime = 0;
    PACKET(SC_UPDATE_YUNGYING_ARTIFACT_BEFALL, 90013, unread, curPos, times, buyTimes, buyTotalTimes, buyPrice, cells,
           refreshTime)
};
struct SC_SEND_POS_INFO {
    int activityId = 0, pos = 0;
    TextId name, des;
    Amount fight = 0;
    Columns<ItemCount> awardList;
    Columns<MonopolyDefender> heroList;
    PACKET(SC_SEND_POS_INFO, 90014, activityId, pos, name, des, fight, awardList, heroList)
};

// The wise counsel: a map of grids, from one to the next.

/// Of a grid on the player's way.
enum class WiseCounselState {
    Plain = 0,
    /// A new fight with its boss is over at once.
    Beaten = 2,
    /// The player is asked before he fights there.
    AsksFirst = 3
};

struct PocketIdeaGrid {
    int grid_id = 0, grid_area_id = 0;
    bool is_boss = false;
    /// The grids that can be reached from it, and the areas that it opens.
    std::vector<int> move_grid_id_list, open_grid_area_id_list;
    FIELDS(grid_id, grid_area_id, is_boss, move_grid_id_list, open_grid_area_id_list)
};

struct CS_YUNYING_POCKET_IDEA_GRID_UNLOCK {
    int activityId = 0, gridId = 0;
    PACKET(CS_YUNYING_POCKET_IDEA_GRID_UNLOCK, 90022, activityId, gridId)
};
struct CS_YUNYING_POCKET_IDEA_GRID_BOSS_UNLOCK {
    int activityId = 0, gridId = 0;
    PACKET(CS_YUNYING_POCKET_IDEA_GRID_BOSS_UNLOCK, 90023, activityId, gridId)
};
/// Back to the first grid.
struct CS_YUNYING_POCKET_IDEA_GRID_RESET {
    int activityId = 0;
    PACKET(CS_YUNYING_POCKET_IDEA_GRID_RESET, 90024, activityId)
};
/// Buys items that pay for moves.
struct CS_YUNYING_POCKET_IDEA_BUY {
    int activityId = 0, count = 1;
    PACKET(CS_YUNYING_POCKET_IDEA_BUY, 90025, activityId, count)
};
struct CS_YUNYING_POCKET_IDEA_TASK_AWARD {
    int activityId = 0, taskId = 0;
    PACKET(CS_YUNYING_POCKET_IDEA_TASK_AWARD, 90026, activityId, taskId)
};
struct CS_YUNYING_POCKET_IDEA_AWARD_PREVIEW {
    int activityId = 0;
    PACKET(CS_YUNYING_POCKET_IDEA_AWARD_PREVIEW, 90027, activityId)
};
struct SC_YUNYING_POCKET_IDEA_INFO {
    int activityId = 0;
    std::vector<PocketIdeaGrid> gridCfgList;
    /// The player's way, grid by grid, and the `WiseCounselState` of each.
    std::vector<int> gridList, gridStateList;
    /// Where the player stands.
    int gridId = 0;
    ActivityGoals taskList;
    /// What a move costs.
    ItemTid tid;
    Amount num = 0;
    /// Such items that can still be bought, and the diamonds for one.
    int buyTime = 0;
    Amount buyNum = 0;
    /// Resets that are left.
    int refreshTime = 0;
    PACKET(SC_YUNYING_POCKET_IDEA_INFO, 90028, activityId, gridCfgList, gridList, gridStateList, gridId, taskList, tid,
           num, buyTime, buyNum, refreshTime)
};
struct SC_GRID_BOSS_UNLOCK_BACK {
    int activityId = 0;
    /// The grid of the boss.
    int posId = 0;
    HeroTid heroId;
    Amount fight = 0;
    Columns<ItemCount> awardList;
    PACKET(SC_GRID_BOSS_UNLOCK_BACK, 90029, activityId, posId, heroId, fight, awardList)
};
struct SC_YUNYING_POCKET_IDEA_BUY_BACK {
    int activityId = 0;
    /// 1 for success.
    int result = 0;
    PACKET(SC_YUNYING_POCKET_IDEA_BUY_BACK, 90030, activityId, result)
};
struct SC_YUNYING_POCKET_IDEA_AWARD_PREVIEW_BACK {
    int activityId = 0;
    /// For each group of awards, how much it takes and how many awards it has.
    std::vector<int> groups, targetNums, awardNums;
    /// The awards of all groups, one after the other.
    Columns<ItemCount> awards;
    /// The places of the groups that are reached, from 1.
    std::vector<int> completed;
    PACKET(SC_YUNYING_POCKET_IDEA_AWARD_PREVIEW_BACK, 90031, activityId, groups, targetNums, awardNums, awards,
           completed)
};

// The soul array: tasks in a square, with a box for each line.

enum class SoulArrayAward { Box = 1, Target, Task };

struct SoulArrayState {
    int id = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(id, state)
};
struct SoulArrayTarget {
    int targetID = 0;
    /// The progress that it takes.
    Amount target = 0;
    FIELDS(targetID, target)
};

struct CS_SOUL_ARRAY_TASK_DETAIL {
    int activityId = 0, taskId = 0;
    PACKET(CS_SOUL_ARRAY_TASK_DETAIL, 90040, activityId, taskId)
};
struct CS_SOUL_ARRAY_AWARD_DETAIL {
    int activityId = 0;
    SoulArrayAward type{};
    int id = 0;
    PACKET(CS_SOUL_ARRAY_AWARD_DETAIL, 90041, activityId, type, id)
};
struct CS_SOUL_ARRAY_GET_AWARD {
    int activityId = 0;
    SoulArrayAward type{};
    int id = 0;
    PACKET(CS_SOUL_ARRAY_GET_AWARD, 90042, activityId, type, id)
};
struct SC_SOUL_ARRAY_INFO {
    int activityId = 0;
    Columns<SoulArrayState> taskList, boxList;
    Columns<SoulArrayTarget> targetList;
    /// The targets claimed.
    std::vector<int> gotTargetId;
    Amount curProgress = 0, maxProgress = 0;
    /// The grand prize.
    Columns<ItemCount> ultimateList;
    PACKET(SC_SOUL_ARRAY_INFO, 90043, activityId, taskList, boxList, targetList, gotTargetId, curProgress, maxProgress,
           ultimateList)
};
struct SC_SOUL_ARRAY_TASK_DETAIL {
    int activityId = 0, id = 0;
    TextId name;
    Amount curProgress = 0, maxProgress = 0;
    ITEM_AWARD_STATE state{};
    Columns<ItemCount> itemList;
    /// Links to where the task is worked on, with their parameters.
    Columns<TypeValue> jumpList;
    PACKET(SC_SOUL_ARRAY_TASK_DETAIL, 90044, activityId, id, name, curProgress, maxProgress, state, itemList, jumpList)
};
struct SC_SOUL_ARRAY_AWARD_DETAIL {
    int activityId = 0;
    SoulArrayAward type{};
    int id = 0;
    Columns<ItemCount> itemList;
    /// Of a box, the cells of its line, from 1, and how many of their tasks are done.
    std::vector<int> number;
    int progress = 0;
    PACKET(SC_SOUL_ARRAY_AWARD_DETAIL, 90045, activityId, type, id, itemList, number, progress)
};
