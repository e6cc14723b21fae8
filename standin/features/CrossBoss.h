#pragma once

#include "package/common/GameTypes.h"

namespace standin {

class Session;

/// In all fights against a boss, and in the best of them.
struct BossDamage {
    Amount total = 0, best = 0;
};
/// The player's own; 0 for a boss that he has not fought.
BossDamage crossBossDamage(Session& session, int bossId);
/// Among everybody, by the total; 0 for a boss that he has not fought.
int crossBossRank(Session& session, int bossId);
/// That of the other players, by their places from 0 on.
BossDamage crossBossDamageAt(int place);

}  // namespace standin
