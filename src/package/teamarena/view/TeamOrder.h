#pragma once

#include <array>

#include "package/teamarena/model/vo/TeamArenaVo.h"

/// The members of the player's own team in the order in which they will fight. The player may change it before the
/// server hears of it; a place can be free.
class TeamOrder {
public:
    void load(const TeamArenaVo& team);
    /// The member at a place, from 0 on, and the one below him.
    void swap(int upper) { std::swap(_places.at(upper), _places.at(upper + 1)); }

    /// Null for a free place.
    const TeamArenaPlayerInfoVo* at(int place) const { return _places.at(place) ? &*_places.at(place) : nullptr; }
    PlayerId idAt(int place) const { return at(place) ? at(place)->player_id : PlayerId(); }
    std::array<PlayerId, TeamArenaDefine::kTeamSize> getIds() const { return {idAt(0), idAt(1), idAt(2)}; }

private:
    std::array<std::optional<TeamArenaPlayerInfoVo>, TeamArenaDefine::kTeamSize> _places;
};
