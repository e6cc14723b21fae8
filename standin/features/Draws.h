#pragma once

#include <map>
#include <vector>

#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "standin/Script.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

// One handler for the draws of all activities. It charges, takes the next prizes of a fixed order, has the family
// answer, and sends the family's record. Who plays on meets every prize.
namespace standin {

/// The records of one family, by activity, and how many prizes each has given.
template <Packet Info>
struct DrawState {
    std::map<int, Info> infos;
    std::map<int, int> drawn;
};

/// How a family draws:
///
///     serveDraws<CS_SUCK_BLESSING, SC_YUNYING_SUCK_BLESSING_INFO>(
///         script, {.cost = ..., .times = ..., .order = {2, 0, 4}, .answer = ...});
template <Packet Request, Packet Info>
struct DrawFamily {
    /// All that the request costs.
    ItemCounts (*cost)(Session& session, const Info& info, const Request& request);
    /// How many prizes it brings; by default one.
    int (*times)(Session& session, const Info& info, const Request& request) = nullptr;
    /// The prizes that come one after another, by their places from 0, over and over.
    std::vector<int> order;
    /// Pays them, changes the record and sends the answer.
    void (*answer)(Session& session, Info& info, const Request& request, const std::vector<int>& places);
};

/// The record that the player has seen, or null.
template <Packet Info>
Info* findDrawInfo(Session& session, int activityId) {
    return findValue(session.state<DrawState<Info>>().infos, activityId);
}

/// What the player has at least when he looks first. Goes before `serveDraws`.
template <Packet Info>
void giveAtFirst(Script& script, ItemTid item, Amount amount) {
    script.amend<Info>([=](Session& session, const Info& info) {
        if (!findDrawInfo<Info>(session, info.activityId)) giveIfNone(session, {item, amount});
    });
}

/// A request that several families share reaches the one that has the activity.
template <Packet Request, Packet Info>
void serveDraws(Script& script, const DrawFamily<Request, Info>& family) {
    keepEach(script, &Info::activityId, &DrawState<Info>::infos);
    script.tryOn<Request>([family](Session& session, const Request& request) {
        Info* info = findDrawInfo<Info>(session, request.activityId);
        if (!info) return false;
        const int times = family.times ? family.times(session, *info, request) : 1;
        if (times <= 0 || !takeCost(session, family.cost(session, *info, request))) return true;
        int& drawn = session.state<DrawState<Info>>().drawn[request.activityId];
        std::vector<int> places(static_cast<std::size_t>(times));
        for (int& place : places) place = family.order[static_cast<std::size_t>(drawn++) % family.order.size()];
        family.answer(session, *info, request, places);
        session.send(*info);
        return true;
    });
}

/// Pointers to those that pass.
template <class T, class Test>
std::vector<T*> pick(std::vector<T>& list, Test test) {
    std::vector<T*> picked;
    for (T& entry : list)
        if (std::invoke(test, entry)) picked.push_back(&entry);
    return picked;
}

/// What the list of draws says about the player's.
DrawRecord recordOfDraw(Session& session, const ItemCount& prize);

}  // namespace standin
