/*
 * Keeps the player's seven-day goals in one record, which the first data packet fills and which
 * replaces the contents of later ones. Deeds raise the tasks of the days opened so far, and claims
 * of tasks, score boxes and packs are checked against the record and written to it. Changes go to
 * the client as small updates, followed by a new count of red marks. Each new day moves curDay on,
 * reckoned from the stored first day.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/sevengoals/ActivitySevenGoalsProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"

// The seven-day goals. A task counts the deed that its first parameter names, and a claim is worth its score.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

constexpr int kActivity = ActivityDefine::SevenGoal;

struct SevenGoals {
    SC_SEVEN_TARGET_DATA record;
    /// The number of the first day.
    std::int64_t begin = 0;
};

SC_SEVEN_TARGET_DATA& goalsOf(Session& session) {
    return session.state<SevenGoals>().record;
}

// Days after curDay are left out, though their packs may already stand at CanGet.
void sendRedCount(Session& session) {
    const SC_SEVEN_TARGET_DATA& goals = goalsOf(session);
    const auto isRed = [&goals](const GoalMissionTypeVo& day) { return day.id <= goals.curDay && day.checkRedDoc(); };
    setRedCount(session, kActivity, static_cast<int>(std::ranges::count_if(goals.days, isRed)));
}

/// A record that holds one tab of a day, with one task or pack.
GoalMissionTypeVo changeOf(int day, const GoalVo& tab) {
    return {.id = day, .day_list = {tab}};
}

// The score is read from the record here, so callers must change the record before they call this.
// Only the changed tabs or boxes are sent, while the red marks are counted over the whole record.
void sendChanges(Session& session, std::vector<GoalMissionTypeVo> days, std::vector<Amount> boxes = {}) {
    const SC_SEVEN_TARGET_DATA& goals = goalsOf(session);
    session.send(SC_UPDATE_SEVEN_TARGET_DATA{kActivity, goals.curScore, std::move(boxes), std::move(days)});
    sendRedCount(session);
}

void claimTask(Session& session, const CS_GET_SPECIAL_TASK_AWARD& request) {
    GoalMissionTypeVo* day = findBy(goalsOf(session).days, &GoalMissionTypeVo::id, request.day);
    if (!day) return;
    for (GoalVo& tab : day->day_list) {
        ActivityProgressVo* task = findBy(tab.task_list, &ActivityProgressVo::id, request.taskId);
        // Tabs without the task, or where it cannot be claimed, are passed over. If no tab fits,
        // the request ends without an answer.
        if (!task || task->state != CanGet) continue;
        // State and score change before the update is built, because changeOf receives a copy of
        // the task.
        task->state = Got;
        goalsOf(session).curScore += task->getScore();
        sendChanges(session, {changeOf(day->id, {.id = tab.id, .task_list = {*task}})});
        return payAward(session, contentsOf(task->award_list));
    }
}

void claimBox(Session& session, const CS_SEVEN_TARGET_AWARD& request) {
    SC_SEVEN_TARGET_DATA& goals = goalsOf(session);
    const SevenGoalBox* box = findBy(goals.boxes, &SevenGoalBox::num, request.num);
    // A box's num is both its key and the score that it needs: box 40 opens at a score of 40, and
    // 40 then goes into gotList, which bars a second claim. Claiming does not use up score.
    if (!box || box->num > goals.curScore || contains(goals.gotList, box->num)) return;
    goals.gotList.push_back(box->num);
    sendChanges(session, {}, {box->num});
    payAward(session, contentsOf(box->item_list));
}

void buyPack(Session& session, const CS_SEVEN_TARGET_BUY& request) {
    GoalMissionTypeVo* day = findBy(goalsOf(session).days, &GoalMissionTypeVo::id, request.day);
    if (!day) return;
    for (GoalVo& tab : day->day_list) {
        GoalWelfareVo* pack = findBy(tab.buy_list, &GoalWelfareVo::id, request.id);
        // The cost stands last in the condition, so diamonds are taken only for a pack that was
        // found and is still to be had.
        if (!pack || pack->state != CanGet || !takeCost(session, {{kDiamondTid, pack->discount}})) continue;
        pack->state = Got;
        sendChanges(session, {changeOf(day->id, {.id = tab.id, .buy_list = {*pack}})});
        return payAward(session, contentsOf(pack->item_list));
    }
}

/// What the data file says of the veteran, as it was on the first day.
void beginAnew(SC_SEVEN_TARGET_DATA& goals) {
    // Tasks go back to NotGet without progress, but packs to CanGet, since a pack needs only its
    // price.
    goals.curDay = 1;
    goals.curScore = 0;
    goals.gotList.clear();
    for (GoalMissionTypeVo& day : goals.days) {
        for (GoalVo& tab : day.day_list) {
            for (ActivityProgressVo& task : tab.task_list) task.cur_progress = 0, task.state = NotGet;
            for (GoalWelfareVo& pack : tab.buy_list) pack.state = CanGet;
        }
    }
}

void countDeeds(Session& session, Deed deed, Amount amount) {
    if (!isRunning(session, kActivity)) return;
    std::vector<GoalMissionTypeVo> changes;
    for (GoalMissionTypeVo& day : goalsOf(session).days) {
        // Deeds done before a day opens are not counted for its tasks here.
        if (day.id > goalsOf(session).curDay) continue;
        for (GoalVo& tab : day.day_list) {
            // The update carries all tasks of a tab in which the deed counted, not just the
            // changed ones.
            if (countDeed(tab.task_list, deed, amount))
                changes.push_back(changeOf(day.id, {.id = tab.id, .task_list = tab.task_list}));
        }
    }
    if (!changes.empty()) sendChanges(session, changes);
}

/// Opens the goals of today.
void beginDay(Session& session) {
    SC_SEVEN_TARGET_DATA& goals = goalsOf(session);
    // The first day is number 1: with begin at 500, day number 502 gives 3.
    const std::int64_t today = dayOf(session.now()) - session.state<SevenGoals>().begin + 1;
    if (goals.days.empty() || !isRunning(session, kActivity)) return;
    // After the last day curDay stays there: with seven days in the record, a ninth day still
    // gives 7. It is set before the sends below, as the packet and the red count both depend on
    // it.
    goals.curDay = static_cast<int>(std::min<std::int64_t>(today, std::ssize(goals.days)));
    session.send(goals);
    sendRedCount(session);
    countBelongings(session);
}

}  // namespace

void registerSevenGoals(Script& script) {
    script.amend<SC_SEVEN_TARGET_DATA>([](Session& session, SC_SEVEN_TARGET_DATA& packet) {
        SC_SEVEN_TARGET_DATA& goals = goalsOf(session);
        // An empty list of days means that the record is not filled yet. Afterwards the record
        // wins over what the packet brings, or progress would be lost whenever the data is sent
        // again.
        if (goals.days.empty()) {
            goals = packet;
            if (session.account().kind == AccountKind::NewPlayer) beginAnew(goals);
            // Worked back from curDay, so it must follow beginAnew. If the data says day 3 and
            // today is number 500, begin becomes 498, and tomorrow gives 501 - 498 + 1 = 4. A new
            // player has curDay 1 and so begins today.
            session.state<SevenGoals>().begin = dayOf(session.now()) - goals.curDay + 1;
        }
        packet = goals;
    });
    onNewDay<&beginDay>(script);
    script.onDeed(countDeeds);
    script.on<CS_GET_SPECIAL_TASK_AWARD>(claimTask);
    script.on<CS_SEVEN_TARGET_AWARD>(claimBox);
    script.on<CS_SEVEN_TARGET_BUY>(buyPack);
    // What the player does counts before he has looked, too.
    script.onEnter([](Session& session) {
        if (!isRunning(session, kActivity)) return;
        session.answerFromData(CS_ACTIVITY_YUNYING_THEME_INFO{kActivity});
        sendRedCount(session);
    });
}

}  // namespace standin
