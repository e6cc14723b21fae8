/*
 * Runs a board on which dice move the player round a ring, and a square of tasks whose complete
 * lines open boxes. The hunt goes through `serveDraws`, with a throw as a draw, and its tasks are
 * ordinary goals that bring dice when claimed. The square works out its progress from the season's
 * deeds, and a claimed task adds points and may complete lines. Both keep their records in
 * `DrawState`, where `findDrawInfo` looks for them.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"

// The ring of the treasure hunt, and the tasks in a square.

namespace standin {
namespace {

using Hunt = SC_YUNYING_QXXB_INFO;

constexpr int kRing = 24, kDicePerTask = 2;

// Kept apart from the hunt's record and added to the list of finds when the client asks for it.
struct Finds {
    std::vector<TreasureHuntRecord> own;
};

void hunt(Session& session, Hunt& info, const CS_QXXB_THROW_DICE&, const std::vector<int>& places) {
    const int from = info.curPos;
    // Places run from 1 to 24, hence the step down before the remainder and up after it. From 22 a
    // throw of 5 leads to 3, and from 20 a throw of 4 to 24.
    info.curPos = (from + places.front() - 1) % kRing + 1;
    --info.diceNum;
    // Stays the prize when the place has no cell in the list, or one without an item.
    ItemCount won{kCoinTid, 20000};  // at a corner
    if (const TreasureHuntCell* cell = findBy(info.cellList, &TreasureHuntCell::pos, info.curPos); cell && cell->tid)
        won = {cell->tid, cell->num};
    giveItems(session, {won});
    const DrawRecord record = recordOfDraw(session, won);
    session.state<Finds>().own.push_back({record.player_name, record.tid, record.num, record.item_name});
    session.send(SC_QXXB_THROW_DICE{info.activityId, from, info.curPos, info.diceNum, won.tid, won.num});
}

/// Each task also brings dice.
bool addDice(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    // Returns false in both cases, so the claim still goes on to the handler that pays the task.
    // This one only adds the dice.
    Hunt* info = findDrawInfo<Hunt>(session, request.activityId);
    const ActivityProgressVo* task = info ? findGoal(session, request.activityId, request.itemId) : nullptr;
    // Must see the task before it is claimed. Once it has been taken, a repeated request brings no
    // more dice.
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return false;
    info->diceNum += kDicePerTask;
    // The task being claimed is still counted here, so the dot stays only if there is a second
    // one.
    info->hasRedDot = countClaimable(*findGoals(session, request.activityId)) > 1;
    session.send(*info);
    return false;
}

/// The record says whether a task can be claimed.
void markHuntTasks(Session& session, Deed, Amount) {
    // Changes the kept record without sending it.
    for (auto& [activityId, info] : session.state<DrawState<Hunt>>().infos)
        if (const ActivityGoals* tasks = findGoals(session, activityId)) info.hasRedDot = hasClaimable(*tasks);
}

void serveHunt(Script& script) {
    serveDraws<CS_QXXB_THROW_DICE, Hunt>(
        script,
        {.cost = [](Session&, const Hunt&, const CS_QXXB_THROW_DICE&) { return ItemCounts(); },
         .times = [](Session&, const Hunt& info, const CS_QXXB_THROW_DICE&) { return info.diceNum > 0 ? 1 : 0; },
         .order = {4, 5, 2, 6, 1, 3},
         .answer = &hunt});
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(addDice);
    script.onDeed(markHuntTasks);
    script.amend<SC_QXXB_RECORD>(
        [](Session& session, SC_QXXB_RECORD& finds) { appendAll(finds.list, session.state<Finds>().own); });
}

// The square. Its cells are counted line by line from the top.

using Square = SC_SOUL_ARRAY_INFO;

constexpr Amount kPointsPerTask = 10;

/// How far the veteran has come with a cell's task by the time he looks first.
struct SquareTask {
    // `done` is a head start that is added to the season's deeds, and `times` is what the task
    // asks in total.
    int name = 0;
    Deed deed{};
    Amount done = 0, times = 0;
    int link = 0;
};
constexpr int kVisit = 1090203, kVictories = 1090201, kRecruits = 1090202, kArena = 1090204, kDiamonds = 1090205;
// The row is the task's id less one, so the order must match the ids of the cells. The fourth row
// starts at 1 of 3 and needs two more arena fights.
constexpr SquareTask kSquareTasks[] = {{kVisit, {}, 1, 1},
                                       {kVictories, Deed::Victory, 10, 10, 71},
                                       {kRecruits, Deed::Recruit, 5, 5, 61},
                                       {kArena, Deed::ArenaFight, 1, 3, 105},
                                       {kDiamonds, Deed::DiamondsSpent, 500, 500, 54},
                                       {kVictories, Deed::Victory, 12, 30, 71},
                                       {kRecruits, Deed::Recruit, 4, 20, 61},
                                       {kDiamonds, Deed::DiamondsSpent, 300, 2000, 54},
                                       {kArena, Deed::ArenaFight, 1, 10, 105}};
/// The lines of the six boxes.
const std::vector<std::vector<int>> kLines{{1, 2, 3}, {4, 5, 6}, {7, 8, 9}, {1, 4, 7}, {2, 5, 8}, {3, 6, 9}};

// Used both to describe an award and to pay it, so the two agree. Box 3 gives 80 diamonds, target
// 2 also 80, and task 4 brings 20 with 30000 coins.
ItemCounts awardOf(SoulArrayAward kind, int id) {
    switch (kind) {
        case SoulArrayAward::Box: return {{kDiamondTid, 50 + 10 * id}, {10403, 1}, {11003, 3}};
        case SoulArrayAward::Target: return {{kDiamondTid, Amount{40} * id}, {10001, Amount{20} * id}, {11102, id}};
        case SoulArrayAward::Task: return {{kDiamondTid, 20}, {kCoinTid, 10000 + 5000 * id}};
    }
    return {};
}

// Only claimed tasks count for a line; being reached is not enough. Cells start at 1 and the list
// at 0.
int countDone(const Square& info, const std::vector<int>& line) {
    return static_cast<int>(std::ranges::count_if(line, [&info](int cell) {
        return info.taskList.at(static_cast<std::size_t>(cell) - 1).state == ITEM_AWARD_STATE::Got;
    }));
}

// The id is not checked, so it has to come from the square's own task list and lie between 1 and
// 9.
const SquareTask& taskOf(int id) {
    return kSquareTasks[static_cast<std::size_t>(id) - 1];
}

Amount progressOf(Session& session, const SquareTask& task) {
    // With a head start of 12 and 5 victories the sixth task shows 17, and from 18 victories on it
    // stays at 30. `openTasks` compares for equality and needs this cap.
    return std::min(task.done + deedsDone(session, task.deed), task.times);
}

void openTasks(Session& session, Square& info) {
    for (SoulArrayState& task : info.taskList)
        if (task.state == ITEM_AWARD_STATE::NotGet && progressOf(session, taskOf(task.id)) == taskOf(task.id).times)
            task.state = ITEM_AWARD_STATE::CanGet;
}

// A target is never marked as open; it follows from the points and the list of those taken.
bool canTake(const Square& info, const SoulArrayTarget& target) {
    return info.curProgress >= target.target && !contains(info.gotTargetId, target.targetID);
}

// Opens tasks first, so that the packet and the red count agree. The count adds up tasks, boxes
// and targets.
void send(Session& session, Square& info) {
    openTasks(session, info);
    session.send(info);
    const auto targets = std::ranges::count_if(
        info.targetList, [&info](const SoulArrayTarget& target) { return canTake(info, target); });
    setRedCount(session, info.activityId,
                countClaimable(info.taskList) + countClaimable(info.boxList) + static_cast<int>(targets));
}

void countForSquares(Session& session, Deed deed, Amount) {
    // Deeds that no task asks for send nothing.
    if (!findBy(kSquareTasks, &SquareTask::deed, deed)) return;
    for (auto& [activityId, info] : session.state<DrawState<Square>>().infos) send(session, info);
}

void describeTask(Session& session, const CS_SOUL_ARRAY_TASK_DETAIL& request) {
    const Square* info = findDrawInfo<Square>(session, request.activityId);
    const SoulArrayState* state = info ? findBy(info->taskList, &SoulArrayState::id, request.taskId) : nullptr;
    if (!state) return;
    const SquareTask& task = taskOf(state->id);
    SC_SOUL_ARRAY_TASK_DETAIL detail{.activityId = request.activityId,
                                     .id = state->id,
                                     .name = TextId(task.name),
                                     .curProgress = progressOf(session, task),
                                     .maxProgress = task.times,
                                     .state = state->state,
                                     .itemList = {awardOf(SoulArrayAward::Task, state->id)}};
    // The link to where the task is done is only sent while it is unfinished.
    if (state->state == ITEM_AWARD_STATE::NotGet) detail.jumpList.push_back({task.link});
    session.send(detail);
}

bool takeTarget(Square& info, int id) {
    const SoulArrayTarget* target = findBy(info.targetList, &SoulArrayTarget::targetID, id);
    // The id is noted last, so a target that is out of reach is not marked as taken.
    return target && canTake(info, *target) && insertUnique(info.gotTargetId, id);
}

void claimOfSquare(Session& session, const CS_SOUL_ARRAY_GET_AWARD& request) {
    Square* info = findDrawInfo<Square>(session, request.activityId);
    if (!info) return;
    bool isTaken = false;
    switch (request.type) {
        case SoulArrayAward::Box: isTaken = takeAward(findBy(info->boxList, &SoulArrayState::id, request.id)); break;
        case SoulArrayAward::Target: isTaken = takeTarget(*info, request.id); break;
        case SoulArrayAward::Task: isTaken = takeAward(findBy(info->taskList, &SoulArrayState::id, request.id)); break;
    }
    if (!isTaken) return;
    // Points come with the claim of a task, not with reaching it. Three claimed tasks make 30.
    if (request.type == SoulArrayAward::Task) info->curProgress += kPointsPerTask;
    // Box and line share their index. Once cells 1, 2 and 3 are claimed, the first box opens; cell
    // 5 counts for the second line and the fifth. Boxes already open or taken are left as they
    // are.
    for (std::size_t i = 0; i < kLines.size(); ++i)
        if (countDone(*info, kLines[i]) == std::ssize(kLines[i]) && info->boxList[i].state == ITEM_AWARD_STATE::NotGet)
            info->boxList[i].state = ITEM_AWARD_STATE::CanGet;
    send(session, *info);
    payAward(session, awardOf(request.type, request.id));
}

void describeAward(Session& session, const CS_SOUL_ARRAY_AWARD_DETAIL& request) {
    const Square* info = findDrawInfo<Square>(session, request.activityId);
    if (!info) return;
    SC_SOUL_ARRAY_AWARD_DETAIL detail{
        request.activityId, request.type, request.id, {awardOf(request.type, request.id)}};
    // Only a box has a line to show: box 4 lists cells 1, 4 and 7 and how many of them are
    // claimed.
    if (request.type == SoulArrayAward::Box) {
        detail.number = kLines.at(static_cast<std::size_t>(request.id) - 1);
        detail.progress = countDone(*info, detail.number);
    }
    session.send(detail);
}

void serveSquare(Script& script) {
    // Before `keepEach`, so that the record is stored with the tasks that earlier deeds have
    // already completed.
    script.amend<Square>(openTasks);
    keepEach(script, &Square::activityId, &DrawState<Square>::infos);
    script.onDeed(countForSquares);
    script.on<CS_SOUL_ARRAY_TASK_DETAIL>(describeTask);
    script.on<CS_SOUL_ARRAY_GET_AWARD>(claimOfSquare);
    script.on<CS_SOUL_ARRAY_AWARD_DETAIL>(describeAward);
}

}  // namespace

// Each half registers its own handlers, and they share no requests.
void registerActivityBoard(Script& script) {
    serveHunt(script);
    serveSquare(script);
}

}  // namespace standin
