#pragma once

#include "package/common/GameTypes.h"

// The dragon vein and its level bosses.

struct SC_DRAGON_DESTINY_PANEL {
    /// Each vein with its level.
    Columns<TypeValue> veins;
    PACKET(SC_DRAGON_DESTINY_PANEL, 77001, veins)
};

struct CS_UP_DRAGON_DESTINY {
    int id = 0;
    PACKET(CS_UP_DRAGON_DESTINY, 77002, id)
};

struct SC_UPDATE_DRAGON_DESTINY {
    int id = 0;
    int level = 0;
    PACKET(SC_UPDATE_DRAGON_DESTINY, 77003, id, level)
};

struct SC_LV_BOSS_INFO {
    int guideState = 0;
    /// 0 for none.
    int bossId = 0;
    PACKET(SC_LV_BOSS_INFO, 77004, guideState, bossId)
};

struct CS_LV_BOSS_FINISH {
    PACKET(CS_LV_BOSS_FINISH, 77005)
};
