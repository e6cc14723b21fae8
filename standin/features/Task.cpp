/*
 * Tracks a session's tasks from first progress to paid award, along with the day's liveness and
 * its boxes. Progress comes in two ways: deeds told through noteDeed reach countForTasks, and
 * countBelongings compares what the player has now. Both go through advance, which alone decides
 * whether a task moves or completes, and only changed tasks are sent. Committing a completed task
 * pays it, and a daily one also raises the liveness that opens the boxes. The state is built on
 * first use by tasksOf, so other functions should reach it through that.
 */
#include "standin/features/Task.h"

#include "base/Ranges.h"
#include "package/props/ItemLists.h"
#include "package/task/TaskProtocol.h"
#include "package/task/TaskTables.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/DorAduze.h"
#include "standin/features/DupTower.h"
#include "standin/features/Guild.h"
#include "standin/features/Heroes.h"
#include "standin/features/OnHook.h"
#include "standin/features/Player.h"
#include "standin/features/UncommonStep.h"

// Tasks with their awards, and the boxes for a day's liveness. Most count what the player really does or has; those of
// modes that the stand-in does not play stay as far as they are.

namespace standin {
namespace {

// The boxes stand at 25, 50, 75 and 100, so two daily tasks open the first and five open them all.
constexpr int kLivenessOfTask = 20;
/// At which the page of the experiences opens.
constexpr int kExperienceLevel = 30;

// An empty map of tasks means that nothing has been set up yet; tasksOf relies on this.
struct Tasks {
    std::map<int, TaskVo> tasks;
    int liveness = 0;
    std::vector<ServerAwardState> boxes;
};

// Deeds without a task here, such as Deed::Level, give an empty list. The ids must exist in the
// task table, because countForTasks looks them up with at(), which throws for a missing one.
std::vector<int> tasksFor(Deed deed) {
    switch (deed) {
        case Deed::QuickFight: return {1001, 3004};
        case Deed::Chest: return {1002};
        case Deed::StageBoss: return {1003, 3001, 3002};
        case Deed::Recruit: return {1004};
        case Deed::Forge: return {1005};
        case Deed::DailyDungeon: return {1006};
        case Deed::HeroLevel: return {1007};
        case Deed::ItemShop: return {1008};
        case Deed::ContestVictory: return {1102};
        case Deed::GuildWarVictory: return {4001, 4011, 4012};
        case Deed::GuildWarStar: return {4013, 4014, 4113, 4114};
        case Deed::GuildWarTower: return {4002};
        case Deed::GuildWarRuin: return {4015};
        case Deed::GuildWarWon: return {4111, 4112};
        case Deed::GuildWarDefence: return {4016, 4017};
        case Deed::Coins: return {2005};
        case Deed::ContestHeroes: return {1101};
        default: return {};
    }
}

/// By the task that asks for it.
std::map<int, Amount> belongingsOf(Session& session) {
    const Amount stages = clearedStages(session), heroes = std::ssize(ownedHeroes(session));
    const Amount floors = clearedTowerFloors(session);
    std::map<int, Amount> belongings = seasonTaskProgress(session);
    // merge never replaces a key that is already there, so for an id given twice the season's
    // figure wins, then this one, then the general ones below.
    belongings.merge(doraduzeTaskProgress(session));
    belongings.merge(std::map<int, Amount>{
        {2001, stages}, {2002, stages}, {2003, heroes}, {2004, floors}, {3003, floors}, {3006, heroes}});
    return belongings;
}

// The index is both the box's id in requests and the liveness at which it opens.
ServerAwardState boxOf(int index, const ItemCounts& awards) {
    return {.index = index, .award_list = recordsOf(awards)};
}

/// What a seasoned player has done before: progress by task, and whether the award is taken.
void seedVeteran(Session& session, Tasks& tasks) {
    constexpr std::array<std::tuple<int, int, bool>, 18> kDone{{{1002, 1, false},
                                                                {1004, 1, false},
                                                                {1005, 1, true},
                                                                {1006, 1, true},
                                                                {1007, 3, false},
                                                                {1101, 4, false},
                                                                {1102, 3, false},
                                                                {2003, 20, true},
                                                                {3001, 1, true},
                                                                {3003, 20, false},
                                                                {4011, 1, true},
                                                                {4012, 4, false},
                                                                {4013, 3, false},
                                                                {4111, 1, false},
                                                                {4113, 26, false},
                                                                {51001, 1, true},
                                                                {51002, 3, true},
                                                                {51003, 5, true}}};
    for (const auto& [id, progress, isCommitted] : kDone) {
        TaskVo& task = tasks.tasks[id];
        task.cur_progress = progress;
        // Short of its target a task stays incomplete and keeps its progress; the flag for a taken
        // award then has no effect.
        if (progress < findRow<ConfigManager::getTaskCfg>(id)->value) continue;
        task.state = isCommitted ? TaskState::Committed : TaskState::Completed;
        // Spreads the times over one to seven days back by id: for 1005 the remainder is 4, which
        // gives five days.
        task.complete_time = session.now() - (id % 7 + 1) * kDay;
    }
    // That makes 40: enough for the box at 25, which is marked as taken, but not for the one at
    // 50.
    tasks.liveness = 2 * kLivenessOfTask;
    tasks.boxes.front().state = ITEM_AWARD_STATE::Got;
}

/// False for a task that is done already, no further than before, or on a page that has not opened.
bool advance(Session& session, TaskVo& task, Amount progress) {
    // Only an equal figure counts as no change; a smaller one lowers the progress of an incomplete
    // task. Completed and committed tasks stay frozen until renewTasks.
    if (task.state != TaskState::Incomplete || task.cur_progress == progress) return false;
    const TaskCfg& row = *findRow<ConfigManager::getTaskCfg>(task.task_id);
    // The figure is not stored below that level. Belongings are passed in as whole totals, so a
    // later count still brings the task up to date.
    if (row.type == TaskType::Experience && Player(session).level() < kExperienceLevel) return false;
    const Amount target = row.value;
    // Progress is cut at the target: 7 of 5 is stored as 5, while the uncut figure decides
    // completion.
    task.cur_progress = std::min(progress, target);
    if (progress >= target) {
        task.state = TaskState::Completed;
        task.complete_time = session.now();
    }
    return true;
}

// Fills the state on the first call and afterwards returns the same object, so references to it
// see later changes.
Tasks& tasksOf(Session& session) {
    Tasks& tasks = session.state<Tasks>();
    if (!tasks.tasks.empty()) return tasks;
    // One entry for each row of the table, which is what lets the lookups with at() rely on ids
    // from the table.
    for (const auto& [id, row] : allRows<ConfigManager::getTaskCfg>()) tasks.tasks[id] = {.task_id = id};
    tasks.boxes = {boxOf(25, {{1, 20000}}), boxOf(50, {{3, 50}, {22, 5000}}), boxOf(75, {{10403, 1}, {1, 50000}}),
                   boxOf(100, {{3, 100}, {10403, 2}, {22, 20000}})};
    if (session.account().kind == AccountKind::Veteran) seedVeteran(session, tasks);
    // Comes after the veteran's liveness is set, so that boxes already reached are open from the
    // start.
    openReached(tasks.boxes, &ServerAwardState::index, tasks.liveness);
    return tasks;
}

// Pays only a task that is completed and not yet committed. The state changes before the payment,
// so a repeated request is turned away.
void commit(Session& session, const CS_TASK_COMMIT& request) {
    Tasks& tasks = tasksOf(session);
    TaskVo* task = findValue(tasks.tasks, request.taskId);
    if (!task || task->state != TaskState::Completed) return;
    task->state = TaskState::Committed;
    const TaskCfg& row = *findRow<ConfigManager::getTaskCfg>(request.taskId);
    payAward(session, row.award);
    session.send(SC_TASK_LIST_UPDATE{{*task}});
    // Other tasks end here, as only daily ones add liveness. From 40, one more gives 60, which
    // reaches the box at 50 but not the one at 75.
    if (!row.is(DailyTaskSubType::Daily)) return;
    tasks.liveness += kLivenessOfTask;
    openReached(tasks.boxes, &ServerAwardState::index, tasks.liveness);
    session.send(SC_TASK_LIVENESS_UPDATE{tasks.liveness});
    session.send(SC_TASK_AWARD_STATE{tasks.boxes});
}

void openBox(Session& session, const CS_TASK_GET_AWARD& request) {
    Tasks& tasks = tasksOf(session);
    ServerAwardState* box = findBy(tasks.boxes, &ServerAwardState::index, request.boxIndex);
    // Nothing is paid or sent unless takeAward agrees.
    if (!takeAward(box)) return;
    // Pays from the same list that the player was sent, so the two cannot differ.
    payAward(session, contentsOf(box->award_list));
    session.send(SC_TASK_AWARD_STATE{{*box}});
}

// Listens to deeds. progressAfter turns the old progress and the deed's number into the new
// progress, and advance then decides whether the task changes. One deed can move several tasks,
// which share one packet.
void countForTasks(Session& session, Deed deed, Amount times) {
    SC_TASK_LIST_UPDATE update;
    for (const int id : tasksFor(deed)) {
        TaskVo& task = tasksOf(session).tasks.at(id);
        if (advance(session, task, progressAfter(deed, task.cur_progress, times))) update.changed.push_back(task);
    }
    if (!update.changed.empty()) session.send(update);
}

// Tasks, liveness and boxes must go back together: with the old liveness left in place, the first
// daily task of the new day would open yesterday's boxes again. A box that was open but not taken
// is closed too.
void beginDay(Session& session) {
    renewTasks(session, TaskType::Daily);
    Tasks& tasks = tasksOf(session);
    tasks.liveness = 0;
    for (ServerAwardState& box : tasks.boxes) box.state = ITEM_AWARD_STATE::NotGet;
    session.send(SC_TASK_LIVENESS_UPDATE{tasks.liveness});
    session.send(SC_TASK_AWARD_STATE{tasks.boxes});
}

}  // namespace

// Passes the deed to the script, which hands it to the listeners registered with onDeed;
// countForTasks is one of them.
void noteDeed(Session& session, Deed deed, Amount times) {
    session.server().script().tellDeed(session, deed, times);
}

// The numbers told here are totals held now, not additions since the last call. Coins reach task
// 2005 as a deed, whereas the tasks in belongingsOf are compared directly below.
void countBelongings(Session& session) {
    noteDeed(session, Deed::Level, Player(session).level());
    noteDeed(session, Deed::Heroes, std::ssize(ownedHeroes(session)));
    noteDeed(session, Deed::TenStarHeroes,
             std::ranges::count_if(ownedHeroes(session), [](const ServerHero& hero) { return hero.hero_star >= 10; }));
    noteDeed(session, Deed::Stages, clearedStages(session));
    noteDeed(session, Deed::Guild, isInGuild(session) ? 1 : 0);
    noteDeed(session, Deed::Coins, heldCount(session, kCoinTid));
    SC_TASK_LIST_UPDATE update;
    for (const auto& [id, owned] : belongingsOf(session))
        if (TaskVo& task = tasksOf(session).tasks.at(id); advance(session, task, owned)) update.changed.push_back(task);
    if (!update.changed.empty()) session.send(update);
}

// Puts a fresh entry in place of each task of this type, so progress, state and completion time
// are all lost, along with an award not yet claimed. Unlike the other updates, this one is sent
// even if it is empty.
void renewTasks(Session& session, TaskType type) {
    SC_TASK_LIST_UPDATE update;
    for (auto& [id, task] : tasksOf(session).tasks)
        if (findRow<ConfigManager::getTaskCfg>(id)->type == type) update.changed.push_back(task = {.task_id = id});
    session.send(update);
}

// Returns copies; changing them does not touch the session's tasks.
std::vector<TaskVo> specificTasks(Session& session, TaskType type, int subtype) {
    return filtered(valuesOf(tasksOf(session).tasks), [&](const TaskVo& task) {
        const TaskCfg& row = *findRow<ConfigManager::getTaskCfg>(task.task_id);
        return row.type == type && row.sub_type == subtype;
    });
}

// Commits the completed tasks of one kind and returns their awards without paying them, so the
// caller must do that. No liveness is added. Awards are strung together, and an item given by two
// tasks appears twice.
ItemCounts commitTasks(Session& session, TaskType type, int subtype) {
    SC_TASK_LIST_UPDATE update;
    ItemCounts awards;
    for (const TaskVo& task : specificTasks(session, type, subtype)) {
        if (task.state != TaskState::Completed) continue;
        // The loop runs over copies, so the stored task has to be fetched by id before its state
        // is changed.
        TaskVo& committed = tasksOf(session).tasks.at(task.task_id);
        committed.state = TaskState::Committed;
        update.changed.push_back(committed);
        std::ranges::copy(findRow<ConfigManager::getTaskCfg>(task.task_id)->award, std::back_inserter(awards));
    }
    if (!update.changed.empty()) session.send(update);
    return awards;
}

void registerTask(Script& script) {
    script.onEnter([](Session& session) {
        const Tasks& tasks = tasksOf(session);
        // Counted before the list is sent, so that the list holds the current progress. The
        // reference above still shows the same tasks afterwards.
        countBelongings(session);
        session.send(SC_TASK_INFO{tasks.liveness, valuesOf(tasks.tasks)});
        session.send(SC_TASK_AWARD_STATE{tasks.boxes});
    });
    script.onDeed(&countForTasks);
    onNewDay<&beginDay>(script);
    script.on<CS_TASK_COMMIT>(&commit);
    script.on<CS_TASK_GET_AWARD>(&openBox);
}

}  // namespace standin
