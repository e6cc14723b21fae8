#pragma once

#include "package/common/GameTypes.h"

namespace standin {

class Session;

struct ArenaPlace {
    PlayerId id;
    Amount score = 0, likes = 0;
};

/// Everybody on the ranking of the score arena, the best first. A new player is not on it.
std::vector<ArenaPlace> arenaRanking(Session& session);

}  // namespace standin
