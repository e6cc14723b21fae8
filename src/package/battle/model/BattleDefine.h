#pragma once

#include <array>
#include <string>
#include <string_view>

#include "base/Geometry.h"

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
    BeautyBattlePoints = 24,
    BeautyBattleDamage = 25,
    JZFightFailResult = 26,
};

enum class BattleResend { Live = 0, Resent, Replay };

/// Where a replay was asked for.
enum VideoSource : int { kFromVideoHall = 1, kFromRecordList, kFromChatLink };

/// The kinds of matches that are played as a row of stored fights.
enum class BattleListType { UncommonStep = 1, TeamArena, JzArena, ActivityDragon, Lshy, EquityPvp, DragonDestiny };

inline constexpr int Battle_Report_Type1 = 1, Battle_Report_Type2 = 1;

/// The left side is the player's, and the attacker of the battle.
enum BattleSide : int { BATTLE_LEFT = 1, BATTLE_RIGHT = 2 };

enum class BattleUnitKind { Hero = 0, Artifact, Dragon, Beauty };

// The places beside the grid's 1 to 9.
inline constexpr int ARTIFACT_POS = 10, Dragon_Pos = 22, Beauty_Pos = 23;
/// The places that have a marker on the field.
inline constexpr std::array POS_LIST{1, 2, 3, 4, 5, 6, 7, 8, 9, Dragon_Pos};

enum class HURT_TYPE {
    Normal = 0,
    /// A dodge.
    Flash,
    Crit,
    Recover,
    /// True damage.
    Fix,
    AddBuff,
    DelBuff,
    Drains,
    Cure,
    /// A block.
    Shield,
    Devour,
    Blood,
    Guard,
    Venom,
    Wards,
    Relive,
    Counter,
    Firing,
    /// A substitute enters.
    Alternate,
    Evil,
    ShowSkillName,
    GodFire,
    ShieldBj,
    CureBj,
    Talk = 100,
};

/// Whose hit points a hit sets.
enum class HURT_UPDATE_TYPE { No_update = 0, Target, Attack };

// The vocabulary of skill displays.
enum class ATTACK_POS_TYPE { None = 0, Original, Target, Center, Disappear, OneRow };
enum class ATTACK_EFFECT_TYPE { None = 0, Custom, Fly, AllFly };
enum class SCENE_EFFECT_POS_TYPE {
    FollowAttacker = 0,
    FixPos,
    FollowTarget,
    Link,
    RotateToTarget,
    AllTarget,
    FlyToAllTarget
};

/// The key of an action's entries in a display file; `index` counts from 1.
inline std::string fixActionName(std::string_view action, int index) {
    return std::string(action) + ',' + std::to_string(index);
}

/// How far before its target a melee attacker or a bullet stops.
inline constexpr double HITED_OFFSET_X = 110;
inline constexpr double HERO_BODY_HEIGHT = 110;
inline constexpr double HERO_MOVE_SPEED = 2000;
inline constexpr double MOVE_TO_TARGET_TIME = 0.2;
inline constexpr double BULLET_FLY_TIME = 0.25;
inline constexpr Vec2 BATTLESCENE_CENTER_POS{354, 600};
inline constexpr std::array<double, 3> BATTLESCENE_ROW_Y{510, 600, 690};
/// Applies to every move, together with `BattleModel::getTimeScaleExtend`.
inline constexpr double TIME_SCALE = 1;
/// The artifact acts every so many rounds.
inline constexpr int FAQI_ATTACK_ROUND_CD = 3;

struct ScreenShake {
    /// Milliseconds at each point of the ring.
    int rate;
    int strength;
    /// Passes over the ring.
    int time;
};
/// Shake kind 1 comes first.
inline constexpr std::array<ScreenShake, 16> SHAKE_SCREEN{{{10, 36, 3},
                                                           {8, 44, 3},
                                                           {10, 36, 3},
                                                           {8, 58, 4},
                                                           {8, 50, 3},
                                                           {8, 44, 3},
                                                           {8, 58, 4},
                                                           {12, 50, 1},
                                                           {10, 15, 1},
                                                           {10, 36, 2},
                                                           {8, 25, 2},
                                                           {8, 40, 3},
                                                           {8, 30, 3},
                                                           {5, 30, 2},
                                                           {8, 30, 2},
                                                           {5, 27, 2}}};
inline constexpr std::array<Vec2, 9> SHAKE_POS_LIST{
    {{-0.7, 0.7}, {0, 1}, {0.7, 0.7}, {-1, 0}, {0, 0}, {1, 0}, {-0.7, -0.7}, {0, -1}, {0.7, -0.7}}};
/// The ring, as places in `SHAKE_POS_LIST` counted from 1.
inline constexpr std::array SHAKE_POS_INDEX{1, 4, 7, 8, 9, 6, 3, 2};

inline constexpr auto STAND_ACTION = "stand2", RUN_ACTION = "run", WEAPON_ATK_ACTION = "action1";
inline constexpr auto ADD_HP_EFFECT = "E0072_QM";
inline constexpr std::array<std::string_view, 1> NO_FLIP_EFFECTS{"E0026_QM"};

/// Follows the player's id in the key of the stored speed.
inline constexpr auto SPEED_X2 = "speed_x2";

/// From this day of the server on, arena fights may be skipped.
inline constexpr int ArenaSkipOpenDay = 8;

}  // namespace BattleDefine

using BattleDefine::ATTACK_EFFECT_TYPE;
using BattleDefine::ATTACK_POS_TYPE;
using BattleDefine::BATTLE_LEFT;
using BattleDefine::BATTLE_RIGHT;
using BattleDefine::BATTLE_SKIP_TYPE;
using BattleDefine::BATTLE_TYPE;
using BattleDefine::BattleListType;
using BattleDefine::BattleResend;
using BattleDefine::BattleSide;
using BattleDefine::BattleUnitKind;
using BattleDefine::HURT_TYPE;
using BattleDefine::HURT_UPDATE_TYPE;
using BattleDefine::RESULT_ATTR_KEY;
using BattleDefine::SCENE_EFFECT_POS_TYPE;
