#pragma once

#include "package/common/IdOrZero.h"
#include "package/props/ItemRecords.h"
#include "package/props/PropsDefine.h"
#include "standin/Session.h"

// The main bag, for every handler that pays or charges. Each call tells the client what it changed, and currencies go
// to the player record.
namespace standin {

inline constexpr int kCoinTid = 1, kDiamondTid = 3;

/// What the records of an award add up to; the client's `countsOf` leaves out what its tables do not know.
ItemCounts contentsOf(const ServerItems& award);

/// Gives the items and has the reward display show them. `source` is one of `ITEM_SOURCE_TYPE`.
void payAward(Session& session, const ItemCounts& award, int source = 0);
/// Marks an award that waits to be claimed as claimed. False, with nothing changed, for any other and for null.
template <class Record>
bool takeAward(Record* award) {
    if (!award || award->state != ITEM_AWARD_STATE::CanGet) return false;
    award->state = ITEM_AWARD_STATE::Got;
    return true;
}
/// Lets those be claimed whose goal has been reached.
template <class Awards, class Goal>
void openReached(Awards& awards, Goal goal, Amount reached) {
    for (auto& award : awards)
        if (award.state == ITEM_AWARD_STATE::NotGet && std::invoke(goal, award) <= reached)
            award.state = ITEM_AWARD_STATE::CanGet;
}
template <class Awards>
int countClaimable(const Awards& awards) {
    return static_cast<int>(
        std::ranges::count_if(awards, [](const auto& award) { return award.state == ITEM_AWARD_STATE::CanGet; }));
}

/// Gives them without a word.
void giveItems(Session& session, const ItemCounts& items);
/// For what a page needs from the start, if the player has none. Several pages may need the same.
void giveIfNone(Session& session, const ItemCount& item);
/// All of the cost or, when something is short, none of it.
bool takeCost(Session& session, const ItemCounts& cost);
bool canPay(Session& session, const ItemCounts& cost);
Amount heldCount(Session& session, int tid);

/// A cost or an award, so many times.
ItemCounts timesOf(ItemCounts items, Amount count);
/// Adds up what costs or awards have in common.
void addItems(ItemCounts& sum, const ItemCounts& more);

// For pieces that carry values of their own.

/// From a request that writes 0 for no item.
ItemId itemIdOf(const IdOrZero& id);
const ServerItems& bagStacks(Session& session);
/// Adds a stack, or replaces the one with its id. A stack without an id gets one.
ItemId putStack(Session& session, ServerItem stack);
/// False when there is no such stack, or it holds less.
bool takeFromStack(Session& session, const ItemId& id, Amount count);

}  // namespace standin
