/*
 * Keeps the records of three kinds of events in ScoreState by activity id and changes them in
 * place. A finished task is claimed through claimTask, where the addPoints overload of its kind
 * raises the score and opens the targets reached; claimTarget then pays those one at a time. Two
 * of the kinds also have an item to spend, through bless and exchange. After a change the matching
 * send overload sends the record, and a new day clears the daily half of the hegemonies.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/score/ActivityScoreProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

// The activities whose tasks bring points: the dragon's blessing, the hegemony and the rich flowers. Whatever the
// player does, they tell all of it again.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

using Dragon = SC_YUNYING_DRAGON_BLESSING_INFO;
using Hegemony = SC_YUNYING_DYNASTY_INFO;
using Flowers = SC_YUNYING_RICH_FLOWER_INFO;

// The flowers do not use this parameter, as they score by an item in the task's award.
constexpr int kPointsParam = 1;
/// Their tasks are those of today.
constexpr std::array kHegemonies{556, 575, 581};

struct ScoreState {
    std::map<int, Dragon> dragons;
    std::map<int, Hegemony> hegemonies;
    std::map<int, Flowers> flowers;
    // One list for all dragon events together. Its length also picks the next award in bless, so
    // clearing it would start that round again.
    std::vector<OwnPrayRecord> blessings;
};

ScoreState& stateOf(Session& session) {
    return session.state<ScoreState>();
}

void send(Session& session, Dragon& info) {
    sendRecord(session, info, info.list, info.boxList);
}
void send(Session& session, Hegemony& info) {
    sendRecord(session, info, info.list, info.targetList, info.dayTargetList);
}
void send(Session& session, Flowers& info) {
    sendRecord(session, info, info.list, info.targetList);
}

void addPoints(Dragon& info, const ActivityProgressVo& task) {
    // The score is raised inside the call, so the boxes are checked against the new sum: 40 and a
    // task of 10 make 50.
    openReached(info.boxList, &ScoreTarget::need, info.integral += task.getParamValue(kPointsParam));
}
void addPoints(Hegemony& info, const ActivityProgressVo& task) {
    // The same points go into two sums, each with targets of its own; beginDay clears only the
    // first.
    openReached(info.dayTargetList, &ScoreTarget::need, info.day_integral += task.getParamValue(kPointsParam));
    openReached(info.targetList, &ScoreTarget::need, info.integral += task.getParamValue(kPointsParam));
}
void addPoints(Flowers& info, const ActivityProgressVo& task) {
    // The score grows by what the task pays in scoreItem. The same items are paid out by
    // claimTask, and exchange spends those but leaves integral alone, so spending does not lower
    // the score.
    for (const ItemCount& award : contentsOf(task.award_list))
        if (award.tid == info.scoreItem) openReached(info.targetList, &ScoreTarget::need, info.integral += award.num);
}

/// Tells whether it is one of these activities.
template <class Info>
bool claimTask(Session& session, std::map<int, Info>& infos, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Info* info = findValue(infos, request.activityId);
    if (!info) return false;
    ActivityProgressVo* task = findBy(info->list, &ActivityProgressVo::id, request.itemId);
    // A known event ends the search even when there is no award to take, so the other maps are not
    // tried.
    if (!takeAward(task)) return true;
    // Points come before send, so that the record going out already has the new score and the
    // opened targets.
    addPoints(*info, *task);
    payAward(session, contentsOf(task->award_list));
    send(session, *info);
    return true;
}

// The member pointer names the list to search, so one body serves boxes, targets and day targets.
// An unknown event or target reaches takeAward as null and must be refused there, as info is used
// right after.
template <class Info>
void claimTarget(Session& session, std::map<int, Info>& infos, int activityId, std::vector<ScoreTarget> Info::*targets,
                 int id) {
    Info* info = findValue(infos, activityId);
    ScoreTarget* target = info ? findBy(info->*targets, &ScoreTarget::id, id) : nullptr;
    if (!takeAward(target)) return;
    send(session, *info);
    payAward(session, target->awards);
}

void bless(Session& session, const CS_YUNYING_DRAGON_BLESSING_BLESSING& request) {
    Dragon* info = findValue(stateOf(session).dragons, request.activityId);
    if (!info || !takeCost(session, {{info->tid, info->costNum}})) return;
    std::vector<OwnPrayRecord>& blessings = stateOf(session).blessings;
    // Awards go round the preview in order: with 8 entries, the ninth blessing gives the first
    // again. The preview must not be empty, since its size is the divisor.
    const ItemCount award = info->preview.at(blessings.size() % info->preview.size());
    blessings.push_back({award.tid, award.num});
    send(session, *info);
    payAward(session, {award});
}

void exchange(Session& session, const CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD& request) {
    Flowers* info = findValue(stateOf(session).flowers, request.activityId);
    const RichFlowerBox* box = info ? findBy(info->exchangeList, &RichFlowerBox::id, request.boxId) : nullptr;
    // Counts below 1 are refused before takeCost, where they would make a price of nothing or
    // less. A box of 20 taken 3 times costs 60.
    if (!box || request.count <= 0 || !takeCost(session, {{info->scoreItem, box->cost_num * request.count}})) return;
    send(session, *info);
    payAward(session, timesOf(box->contents, request.count));
}

/// The tasks and the score of today begin anew. The score in all stays.
void beginDay(Session& session) {
    for (auto& [activityId, info] : stateOf(session).hegemonies) {
        renewGoals(info.list);
        info.day_integral = info.refresh_state = 0;
        // Day targets that were open but not claimed are closed too, so their awards go with the
        // day.
        for (ScoreTarget& target : info.dayTargetList) target.state = NotGet;
        send(session, info);
    }
}

/// What the player has by the time he looks first.
template <class Info>
void giveAtFirst(Script& script, std::map<int, Info> ScoreState::*infos, ItemTid Info::*item, Amount amount) {
    script.amend<Info>([=](Session& session, const Info& info) {
        if (!(stateOf(session).*infos).contains(info.activityId)) giveIfNone(session, {info.*item, amount});
    });
}

}  // namespace

void registerActivityScores(Script& script) {
    // These stand before keepEach, because they take an event missing from the map for a first
    // look; once it is kept there, nothing would be given.
    giveAtFirst(script, &ScoreState::dragons, &Dragon::tid, 12);
    giveAtFirst(script, &ScoreState::flowers, &Flowers::scoreItem, 60);
    countGoals(script, &ScoreState::dragons, &Dragon::list, send);
    countGoals(script, &ScoreState::hegemonies, &Hegemony::list, send);
    countGoals(script, &ScoreState::flowers, &Flowers::list, send);
    for (const int hegemony : kHegemonies) countFromEntry(script, hegemony);
    onNewDay<&beginDay>(script);
    keepEach(script, &Dragon::activityId, &ScoreState::dragons);
    keepEach(script, &Hegemony::activityId, &ScoreState::hegemonies);
    keepEach(script, &Flowers::activityId, &ScoreState::flowers);

    // The first map that knows the activity answers for it; false means that none of the three
    // does.
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>([](Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
        ScoreState& state = stateOf(session);
        return claimTask(session, state.dragons, request) || claimTask(session, state.hegemonies, request) ||
               claimTask(session, state.flowers, request);
    });
    script.on<CS_YUNYING_DRAGON_BLESSING_BLESSING>(bless);
    script.on<CS_YUNYING_DRAGON_BLESSING_BOX_AWARD>([](Session& session, const auto& request) {
        claimTarget(session, stateOf(session).dragons, request.activityId, &Dragon::boxList, request.boxId);
    });
    script.amend<SC_YUNYING_DRAGON_BLESSING_RECORD>(
        [](Session& session, SC_YUNYING_DRAGON_BLESSING_RECORD& records) { records.own = stateOf(session).blessings; });
    script.on<CS_YUNYING_DYNASTY_TARGET_AWARD>([](Session& session, const auto& request) {
        claimTarget(session, stateOf(session).hegemonies, request.activityId, &Hegemony::targetList, request.targetId);
    });
    script.on<CS_YUNYING_DYNASTY_DAY_TARGET_AWARD>([](Session& session, const auto& request) {
        claimTarget(session, stateOf(session).hegemonies, request.activityId, &Hegemony::dayTargetList,
                    request.targetId);
    });
    script.on<CS_YUNYING_RICH_FLOWER_TARGET_AWARD>([](Session& session, const auto& request) {
        claimTarget(session, stateOf(session).flowers, request.activityId, &Flowers::targetList, request.targetId);
    });
    script.on<CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD>(exchange);
}

}  // namespace standin
