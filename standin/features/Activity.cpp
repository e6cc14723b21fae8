/*
 * Keeps a session's activities and the goals on their pages, and tells the client when progress or
 * a red count changes. Announcements pass through `keepActivities`, which fills the shared
 * `ActivityState`; an activity counts as running only once its id is in there. Deeds raise the
 * season's totals and the goals, and a claim pays for a reached goal and lowers the red count.
 * Other features reach this state through the functions outside the unnamed namespace. In
 * `registerActivity` the order of the calls matters, as new records must be counted before they
 * are kept.
 */
#include "standin/features/Activity.h"

#include "package/activity/ActivityProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

// The list of activities, and the claims of goals. Each activity is announced by the data file of its page, and what
// its page shows is in there too.

namespace standin {
namespace {

/// The `type` of goals whose page hears only a first list, and no updates.
constexpr int kNoUpdates = 1;
/// Whose pages show every goal as one step, whatever it asks.
constexpr std::array kInOneStep{7, ActivityDefine::ACTIVITY_ID_ACCUMULATIVE_CHARGE};

// `running` holds only ids that `announced` has too, since `listActivities` looks them up with
// `at`. A new season empties `running` and `deeds`, while the announcements and the goals stay.
struct ActivityState {
    std::map<int, ServerActivity> announced;
    /// In the season of the last entry. The others wait for theirs.
    std::set<int> running;
    Season season{};
    std::map<int, SC_ACTIVITY_YUNYING_PROGRESS_INFO> goals;
    /// In this season.
    std::map<Deed, Amount> deeds;
};

ActivityState& stateOf(Session& session) {
    return session.state<ActivityState>();
}

/// A client that comes back finds them all in the list. At first they are announced one by one.
void listActivities(Session& session, SC_ACTIVITY_YUNYING_LIST& packet) {
    ActivityState& state = stateOf(session);
    // The exchange stores the new season while it compares the old one, so the sets are cleared
    // once per change of season.
    if (std::exchange(state.season, session.account().season) != session.account().season) {
        state.running.clear();
        state.deeds.clear();
    }
    for (const int id : state.running) packet.list.push_back(state.announced.at(id));
}

/// The data files say what there is at first; later looks find it as it was left. What has ended meanwhile begins
/// again.
void keepActivities(Session& session, SC_ACTIVITY_YUNYING_UPDATE& packet) {
    ActivityState& state = stateOf(session);
    for (ServerActivity& activity : packet.list) {
        // Stores the packet's entry only if its id is new. Otherwise the kept one is written back
        // into the packet below, so a red count that was left at 0 stays 0 even if the data says
        // 3.
        ServerActivity& kept = state.announced.try_emplace(activity.id, activity).first->second;
        if (isOver(session.now(), kept.end_time)) {
            // Only the dates are taken over from the packet. The red count goes on from the kept
            // entry.
            kept.start_time = activity.start_time;
            kept.end_time = activity.end_time;
        }
        activity = kept;
        state.running.insert(activity.id);
    }
}

// An activity of an earlier season can still be in `announced`, so the look at `running` comes
// first.
ServerActivity* findRunning(Session& session, int activityId) {
    return isRunning(session, activityId) ? findValue(stateOf(session).announced, activityId) : nullptr;
}

void claimGoal(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    ActivityProgressVo* goal = findGoal(session, request.activityId, request.itemId);
    if (!takeAward(goal)) return;
    sendGoals(session, request.activityId);
    // One goal is taken, so one less is left: from 3 the client hears 2.
    setRedCount(session, request.activityId, redCount(session, request.activityId) - 1);
    payAward(session, contentsOf(goal->award_list));
}

// Overwrites the progress, so it may only be given a copy or an outgoing packet, never the kept
// goals, which go on counting in real amounts.
void showInOneStep(int activityId, ActivityGoals& goals) {
    if (!contains(kInOneStep, activityId)) return;
    for (ActivityProgressVo& goal : goals) goal.cur_progress = goal.state == ITEM_AWARD_STATE::NotGet ? 0 : 1;
}

void tellProgress(Session& session, SC_ACTIVITY_YUNYING_PROGRESS_INFO& goals) {
    sendGoals(session, goals.activityId);
    // Counts the list afresh instead of adding to the old number.
    setRedCount(session, goals.activityId, countClaimable(goals.list));
}

}  // namespace

SC_ACTIVITY_YUNYING_PROGRESS_INFO* findGoalRecord(Session& session, int activityId) {
    return findValue(stateOf(session).goals, activityId);
}

ActivityGoals* findGoals(Session& session, int activityId) {
    SC_ACTIVITY_YUNYING_PROGRESS_INFO* record = findGoalRecord(session, activityId);
    return record ? &record->list : nullptr;
}

ActivityProgressVo* findGoal(Session& session, int activityId, int goalId) {
    ActivityGoals* goals = findGoals(session, activityId);
    return goals ? findBy(*goals, &ActivityProgressVo::id, goalId) : nullptr;
}

// Needs a kept record, as `at` throws without one. It works on a copy, because `showInOneStep`
// would otherwise destroy the real progress.
void sendGoals(Session& session, int activityId) {
    SC_ACTIVITY_YUNYING_PROGRESS_INFO goals = stateOf(session).goals.at(activityId);
    showInOneStep(activityId, goals.list);
    // These pages get the whole record again in place of an update.
    if (goals.type == Json(kNoUpdates)) return session.send(goals);
    session.send(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{activityId, goals.type, goals.list});
}

// Goals already claimed are opened again too. Nothing is sent and the red count is left alone, so
// both are up to the caller.
void renewGoals(ActivityGoals& goals) {
    for (ActivityProgressVo& goal : goals) {
        goal.cur_progress = 0;
        goal.state = ITEM_AWARD_STATE::NotGet;
    }
}

// An empty result and 0 differ: empty means that no goal moved and nothing needs sending, 0 that
// some moved but none was completed. If two move and one of them is completed, the result is 1.
template <class Award>
std::optional<int> countDeed(std::vector<GoalRecord<Award>>& goals, Deed deed, Amount amount) {
    constexpr int kDeedParam = 60;
    std::optional<int> reached;
    for (GoalRecord<Award>& goal : goals) {
        const bool counts = goal.getParamValue(kDeedParam) == static_cast<int>(deed);
        // Goals that are reached or claimed no longer count, so they cannot be reached twice.
        if (!counts || goal.state != ITEM_AWARD_STATE::NotGet) continue;
        // Progress stops at the maximum: where `progressAfter` gives 7 for a goal of 5, 5 is
        // stored. The test for equality below relies on this.
        const Amount progress = std::min(progressAfter(deed, goal.cur_progress, amount), goal.max_progress);
        if (std::exchange(goal.cur_progress, progress) == progress) continue;
        const bool isReached = goal.cur_progress == goal.max_progress;
        if (isReached) goal.state = ITEM_AWARD_STATE::CanGet;
        reached = reached.value_or(0) + (isReached ? 1 : 0);
    }
    return reached;
}

// Replays the season's total of each deed as if it were one large deed, and adds up the goals
// reached.
template <class Award>
std::optional<int> countEarlierDeeds(Session& session, std::vector<GoalRecord<Award>>& goals) {
    std::optional<int> reached;
    for (const auto& [deed, amount] : stateOf(session).deeds)
        if (const std::optional<int> more = countDeed(goals, deed, amount)) reached = reached.value_or(0) + *more;
    return reached;
}

// The templates are defined here and only declared in the header, so another kind of award needs
// its own lines, or it will not link.
template std::optional<int> countDeed(ActivityGoals&, Deed, Amount);
template std::optional<int> countDeed(ActivityTasks&, Deed, Amount);
template std::optional<int> countEarlierDeeds(Session&, ActivityGoals&);
template std::optional<int> countEarlierDeeds(Session&, ActivityTasks&);

Amount deedsDone(Session& session, Deed deed) {
    return getOr(stateOf(session).deeds, deed);
}

bool isRunning(Session& session, int activityId) {
    return stateOf(session).running.contains(activityId);
}

// The day of the start gives 1, and two days later it is 3.
int dayOfActivity(Session& session, int activityId) {
    const ServerActivity* activity = findRunning(session, activityId);
    return activity ? static_cast<int>(dayOf(session.now()) - dayOf(activity->start_time)) + 1 : 0;
}

int redCount(Session& session, int activityId) {
    const ServerActivity* activity = findRunning(session, activityId);
    return activity ? activity->num : 0;
}

// A count below zero becomes 0. An unchanged count sends nothing, so callers may set it freely.
void setRedCount(Session& session, int activityId, int count) {
    ServerActivity* activity = findRunning(session, activityId);
    count = std::max(count, 0);
    if (!activity || std::exchange(activity->num, count) == count) return;
    session.send(SC_ACTIVITY_YUNYING_UPDATE{{*activity}});
}

void countFromEntry(Script& script, int activityId) {
    script.onEnter([activityId](Session& session) {
        // Asks whether it runs at each entry, not at registration, when there is no session yet.
        if (isRunning(session, activityId)) session.answerFromData(CS_ACTIVITY_YUNYING_THEME_INFO{activityId});
    });
}

void addPayGoods(Script& script, int payId, Amount amount, CHARGE_ITEM_TYPE type) {
    script.amend<SC_PAY_GOODS_LIST>([=](Session&, SC_PAY_GOODS_LIST& goods) {
        goods.list.push_back(
            {.item_id = PayItemId(toText(payId)), .item_type = type, .amount = amount, .attr2 = toText(payId)});
    });
}

void registerActivity(Script& script) {
    script.amend<SC_ACTIVITY_YUNYING_LIST>(listActivities);
    script.amend<SC_ACTIVITY_YUNYING_UPDATE>(keepActivities);
    // Handlers that ask `deedsDone` about the deed being told need this one to have run before
    // them, or their sum lacks it.
    script.onDeed([](Session& session, Deed deed, Amount amount) {
        Amount& done = stateOf(session).deeds[deed];
        done = progressAfter(deed, done, amount);
    });
    // Goes before `keepEach`: its amendment skips records that are already kept, so in the other
    // order a new record would never get the earlier deeds.
    countGoals(script, &ActivityState::goals, &SC_ACTIVITY_YUNYING_PROGRESS_INFO::list, tellProgress);
    keepEach(script, &SC_ACTIVITY_YUNYING_PROGRESS_INFO::activityId, &ActivityState::goals);
    // Comes after `keepEach`, so that the kept goals have their real progress and only the packet
    // shows single steps.
    script.amend<SC_ACTIVITY_YUNYING_PROGRESS_INFO>(
        [](Session&, SC_ACTIVITY_YUNYING_PROGRESS_INFO& info) { showInOneStep(info.activityId, info.list); });
    script.on<CS_ACTIVITY_YUNYING_AWARD>(claimGoal);
    script.on<CS_ACTIVITY_YUNYING_HIT>(
        [](Session& session, const CS_ACTIVITY_YUNYING_HIT& request) { setRedCount(session, request.activityId, 0); });
}

}  // namespace standin
