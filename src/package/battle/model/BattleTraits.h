#pragma once

#include "base/Ids.h"
#include "package/battle/model/BattleDefine.h"

/// When the scene offers its skip button.
enum class BattleSkipRule {
    Never,
    Always,
    /// Until the half-time jump has been asked for.
    Once,
    OnceHighInTower,
    ExpeditionAllows,
    HeavenVip,
    WorldBossVip,
    SeasonVip,
    ElementLevel,
    OldServer,
};

/// When the scene offers its close button for a replay.
enum class BattleCloseRule { Always, OutsideList, Never };

enum class BattleResultScreen {
    None,
    Succ,
    Fail,
    ArenaSucc,
    ArenaFail,
    Compare,
    Damage,
    EndlessSucc,
    ExcursionSucc,
    GuildDupSucc,
    GuildWarSucc,
    HeavenSucc,
    HightTowerSucc,
    HightTowerChallengeSucc,
    HightTowerChallengeFail,
    JzFightSucc,
    LshySuccPve,
    MergeServerSucc,
    NationalWarSucc,
    TempleSucc,
    TowerSucc,
    UncommonStepSucc,
    UncommonStepFail,
    WorldbossSucc,
    WrangleSucc,
};

/// Where the player is taken when the scene has closed.
enum class BattleReturn { Nowhere, OnHook, DupHub, NKTrials, UncommonStep, DragonTask, VideoDetails };

/// All that differs by battle type.
struct BattleTraits {
    enum Flag : unsigned {
        Pvp = 1 << 0,
        Pve = 1 << 1,
        Compare = 1 << 2,
        DailyDup = 1 << 3,
        BeautyBattle = 1 << 4,
        Taotie = 1 << 5,
        /// Several fights play in a row on one record.
        Wave = 1 << 6,
        /// Its waves go on until one is lost or the player leaves; it has no start banner.
        Endless = 1 << 7,
        /// The scene counts the damage done to a boss.
        BossDamage = 1 << 8,
        /// Skipping jumps to half time in place of ending the fight.
        SkipsToHalf = 1 << 9,
        /// Its result screen opens without the sound of victory or defeat.
        QuietResult = 1 << 10,
    };

    BATTLE_TYPE type{};
    /// Some types have none.
    TextId name;
    int background = 10009;
    unsigned flags = 0;
    BattleSkipRule skip = BattleSkipRule::Never;
    BattleSkipRule replaySkip = BattleSkipRule::Never;
    BattleCloseRule replayClose = BattleCloseRule::Always;
    BattleResultScreen won = BattleResultScreen::Succ;
    BattleResultScreen lost = BattleResultScreen::Fail;
    BattleReturn back = BattleReturn::Nowhere;

    bool has(Flag flag) const { return (flags & flag) != 0; }
};

enum class BattleResultSound { None, Success, Failure };

struct BattleResultRoute {
    BattleResultScreen screen = BattleResultScreen::None;
    BattleResultSound sound = BattleResultSound::None;
    bool operator==(const BattleResultRoute&) const = default;
};

/// What a kind of hit does to the figure that takes it.
struct HurtTraits {
    enum Flag : unsigned {
        HurtAction = 1 << 0,
        KnockBack = 1 << 1,
        FlyTarget = 1 << 2,
        AddsHp = 1 << 3,
        FloatingNumber = 1 << 4
    };

    HURT_TYPE type{};
    /// For the log dump.
    std::string_view label;
    unsigned flags = 0;
    /// The style of its floating number: a way of floating from 1 to 4, a bitmap font, and the glyph before the digits.
    int flyType = 0;
    std::string_view fnt, pre;

    bool has(Flag flag) const { return (flags & flag) != 0; }
};

namespace BattleDefine {

/// A number that names no type has the defaults.
const BattleTraits& getTraits(BATTLE_TYPE type);
const HurtTraits& getTraits(HURT_TYPE type);

/// Empty for a type without a name.
std::string BATTLE_TYPE_NAME(BATTLE_TYPE type);
bool getIsWaveBattleType(BATTLE_TYPE type);
/// What opens and sounds when a fight's award has come.
BattleResultRoute routeResult(BATTLE_TYPE type, bool won, bool hasItems);

}  // namespace BattleDefine
