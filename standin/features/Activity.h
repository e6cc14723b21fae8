#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/vip/model/VIPDefine.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Task.h"

struct SC_ACTIVITY_YUNYING_PROGRESS_INFO;

namespace standin {

/// Whether it was announced at the last entry.
bool isRunning(Session& session, int activityId);
/// Its first is 1, and 0 means that it is not running.
int dayOfActivity(Session& session, int activityId);

/// How much there is to claim in an activity. The client hears it if it has changed.
void setRedCount(Session& session, int activityId, int count);
int redCount(Session& session, int activityId);
/// Sends a family's record, and has the red count be what can be claimed in its lists.
template <Packet Info, class... Awards>
void sendRecord(Session& session, const Info& info, const Awards&... awards) {
    session.send(info);
    setRedCount(session, info.activityId, (countClaimable(awards) + ...));
}

/// Goals that the player has seen, or null. After a change, `sendGoals` tells the client.
SC_ACTIVITY_YUNYING_PROGRESS_INFO* findGoalRecord(Session& session, int activityId);
ActivityGoals* findGoals(Session& session, int activityId);
ActivityProgressVo* findGoal(Session& session, int activityId, int goalId);
void sendGoals(Session& session, int activityId);
/// Goals for a day, a week or a month begin anew.
void renewGoals(ActivityGoals& goals);

/// Counts the deed for the goals that ask for it, by their parameter of type 60. How many have been reached by it, or
/// nothing if none has moved.
template <class Award>
std::optional<int> countDeed(std::vector<GoalRecord<Award>>& goals, Deed deed, Amount amount);
/// The same for all that the player has done since the season began.
template <class Award>
std::optional<int> countEarlierDeeds(Session& session, std::vector<GoalRecord<Award>>& goals);
/// Also the one that is just being told.
Amount deedsDone(Session& session, Deed deed);

/// Has the goals in a family's records count what the player does, and what he did before he looked. `send` tells the
/// client. Goes before `keepEach`.
template <Packet Info, class Goals, class State>
void countGoals(Script& script, std::map<int, Info> State::*records, Goals Info::*goals,
                std::type_identity_t<void (*)(Session&, Info&)> send) {
    script.amend<Info>([=](Session& session, Info& info) {
        if ((session.state<State>().*records).contains(info.activityId)) return;
        if (const std::optional<int> reached = countEarlierDeeds(session, info.*goals))
            setRedCount(session, info.activityId, redCount(session, info.activityId) + *reached);
    });
    script.onDeed([=](Session& session, Deed deed, Amount amount) {
        for (auto& [activityId, info] : session.state<State>().*records)
            if (countDeed(info.*goals, deed, amount)) send(session, info);
    });
}

/// Has the record of the activity's page be there from the entry on, so that it counts what the player does before he
/// looks. For those that `countGoals` does not know, and for goals of a day or a week, which leave out what was before.
void countFromEntry(Script& script, int activityId);

/// Adds what an activity sells to the pay goods. The amount is the price that it shows, in hundredths.
void addPayGoods(Script& script, int payId, Amount amount, CHARGE_ITEM_TYPE type = CHARGE_ITEM_TYPE::DIRECT_PAY);

}  // namespace standin
