#pragma once

#include "package/rank/model/RankDefine.h"

namespace standin {

class Session;

/// The player's place on a leaderboard, or 0.
int rankOn(Session& session, RankType board);

}  // namespace standin
