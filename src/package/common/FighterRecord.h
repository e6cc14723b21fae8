#pragma once

#include "package/common/GameTypes.h"

/// A hero or a monster with the health that he carries from fight to fight, as the server describes him.
struct FighterRecord {
    HeroId id;
    HeroTid tid;
    int level = 0, star = 0;
    Amount fight = 0, hp_max = 0, hp = 0;
    FIELDS(id, tid, level, star, fight, hp_max, hp)

    bool isDead() const { return hp <= 0; }
};
