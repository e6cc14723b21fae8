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

}  // namespace BattleDefine

using BattleDefine::BATTLE_SKIP_TYPE;
using BattleDefine::BATTLE_TYPE;
