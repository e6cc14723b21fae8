/*
 * Runs a map that the player crosses grid by grid, paying an item for each new one. `Info` is both
 * the state and the packet that the client gets. `gridList` and `gridStateList` together are a log
 * of steps, in which a grid may recur, and `gridId` is where the player stands. `step` walks the
 * open grids. An enemy takes two messages: `challenge` takes the cost and logs the grid, and only
 * then does `planFight` allow the battle, whose victory moves the player there.
 */
#include "package/activity/board/ActivityBoardProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Battle.h"
#include "standin/features/Draws.h"

// The map of the Wise Counsel. What has been passed stays open, and the enemies beaten stay beaten.

namespace standin {
namespace {

using Info = SC_YUNYING_POCKET_IDEA_INFO;

constexpr int kScrollTid = 90001, kScrollsAtFirst = 5;
constexpr int kStart = 1;
constexpr int kPlacesTask = 1, kEnemiesTask = 2;

struct Milestone {
    int places;
    ItemCounts awards;
};
const std::vector<Milestone>& milestones() {
    static const std::vector<Milestone> all{{5, {{kDiamondTid, 50}, {kCoinTid, 50000}}},
                                            {15, {{10403, 2}, {kDiamondTid, 100}}},
                                            {25, {{11103, 1}, {10403, 5}, {kDiamondTid, 200}}},
                                            {32, {{140509, 1}, {11103, 2}, {kDiamondTid, 500}}}};
    return all;
}
/// For a new place: an open one, a guarded one and the last.
const std::vector<ItemCounts>& placeAwards() {
    static const std::vector<ItemCounts> all{
        {{kCoinTid, 10000}}, {{kDiamondTid, 20}, {11003, 2}}, {{kDiamondTid, 200}, {11102, 2}}};
    return all;
}

struct Boss {
    int heroTid;
    Amount fight;
};
const Boss& bossOf(int grid) {
    static const std::vector<Boss> all{{10509, 186000}, {20510, 254000}, {30510, 342000}, {50507, 467000}};
    // `challenge` and `planFight` both ask here, so a grid keeps its enemy: grid 6 gives 6 % 4 =
    // 2, which is hero 30510.
    return all.at(static_cast<std::size_t>(grid) % all.size());
}

// Reach is judged from where the player stands, not from all that has been passed. Null means that
// no way leads there or that the map has no such grid.
const PocketIdeaGrid* findReachable(const Info& info, int grid) {
    const PocketIdeaGrid* from = findBy(info.gridCfgList, &PocketIdeaGrid::grid_id, info.gridId);
    return from && contains(from->move_grid_id_list, grid) ? findBy(info.gridCfgList, &PocketIdeaGrid::grid_id, grid)
                                                           : nullptr;
}

int placesPassed(const Info& info) {
    // Repeats fall away in the set, and one is taken off for the start: a log of 1, 2, 3, 2 gives
    // 3 - 1 = 2.
    return static_cast<int>(std::set(info.gridList.begin(), info.gridList.end()).size()) - 1;
}

// The first entry speaks for all of a grid's entries. That holds because `setState` changes every
// one of them and `enter` copies the known state. A grid not yet logged reads as 0.
int stateOf(const Info& info, int grid) {
    const std::optional<int> first = indexOf(info.gridList, grid);
    return first ? info.gridStateList.at(static_cast<std::size_t>(*first)) : 0;
}

void setState(Info& info, int grid, WiseCounselState state) {
    for (std::size_t i = 0; i < info.gridList.size(); ++i)
        if (info.gridList[i] == grid) info.gridStateList[i] = static_cast<int>(state);
}

// `count` is the total so far, not an addition. It is capped, so 7 of 5 gives 5 and `CanGet`. A
// task that has left `NotGet` is not touched, so a claimed award does not open again.
void progress(Info& info, int taskId, int count) {
    ActivityProgressVo* task = findBy(info.taskList, &ActivityProgressVo::id, taskId);
    if (!task || task->state != ITEM_AWARD_STATE::NotGet) return;
    task->cur_progress = std::min<Amount>(count, task->max_progress);
    if (task->cur_progress == task->max_progress) task->state = ITEM_AWARD_STATE::CanGet;
}

void send(Session& session, Info& info) {
    sendRecord(session, info, info.taskList);
}

/// Notes the step, and pays for a grid that is new.
void enter(Session& session, Info& info, int grid) {
    const bool isNew = !contains(info.gridList, grid);
    // An enemy who was only looked at is on the way too.
    if (info.gridList.back() != info.gridId) {
        // After `challenge` the log ends with the enemy, while `gridId` has not moved. For a
        // player on 3 who looked at 4 and now goes to 5, the log becomes 3, 4, 3, 5.
        info.gridList.push_back(info.gridId);
        info.gridStateList.push_back(stateOf(info, info.gridId));
    }
    // The state is read before the grid is logged. In the other order `stateOf` would find a new
    // grid at an index that `gridStateList` does not have yet, and `at` would throw.
    info.gridStateList.push_back(stateOf(info, grid));
    info.gridList.push_back(grid);
    if (!isNew) return;
    const PocketIdeaGrid* row = findBy(info.gridCfgList, &PocketIdeaGrid::grid_id, grid);
    giveItems(session, placeAwards().at(grid == info.gridCfgList.back().grid_id ? 2 : row->is_boss ? 1 : 0));
    progress(info, kPlacesTask, placesPassed(info));
    // A new grid raises the count by exactly one, so a test for equality pays each milestone once
    // and skips none.
    if (const Milestone* reached = findBy(milestones(), &Milestone::places, placesPassed(info)))
        payAward(session, reached->awards);
}

void step(Session& session, const CS_YUNYING_POCKET_IDEA_GRID_UNLOCK& request) {
    Info* info = findDrawInfo<Info>(session, request.activityId);
    const PocketIdeaGrid* grid = info ? findReachable(*info, request.gridId) : nullptr;
    if (!grid || grid->is_boss) return;
    // The cost is the last check, so a refused step takes nothing. A grid already in the log is
    // free.
    if (!contains(info->gridList, request.gridId) && !takeCost(session, {{info->tid, info->num}})) return;
    // `enter` compares the log with the old `gridId`, which therefore changes only afterwards.
    enter(session, *info, request.gridId);
    info->gridId = request.gridId;
    send(session, *info);
}

void challenge(Session& session, const CS_YUNYING_POCKET_IDEA_GRID_BOSS_UNLOCK& request) {
    Info* info = findDrawInfo<Info>(session, request.activityId);
    const PocketIdeaGrid* grid = info ? findReachable(*info, request.gridId) : nullptr;
    if (!grid || !grid->is_boss) return;
    if (!contains(info->gridList, request.gridId)) {
        if (!takeCost(session, {{info->tid, info->num}})) return;
        enter(session, *info, request.gridId);
        send(session, *info);
    }
    const Boss& boss = bossOf(request.gridId);
    session.send(SC_GRID_BOSS_UNLOCK_BACK{
        request.activityId, request.gridId, boss.heroTid, boss.fight, {{kDiamondTid, 50}, {11003, 5}}});
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Info* info = findDrawInfo<Info>(session, request.id);
    const int grid = parseInt(request.target).value_or(0);
    plan.isRefused = !info || !findReachable(*info, grid) || !contains(info->gridList, grid);
    if (plan.isRefused) return;
    const bool isBeaten = stateOf(*info, grid) == static_cast<int>(WiseCounselState::Beaten);
    plan.right.units = {fighter(bossOf(grid).heroTid, 2, 80, 6), fighter(10501, 4), fighter(10502, 6)};
    plan.award = isBeaten ? ItemCounts{{kCoinTid, 5000}} : ItemCounts{{kDiamondTid, 50}, {11003, 5}};
    // This runs after the function has returned, so it copies what it needs and looks the record
    // up again. `isBeaten` is the state from before the fight, the same that chose the award. A
    // defeat by an enemy once beaten changes nothing.
    plan.onAward = [activityId = request.id, grid, isBeaten](Session& session, bool won) {
        Info& info = *findDrawInfo<Info>(session, activityId);
        if (!won && !isBeaten) setState(info, grid, WiseCounselState::AsksFirst);
        if (won) {
            // Set before `enter`, which copies the state into the entry that it adds.
            setState(info, grid, WiseCounselState::Beaten);
            enter(session, info, grid);
            info.gridId = grid;
            // Counts the grids of the map, not the entries of the log, so an enemy beaten twice
            // counts once.
            progress(info, kEnemiesTask, static_cast<int>(std::ranges::count_if(info.gridCfgList, [&](const auto& row) {
                         return stateOf(info, row.grid_id) == static_cast<int>(WiseCounselState::Beaten);
                     })));
        }
        send(session, info);
    };
}

void restart(Session& session, const CS_YUNYING_POCKET_IDEA_GRID_RESET& request) {
    Info* info = findDrawInfo<Info>(session, request.activityId);
    // `refreshTime` is the number of restarts left, and none is spent on a player who already
    // stands at the start.
    if (!info || info->refreshTime <= 0 || info->gridId == kStart) return;
    --info->refreshTime;
    info->gridId = kStart;
    info->gridList.push_back(kStart);
    info->gridStateList.push_back(0);
    session.send(*info);
}

void buy(Session& session, const CS_YUNYING_POCKET_IDEA_BUY& request) {
    Info* info = findDrawInfo<Info>(session, request.activityId);
    // With 3 buys left, a count of 4 is refused whole, not cut to 3. The check also bounds the
    // count before it is multiplied into a price.
    if (!info || request.count <= 0 || request.count > info->buyTime) return;
    if (!takeCost(session, {{kDiamondTid, info->buyNum * request.count}})) return;
    info->buyTime -= request.count;
    giveItems(session, {{info->tid, request.count}});
    session.send(*info);
    session.send(SC_YUNYING_POCKET_IDEA_BUY_BACK{request.activityId, kSuccess});
}

void claimTask(Session& session, const CS_YUNYING_POCKET_IDEA_TASK_AWARD& request) {
    Info* info = findDrawInfo<Info>(session, request.activityId);
    ActivityProgressVo* task = info ? findBy(info->taskList, &ActivityProgressVo::id, request.taskId) : nullptr;
    if (!takeAward(task)) return;
    send(session, *info);
    payAward(session, contentsOf(task->award_list));
}

void preview(Session& session, const CS_YUNYING_POCKET_IDEA_AWARD_PREVIEW& request) {
    const Info* info = findDrawInfo<Info>(session, request.activityId);
    if (!info) return;
    SC_YUNYING_POCKET_IDEA_AWARD_PREVIEW_BACK rows{.activityId = request.activityId};
    // `awards` is one flat list, and `awardNums` tells how many belong to each group. The first
    // milestone is group 1 with target 5 and 2 awards. The awards for places follow as groups 5 to
    // 7, with target 0. After 16 places, `completed` holds groups 1 and 2.
    const auto add = [&rows](int target, const ItemCounts& awards) {
        rows.groups.push_back(static_cast<int>(rows.groups.size()) + 1);
        rows.targetNums.push_back(target);
        rows.awardNums.push_back(static_cast<int>(awards.size()));
        appendAll(rows.awards, awards);
    };
    for (const Milestone& milestone : milestones()) {
        add(milestone.places, milestone.awards);
        if (placesPassed(*info) >= milestone.places) rows.completed.push_back(rows.groups.back());
    }
    for (const ItemCounts& awards : placeAwards()) add(0, awards);
    session.send(rows);
}

}  // namespace

void registerWiseCounsel(Script& script) {
    giveAtFirst<Info>(script, kScrollTid, kScrollsAtFirst);
    countGoals(script, &DrawState<Info>::infos, &Info::taskList, send);
    keepEach(script, &Info::activityId, &DrawState<Info>::infos);
    script.on<CS_YUNYING_POCKET_IDEA_GRID_UNLOCK>(step);
    script.on<CS_YUNYING_POCKET_IDEA_GRID_BOSS_UNLOCK>(challenge);
    script.on<CS_YUNYING_POCKET_IDEA_GRID_RESET>(restart);
    script.on<CS_YUNYING_POCKET_IDEA_BUY>(buy);
    script.on<CS_YUNYING_POCKET_IDEA_TASK_AWARD>(claimTask);
    script.on<CS_YUNYING_POCKET_IDEA_AWARD_PREVIEW>(preview);
    onBattle(script, BATTLE_TYPE::WiseCounsel, planFight);
}

}  // namespace standin
