#pragma once

#include "package/common/GameTypes.h"

struct ServerRecruitPool {
    int type = 0;
    /// 0 while a draw is free.
    std::int64_t free_end_time = 0;
    FIELDS(type, free_end_time)
};

struct SC_RECRUIT_INFO {
    std::vector<ServerRecruitPool> pools;
    PACKET(SC_RECRUIT_INFO, 15001, pools)
};

struct CS_RECRUIT_HERO {
    /// 1 normal, 2 friend, 3 advanced, 4 score.
    int pool = 0;
    /// 1 one, 2 ten, 3 free.
    int kind = 0;
    PACKET(CS_RECRUIT_HERO, 15002, pool, kind)
};

struct RecruitedHero {
    HeroId id;
    HeroTid tid;
    FIELDS(id, tid)
};

struct SC_RECRUIT_HERO {
    int pool = 0;
    std::vector<RecruitedHero> heroes;
    PACKET(SC_RECRUIT_HERO, 15003, pool, heroes)
};
