#pragma once

namespace BattleDefine {

/// The mode that a battle belongs to.
enum class BATTLE_TYPE {
    Story = 1,
    PVP = 2,
    Tianti = 4,
    GuildDup = 6,
    EndlessDup = 7,
    CoinDup = 8,
    ExpDup = 9,
    HeroDup = 10,
    ArtifactDup = 11,
    RuneDup = 12,
    TowerDup = 13,
    CompareDup = 14,
    GuildWar = 15,
    HeroExpedition = 16,
    Adventure = 17,
    Ele = 18,
    Chamption = 19,
    Heaven = 20,
    UncommonStep = 21,
    StarRiverTemple = 22,
    CrossArena = 23,
    WeekChamption = 24,
    HightTower = 25,
    HightTowerChallenge = 26,
    DragonUnlockDup = 27,
    DorAduze = 28,
    WorldBoss = 29,
    YUNYING_BOSS = 30,
    TeamArena = 31,
    CrossCompare = 32,
    YUNYING_SERVER_BOSS = 33,
    KingUncommonStep = 34,
    Excursion = 35,
    NationalWar = 36,
    MergeServer = 37,
    MergeServer2 = 38,
    Wrangle = 39,
    CompareProvince = 40,
    CrossBoss = 41,
    JZ_Arena1 = 42,
    JZ_Arena2 = 43,
    JZ_Arena3 = 44,
    ActivityBlackDragonTrial = 45,
    YunyingArtifactMonoply = 46,
    ViceHero = 47,
    TaotieSmallBoss1 = 48,
    TaotieSmallBoss2 = 49,
    TaotieSmallBoss3 = 50,
    TaotieBigBoss = 51,
    NKTrials = 52,
    YunyingBeautyBattle = 53,
    YunyingBeautyBattle2 = 54,
    EquityPvp = 55,
    DragonDestinyTest = 56,
    JZ_FIGHT = 58,
    WiseCounsel = 59,
    Drama = 100,
};

enum class BATTLE_SKIP_TYPE { Normal = 0, Sweep, Skip };

/// The types of the values that come with a battle's award.
enum class RESULT_ATTR_KEY {
    AttackScore = 1,
    TargetScore = 2,
    AttackScoreChange = 3,
    TargetScoreChange = 4,
    AttackRankChange = 6,
    TargetRankChange = 7,
    HeavenCon1 = 8,
    HeavenCon2 = 9,
    HeavenCon3 = 10,
    ChallengeTimes = 11,
    WorldBossRank = 12,
    WorldBossDamage = 13,
    WorldBossTotalDamage = 14,
    MergeServerId = 15,
    MergerServerPos = 16,
    MergeServerSign = 17,
    WrangleStar = 18,
    CrossBossRank = 19,
    CrossBossDamage = 20,
    CrossBossTotalDamage = 21,
    BossTotalDamage = 22,
    WrangleFloor = 23,
    JZFightFailResult = 26,
};

/// From this day of the server on, arena fights may be skipped.
inline constexpr int ArenaSkipOpenDay = 8;

}  // namespace BattleDefine

using BattleDefine::BATTLE_SKIP_TYPE;
using BattleDefine::BATTLE_TYPE;
using BattleDefine::RESULT_ATTR_KEY;
