/*
 * Describes the traffic of recruiting: the server reports the pools' free times, the client asks
 * for a draw, and the server answers with the heroes.
 */
#pragma once

#include "package/common/GameTypes.h"
#include "package/recruit/model/RecruitDefine.h"

struct ServerRecruitPool {
    RecruitDefine::RecruitType type{};
    /// 0 while a draw is free.
    std::int64_t free_end_time = 0;
    FIELDS(type, free_end_time)
};

struct SC_RECRUIT_INFO {
    std::vector<ServerRecruitPool> pools;
    PACKET(SC_RECRUIT_INFO, 15001, pools)
};

struct CS_RECRUIT_HERO {
    RecruitDefine::RecruitType pool{};
    RecruitDefine::RecruitExtract kind{};
    PACKET(CS_RECRUIT_HERO, 15002, pool, kind)
};

// `id` finds the hero in the player's roster, while `tid` selects the config row.
struct RecruitedHero {
    HeroId id;
    HeroTid tid;
    FIELDS(id, tid)
};

struct SC_RECRUIT_HERO {
    RecruitDefine::RecruitType pool{};
    /// One or ten.
    std::vector<RecruitedHero> heroes;
    PACKET(SC_RECRUIT_HERO, 15003, pool, heroes)
};
