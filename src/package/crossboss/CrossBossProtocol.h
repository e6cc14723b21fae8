#pragma once

#include "package/crossboss/model/CrossBossDefine.h"
#include "package/hero/HeroRecords.h"

struct SC_CROSS_BOSS_INFO {
    /// Today's boss.
    int openBossId = 0;
    CrossBossDefine::BossState bossState{};
    int remainChallengeTimes = 0;
    /// How many more challenges can be bought.
    int remainBuyTimes = 0;
    /// The player's best damage to today's boss.
    Amount myMaxHurt = 0;
    /// When the state ends.
    std::int64_t endTime = 0;
    PACKET(SC_CROSS_BOSS_INFO, 63001, openBossId, bossState, remainChallengeTimes, remainBuyTimes, myMaxHurt, endTime)
};

struct CrossBossHurt {
    int bossId = 0;
    Amount hurt = 0;
    FIELDS(bossId, hurt)
};
/// The player's best damage to the bosses that it names.
struct SC_CROSS_BOSS_MY_MAX_HURT {
    Columns<CrossBossHurt> hurts;
    PACKET(SC_CROSS_BOSS_MY_MAX_HURT, 63002, hurts)
};

struct CS_CROSS_BOSS_SHOW_PLAYER {
    int bossId = 0;
    PACKET(CS_CROSS_BOSS_SHOW_PLAYER, 63003, bossId)
};
struct CrossBossPlayer {
    PlayerId player_id;
    int server_id = 0;
    std::string player_name;
    int head_id = 0, head_bg = 0, lvl = 0;
    Amount hurt = 0;
    std::vector<ServerOtherHero> hero_list;
    FIELDS(player_id, server_id, player_name, head_id, head_bg, lvl, hurt, hero_list)
};
struct SC_CROSS_BOSS_SHOW_PLAYER {
    /// The best first.
    std::vector<CrossBossPlayer> list;
    PACKET(SC_CROSS_BOSS_SHOW_PLAYER, 63004, list)
};

struct CS_CROSS_BOSS_BUY_TIME {
    PACKET(CS_CROSS_BOSS_BUY_TIME, 63005)
};
struct SC_CROSS_BOSS_BUY_TIME {
    int result = 0;
    PACKET(SC_CROSS_BOSS_BUY_TIME, 63006, result)
};

/// Reports that the player has seen today's boss open.
struct CS_CROSS_BOSS_STATE {
    PACKET(CS_CROSS_BOSS_STATE, 63007)
};
struct SC_CROSS_BOSS_STATE {
    /// 1 while it still counts as the first visit.
    int flag = 0;
    PACKET(SC_CROSS_BOSS_STATE, 63008, flag)
};
