/*
 * Fills the local order with copies of the members, so swapping leaves the team itself unchanged.
 */
#include "package/teamarena/view/TeamOrder.h"

void TeamOrder::load(const TeamArenaVo& team) {
    for (int place = 0; place < TeamArenaDefine::kTeamSize; ++place) {
        // getPlayerAt counts from 1, so place 0 asks for 1.
        const TeamArenaPlayerInfoVo* player = team.getPlayerAt(place + 1);
        _places.at(place) = player ? std::optional(*player) : std::nullopt;
    }
}
