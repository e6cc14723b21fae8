/*
 * Serves two families of activities: one sells wishes for lights and opens a box each day, the
 * other counts goals whose feathers add up to milestones. The first look at a page stores its
 * record in `BlessingState`, and later requests change that record and send it or the changed
 * part. A new day renews wishes and opens boxes, while deeds move the goals of a gathering. Claims
 * of goals share their request with other activities, so `claimGoal` reports whether the activity
 * was one of its own.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/score/ActivityScoreProtocol.h"
#include "package/activity/score/BlessingLights.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

// Lights that make wishes, and feathers that reach milestones.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

using Blessing = SC_YUNYING_BLESSING_INFO;
using Gathering = SC_YUNYING_GATHERING_INFO;

constexpr int kFeather = 38137;
constexpr int kTree = 574;

// Filled by the `keepEach` calls in `registerActivityBlessings`. An activity that is in neither
// map has not been looked at, and requests for it change nothing.
struct BlessingState {
    std::map<int, Blessing> blessings;
    std::map<int, Gathering> gatherings;
};

int lightOf(int activityId) {
    return activityId == kTree ? kTreeLight : kBlessingLight;
}

void makeWishes(Session& session, const CS_YUNYING_BLESSING_WISH& request) {
    Blessing* blessing = findValue(session.state<BlessingState>().blessings, request.activityId);
    BlessingWish* wish = blessing ? findBy(blessing->wish_list, &BlessingWish::id, request.wishId) : nullptr;
    // What is left is the limit less the times used: with 7 of 10 made, 3 more are accepted and 4
    // are not. Counts of zero or less are turned away, as they would lower `times` and the cost.
    if (!wish || request.count <= 0 || request.count > wish->limit - wish->times) return;
    // The last check, because it takes the lights. Three wishes at 2 lights each cost 6.
    if (!takeCost(session, {{lightOf(request.activityId), wish->each_cost * request.count}})) return;
    wish->times += request.count;
    session.send(SC_YUNYING_BLESSING_WISH_UPDATE{request.activityId, {*wish}});
    payAward(session, {{wish->tid, wish->num * request.count}});
}

void openBox(Session& session, const CS_YUNYING_BLESSING_GET& request) {
    Blessing* blessing = findValue(session.state<BlessingState>().blessings, request.activityId);
    auto* target = blessing ? findBy(blessing->target_list, &ActivityTargetAwardInfoVo::index, request.index) : nullptr;
    if (!takeAward(target)) return;
    session.send(SC_YUNYING_BLESSING_TARGET_UPDATE{request.activityId, {*target}});
    setRedCount(session, request.activityId, 0);
    payAward(session, contentsOf(target->award_list));
}

/// Each day opens another box, and renews the wishes that are limited for a day.
void beginDay(Session& session) {
    constexpr int kDaily = 1;
    for (auto& [activityId, blessing] : session.state<BlessingState>().blessings) {
        SC_YUNYING_BLESSING_WISH_UPDATE renewed{activityId};
        for (BlessingWish& wish : blessing.wish_list) {
            if (wish.limit_type != kDaily) continue;
            wish.times = 0;
            renewed.wish_list.push_back(wish);
        }
        session.send(renewed);
        // The first box in the list that is still closed. When none is left, the day only renews
        // the wishes.
        auto* next = findBy(blessing.target_list, &ActivityTargetAwardInfoVo::state, NotGet);
        if (!next) continue;
        next->state = CanGet;
        session.send(SC_YUNYING_BLESSING_TARGET_UPDATE{activityId, {*next}});
        // Boxes left from earlier days count as well: with one unclaimed and one opened now, the
        // count is 2.
        setRedCount(session, activityId, countClaimable(blessing.target_list));
    }
}

// Milestones are opened before the record goes out, so the packet and the red count both include
// those just reached.
void sendGathering(Session& session, Gathering& gathering) {
    openReached(gathering.targetList, &ActivityGatheringTargetVo::need, gathering.integral);
    sendRecord(session, gathering, gathering.list, gathering.targetList);
}

// False leaves the request to the other handlers. True means that the activity is a gathering,
// even if the goal could not be claimed.
bool claimGoal(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Gathering* gathering = findValue(session.state<BlessingState>().gatherings, request.activityId);
    if (!gathering) return false;
    ActivityProgressVo* goal = findBy(gathering->list, &ActivityProgressVo::id, request.itemId);
    if (!takeAward(goal)) return true;
    const ItemCounts award = contentsOf(goal->award_list);
    // Feathers are counted as points here and still paid with the rest of the award.
    for (const ItemCount& item : award)
        if (item.tid == kFeather) gathering->integral += item.num;
    sendGathering(session, *gathering);
    payAward(session, award);
    return true;
}

void claimMilestone(Session& session, const CS_YUNYING_GATHERING_TARGET_AWARD& request) {
    Gathering* gathering = findValue(session.state<BlessingState>().gatherings, request.activityId);
    auto* target =
        gathering ? findBy(gathering->targetList, &ActivityGatheringTargetVo::id, request.targetId) : nullptr;
    // Without a target there is no choice either, so the check below may read `target->state` once
    // `chosen` is set.
    const ItemCount* chosen = target ? findBy(target->choose, &ItemCount::tid, int(request.tid)) : nullptr;
    if (!chosen || target->state != CanGet) return;
    target->state = Got;
    target->tid = request.tid;
    // The player gets the fixed items and the one he chose: two fixed ones make an award of three.
    ItemCounts award = target->must;
    award.push_back(*chosen);
    sendGathering(session, *gathering);
    payAward(session, award);
}

}  // namespace

void registerActivityBlessings(Script& script) {
    script.amend<Blessing>([](Session& session, const Blessing& blessing) {
        const int light = lightOf(blessing.activityId);
        // Only a record that is not kept yet brings lights, so this must stand before `keepEach`,
        // which would store it first.
        if (!session.state<BlessingState>().blessings.contains(blessing.activityId))
            giveIfNone(session, {light, light == kTreeLight ? 7 : 10});
    });
    onNewDay<&beginDay>(script);
    // Also before `keepEach`, so that a new gathering gets the deeds done earlier in the season.
    countGoals(script, &BlessingState::gatherings, &Gathering::list, sendGathering);
    keepEach(script, &Blessing::activityId, &BlessingState::blessings);
    keepEach(script, &Gathering::activityId, &BlessingState::gatherings);
    script.on<CS_YUNYING_BLESSING_WISH>(makeWishes);
    script.on<CS_YUNYING_BLESSING_GET>(openBox);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimGoal);
    script.on<CS_YUNYING_GATHERING_TARGET_AWARD>(claimMilestone);
}

}  // namespace standin
