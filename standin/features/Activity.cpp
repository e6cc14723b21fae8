#include "standin/features/Activity.h"

#include "package/activity/ActivityProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "standin/Script.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

// The list of activities, and the claims of goals. Each activity is announced by the data file of its page, and what
// its page shows is in there too.

namespace standin {
namespace {

/// The `type` of goals whose page hears only a first list, and no updates.
constexpr int kNoUpdates = 1;

struct ActivityState {
    std::map<int, ServerActivity> announced;
    /// In the season of the last entry. The others wait for theirs.
    std::set<int> running;
    Season season{};
    std::map<int, SC_ACTIVITY_YUNYING_PROGRESS_INFO> goals;
};

/// A client that comes back finds them all in the list. At first they are announced one by one.
void listActivities(Session& session, SC_ACTIVITY_YUNYING_LIST& packet) {
    auto& [announced, running, season, goals] = session.state<ActivityState>();
    if (std::exchange(season, session.account().season) != session.account().season) running.clear();
    for (const int id : running) packet.list.push_back(announced.at(id));
}

/// The data files say what there is at first; later looks find it as it was left.
void keepActivities(Session& session, SC_ACTIVITY_YUNYING_UPDATE& packet) {
    auto& [announced, running, season, goals] = session.state<ActivityState>();
    for (ServerActivity& activity : packet.list) {
        activity = announced.try_emplace(activity.id, activity).first->second;
        running.insert(activity.id);
    }
}

ServerActivity* findRunning(Session& session, int activityId) {
    return isRunning(session, activityId) ? findValue(session.state<ActivityState>().announced, activityId) : nullptr;
}

void claimGoal(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    ActivityProgressVo* goal = findGoal(session, request.activityId, request.itemId);
    if (!takeAward(goal)) return;
    sendGoals(session, request.activityId);
    setRedCount(session, request.activityId, redCount(session, request.activityId) - 1);
    payAward(session, countsOf(goal->award_list));
}

}  // namespace

ActivityGoals* findGoals(Session& session, int activityId) {
    auto* goals = findValue(session.state<ActivityState>().goals, activityId);
    return goals ? &goals->list : nullptr;
}

ActivityProgressVo* findGoal(Session& session, int activityId, int goalId) {
    ActivityGoals* goals = findGoals(session, activityId);
    return goals ? findBy(*goals, &ActivityProgressVo::id, goalId) : nullptr;
}

void sendGoals(Session& session, int activityId) {
    const SC_ACTIVITY_YUNYING_PROGRESS_INFO& goals = session.state<ActivityState>().goals.at(activityId);
    if (goals.type == kNoUpdates) return session.send(goals);
    session.send(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{activityId, goals.type, goals.list});
}

std::optional<int> countDeed(ActivityGoals& goals, Deed deed, Amount times) {
    constexpr int kDeedParam = 60;
    std::optional<int> reached;
    for (ActivityProgressVo& goal : goals) {
        const bool counts = goal.getParamValue(kDeedParam) == static_cast<int>(deed) + 1;
        if (!counts || goal.state != ITEM_AWARD_STATE::NotGet) continue;
        goal.cur_progress = std::min(goal.cur_progress + times, goal.max_progress);
        const bool isReached = goal.cur_progress == goal.max_progress;
        if (isReached) goal.state = ITEM_AWARD_STATE::CanGet;
        reached = reached.value_or(0) + (isReached ? 1 : 0);
    }
    return reached;
}

void countForGoals(Session& session, Deed deed, Amount times) {
    for (auto& [activityId, goals] : session.state<ActivityState>().goals) {
        const std::optional<int> reached = countDeed(goals.list, deed, times);
        if (!reached) continue;
        sendGoals(session, activityId);
        setRedCount(session, activityId, redCount(session, activityId) + *reached);
    }
}

bool isRunning(Session& session, int activityId) {
    return session.state<ActivityState>().running.contains(activityId);
}

int redCount(Session& session, int activityId) {
    const ServerActivity* activity = findRunning(session, activityId);
    return activity ? activity->num : 0;
}

void setRedCount(Session& session, int activityId, int count) {
    ServerActivity* activity = findRunning(session, activityId);
    count = std::max(count, 0);
    if (!activity || std::exchange(activity->num, count) == count) return;
    session.send(SC_ACTIVITY_YUNYING_UPDATE{{*activity}});
}

void addPayGoods(Script& script, int payId, Amount amount, CHARGE_ITEM_TYPE type) {
    script.amend<SC_PAY_GOODS_LIST>([=](Session&, SC_PAY_GOODS_LIST& goods) {
        goods.list.push_back({.item_id = payId, .item_type = type, .amount = amount, .attr2 = toText(payId)});
    });
}

void registerActivity(Script& script) {
    script.amend<SC_ACTIVITY_YUNYING_LIST>(listActivities);
    script.amend<SC_ACTIVITY_YUNYING_UPDATE>(keepActivities);
    keepEach(script, &SC_ACTIVITY_YUNYING_PROGRESS_INFO::activityId, &ActivityState::goals);
    script.on<CS_ACTIVITY_YUNYING_AWARD>(claimGoal);
    script.on<CS_ACTIVITY_YUNYING_HIT>(
        [](Session& session, const CS_ACTIVITY_YUNYING_HIT& request) { setRedCount(session, request.activityId, 0); });
}

}  // namespace standin
