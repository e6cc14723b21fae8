#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"

struct CS_SEER_SUMMON {
    int kind = 0;
    PACKET(CS_SEER_SUMMON, 24001, kind)
};

struct SC_SEER_SUMMON {
    Json unread;
    PACKET(SC_SEER_SUMMON, 24002, unread)
};

struct CS_HERO_CHANGE {
    HeroId heroId;
    PACKET(CS_HERO_CHANGE, 24003, heroId)
};

struct SC_HERO_CHANGE {
    HeroTid offeredTid;
    PACKET(SC_HERO_CHANGE, 24004, offeredTid)
};

enum class HeroExchangeChoice { Keep = 1, Cancel = 2 };

struct CS_HERO_CHANGE_HANDLY {
    HeroExchangeChoice choice{};
    HeroId heroId;
    HeroTid offeredTid;
    PACKET(CS_HERO_CHANGE_HANDLY, 24005, choice, heroId, offeredTid)
};

struct SC_HERO_CHANGE_HANDLY {
    int result = 0;
    PACKET(SC_HERO_CHANGE_HANDLY, 24006, result)
};
