#pragma once

#include "package/common/GameTypes.h"

namespace standin {

class Session;

struct ArenaPlace {
    PlayerId id;
    Amount score = 0, likes = 0;
};

/// Everybody on the ranking of the score arena, the best first. A new player is on it from his first fight on.
std::vector<ArenaPlace> arenaRanking(Session& session);

Amount arenaScore(Session& session);

/// The day's likes, which the championship shares. False when none is left, or he has been liked already.
bool takeLike(Session& session, const PlayerId& playerId);
void sendLikes(Session& session);

}  // namespace standin
