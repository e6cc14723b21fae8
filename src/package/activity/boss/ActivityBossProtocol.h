#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/battle/model/BattleDefine.h"
#include "package/hero/HeroRecords.h"

// The solo boss, with levels to pass, and a dial of prizes beside it.

struct ActivityDialItemVo {
    /// Its place on the dial, from 1.
    int index = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(index, tid, num)
};

struct CS_YUNYING_BOSS_HIT {
    int activityId = 0;
    PACKET(CS_YUNYING_BOSS_HIT, 91001, activityId)
};
/// Asks for the dial.
struct CS_YUNYING_DIAL {
    int activityId = 0;
    PACKET(CS_YUNYING_DIAL, 91002, activityId)
};
struct CS_YUNYING_DIAL_DRAW {
    int activityId = 0, times = 1;
    PACKET(CS_YUNYING_DIAL_DRAW, 91003, activityId, times)
};
struct SC_YUNYING_BOSS {
    int activityId = 0, boss_id = 0;
    /// Levels passed, and all there are.
    int pass_boss_level = 0, max_boss_level = 0;
    /// Fights fought and allowed.
    int times = 0, limit = 0;
    std::vector<ActivityTargetAwardInfoVo> target_list;
    /// 0 until the player has seen the dial, which the page reports by itself.
    int hit_state = 0;
    PACKET(SC_YUNYING_BOSS, 91004, activityId, boss_id, pass_boss_level, max_boss_level, times, limit, target_list,
           hit_state)
};
struct SC_YUNYING_BOSS_UPDATE {
    int activityId = 0, boss_id = 0, pass_boss_level = 0, times = 0;
    PACKET(SC_YUNYING_BOSS_UPDATE, 91005, activityId, boss_id, pass_boss_level, times)
};
struct SC_YUNYING_DIAL {
    int activityId = 0;
    /// Pays for a draw.
    ItemTid cost_tid;
    std::vector<ActivityDialItemVo> item_list;
    PACKET(SC_YUNYING_DIAL, 91006, activityId, cost_tid, item_list)
};
struct SC_YUNYING_DIAL_DRAW {
    int activityId = 0;
    /// The places won. The dial stops at the first.
    std::vector<int> list;
    ServerItems award_list;
    PACKET(SC_YUNYING_DIAL_DRAW, 91007, activityId, list, award_list)
};

// The bosses that a server or a team fights together.

struct CS_YUNYING_SERVER_BOSS_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_SERVER_BOSS_TARGET_AWARD, 91008, activityId, targetId)
};
struct SC_YUNYING_SERVER_BOSS {
    int activityId = 0, boss_id = 0, boss_lv = 0;
    Amount cur_hp = 0, max_hp = 0;
    /// Fights fought and allowed.
    int times = 0, limit = 0;
    int shop_id = 0;
    std::vector<ScoreTarget> target_list;
    /// The player's points.
    Amount integral = 0;
    BATTLE_TYPE battle_type{};
    PACKET(SC_YUNYING_SERVER_BOSS, 91009, activityId, boss_id, boss_lv, cur_hp, max_hp, times, limit, shop_id,
           target_list, integral, battle_type)
};

struct TeamBossPartner {
    std::string player_name;
    int player_server_id = 0, player_sex = 0;
    Amount player_fight = 0;
    int formation = 0;
    std::vector<ServerChampionHero> deploy;
    int player_image = 0;
    FIELDS(player_name, player_server_id, player_sex, player_fight, formation, deploy, player_image)
};
/// Looks for a partner.
struct CS_YUNYING_TEAM_BOSS_MATCH {
    int activityId = 0;
    PACKET(CS_YUNYING_TEAM_BOSS_MATCH, 91010, activityId)
};
struct CS_YUNYING_TEAM_BOSS_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_TEAM_BOSS_TARGET_AWARD, 91011, activityId, targetId)
};
struct SC_YUNYING_TEAM_BOSS {
    int activityId = 0, boss_id = 0;
    Amount max_hp = 0;
    int times = 0, limit = 0, shop_id = 0;
    std::vector<ScoreTarget> target_list;
    Amount integral = 0;
    BATTLE_TYPE battle_type{};
    /// Empty until a partner is found.
    std::vector<TeamBossPartner> cfdwsVsInfo;
    PACKET(SC_YUNYING_TEAM_BOSS, 91012, activityId, boss_id, max_hp, times, limit, shop_id, target_list, integral,
           battle_type, cfdwsVsInfo)
};

// The year monster of the city.

struct CS_KICK_YEAR_MOSTER {
    PACKET(CS_KICK_YEAR_MOSTER, 91013)
};
struct SC_KICK_YEAR_MOSTER {
    /// 1 for a refusal.
    int result = 0;
    int count = 0;
    PACKET(SC_KICK_YEAR_MOSTER, 91014, result, count)
};

// The coming of the Taotie: mines that it attacks, and awards for the damage done to it.

struct TaotieMine {
    int id = 0;
    /// 1 for open.
    int openState = 0;
    /// 1 while a line-up of the player collects there.
    int collectState = 0;
    /// The fight power that the mine asks for, and that which opens it.
    Amount power = 0, openPower = 0;
    /// 1 while a small boss is there, and until when, in server time.
    int smallBossState = 0;
    std::int64_t smallBossTime = 0;
    /// 1 when there is something to collect.
    int redPoint = 0;
    FIELDS(id, openState, collectState, power, openPower, smallBossState, smallBossTime, redPoint)
};
struct TaotieCollect {
    ItemTid tid;
    Amount curNum = 0, maxNum = 0;
    /// In hundredths.
    int collectSpeed = 0;
    FIELDS(tid, curNum, maxNum, collectSpeed)
};

struct CS_TAOTIE_COME_MINE_INFO {
    int activityId = 0, mineId = 0;
    PACKET(CS_TAOTIE_COME_MINE_INFO, 91015, activityId, mineId)
};
struct CS_TAOTIE_COME_DAILY_RANK_INFO {
    int activityId = 0;
    PACKET(CS_TAOTIE_COME_DAILY_RANK_INFO, 91016, activityId)
};
struct CS_TAOTIE_COME_HURT_AWARD_INFO {
    int activityId = 0;
    PACKET(CS_TAOTIE_COME_HURT_AWARD_INFO, 91017, activityId)
};
struct CS_TAOTIE_COME_GET_COLLECT {
    int activityId = 0, mineId = 0;
    PACKET(CS_TAOTIE_COME_GET_COLLECT, 91018, activityId, mineId)
};
struct CS_TAOTIE_COME_GET_HURT_AWARD {
    int activityId = 0, awardId = 0;
    PACKET(CS_TAOTIE_COME_GET_HURT_AWARD, 91019, activityId, awardId)
};
/// Calls the line-up back from the mine.
struct CS_UNSET_TAOTIE_COME_FORMATION {
    int activityId = 0, mineId = 0;
    PACKET(CS_UNSET_TAOTIE_COME_FORMATION, 91020, activityId, mineId)
};
/// Asks for the last battle at the mine, or at 99 for that with the Taotie itself.
struct CS_TAOTIE_COME_MINE_ACT_INFO {
    int activityId = 0, mineId = 0;
    PACKET(CS_TAOTIE_COME_MINE_ACT_INFO, 91021, activityId, mineId)
};
/// The answer opens a preview of the awards.
struct CS_MI_KU_AWARD_INFO {
    int activityId = 0;
    PACKET(CS_MI_KU_AWARD_INFO, 91022, activityId)
};
struct SC_TAOTIE_COME_INFO {
    int activityId = 0;
    /// 1 while the Taotie is there.
    int bossState = 0;
    /// When it comes or leaves, in server time.
    std::int64_t comeTime = 0;
    /// The player's damage in all, and in his best fight.
    Amount totalHurt = 0, maxHurt = 0;
    BattleId battleId;
    Columns<TaotieMine> mineData;
    PACKET(SC_TAOTIE_COME_INFO, 91023, activityId, bossState, comeTime, totalHurt, maxHurt, battleId, mineData)
};
struct SC_TAOTIE_COME_MINE_INFO {
    int activityId = 0;
    Columns<TaotieCollect> collectDataList;
    BattleId battleId;
    int buffState = 0;
    PACKET(SC_TAOTIE_COME_MINE_INFO, 91024, activityId, collectDataList, battleId, buffState)
};
struct SC_TAOTIE_COME_DAILY_RANK_INFO {
    int activityId = 0;
    Columns<ActivityRankBand> bands;
    Columns<RowAward> awards;
    PACKET(SC_TAOTIE_COME_DAILY_RANK_INFO, 91025, activityId, bands, awards)
};
struct TaotieHurtGoal {
    int id = 0;
    Amount hurt = 0;
    /// 0 until it is claimed.
    int state = 0;
    FIELDS(id, hurt, state)
};
struct SC_TAOTIE_COME_HURT_AWARD_INFO {
    int activityId = 0;
    Columns<TaotieHurtGoal> goals;
    Columns<RowAward> awards;
    PACKET(SC_TAOTIE_COME_HURT_AWARD_INFO, 91026, activityId, goals, awards)
};
struct SC_TAOTIE_COME_MINE_ACT_INFO {
    int activityId = 0, mineId = 0;
    BattleId battleId;
    int result = 0;
    std::int64_t battleTime = 0;
    int state = 0;
    Amount hurt = 0;
    PACKET(SC_TAOTIE_COME_MINE_ACT_INFO, 91027, activityId, mineId, battleId, result, battleTime, state, hurt)
};
struct SC_MI_KU_AWARD_INFO {
    int activityId = 0;
    /// What each of the boxes may hold.
    std::vector<ItemTid> box1, box2, box3;
    PACKET(SC_MI_KU_AWARD_INFO, 91028, activityId, box1, box2, box3)
};
