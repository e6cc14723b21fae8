/*
 * Answers for the awards that both towers share, from a map keyed by goal.
 */
#include "package/dup/tower/model/vo/TowerVo.h"

#include "base/Ranges.h"

CourseTiers TowerVo::getAwardInfo() const {
    CourseTiers tiers;
    for (const auto& [goal, award] : _awards) tiers.push_back({goal, award.items, award.records});
    // The tiers arrive in ascending order of goal, as the map yields them, and are then rearranged
    // by their state.
    return claimableFirst(std::move(tiers), [this](int goal) { return getAwardState(goal); });
}

ITEM_AWARD_STATE TowerVo::getAwardState(int goal) const {
    const Award* award = findValue(_awards, goal);
    // A goal the server has not named counts as not reached.
    return award ? award->state : ITEM_AWARD_STATE::NotGet;
}

bool TowerVo::hasAward() const {
    return std::ranges::any_of(_awards,
                               [](const auto& award) { return award.second.state == ITEM_AWARD_STATE::CanGet; });
}
