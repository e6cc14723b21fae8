/*
 * Derives the state of each tier from the player's progress and a set of claimed goals, and sorts
 * tiers by it for a list. Nothing derived is stored, so `getState` answers for whatever progress
 * is passed in.
 */
#include "package/common/Course.h"

#include "base/Ranges.h"
#include "package/common/GoalRow.h"

using enum ITEM_AWARD_STATE;

// Sorts the copy it was given. `stateOf` runs anew for each comparison, so it must give the same
// answer for a goal throughout the sort.
CourseTiers claimableFirst(CourseTiers tiers, const std::function<ITEM_AWARD_STATE(int goal)>& stateOf) {
    std::ranges::sort(tiers, {},
                      [&](const CourseTier& tier) { return std::pair(goalSortKey(stateOf(tier.goal)), tier.goal); });
    return tiers;
}

ITEM_AWARD_STATE Course::getState(int goal, int reached) const {
    // Progress counts before the mark: with 20 reached, goal 30 is `NotGet` even if it is among
    // the claimed ones.
    if (reached < goal) return NotGet;
    return _claimed.contains(goal) ? Got : CanGet;
}

bool Course::hasClaimable(int reached) const {
    return std::ranges::any_of(_tiers, [&](const CourseTier& tier) { return getState(tier.goal, reached) == CanGet; });
}

CourseTiers Course::getTiers(int reached) const {
    return claimableFirst(_tiers, [&](int goal) { return getState(goal, reached); });
}
