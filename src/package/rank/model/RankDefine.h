#pragma once

#include <string_view>

namespace RankDefine {

/// The leaderboards; those from 106 to 117 span servers.
enum class RankType {
    Drama = 1,
    TrialTower = 2,
    Guild = 3,
    Arena = 4,
    Fight = 5,
    EndlessTrial = 6,
    ActivityDotmore = 7,
    ActivityVoyage = 8,
    ActivityQuickFight = 9,
    ActivityExpedition = 10,
    Adventure = 11,
    EleTemple = 12,
    Heaven = 13,
    TIME_LIMIT_TASK = 14,
    HIGH_TOWER = 15,
    WorldBoss = 16,
    YearBeast = 17,
    WishLike = 18,
    TaotieCome = 19,
    NKTrials_1 = 20,
    NKTrials_2 = 21,
    NKTrials_3 = 22,
    NKTrials_4 = 23,
    NKTrials_5 = 24,
    CrossDrama = 106,
    CrossTrialTower = 107,
    CrossGuild = 108,
    CrossFight = 109,
    CrossBossScore = 110,
    CrossBossHurt_1 = 111,
    CrossBossHurt_2 = 112,
    CrossBossHurt_3 = 113,
    CrossBossHurt_4 = 114,
    CrossBossHurt_5 = 115,
    CrossBossHurt_6 = 116,
    CrossBossHurt_7 = 117,
    BeautyBattle_1 = 118,
    BeautyBattle_2 = 119,
};

enum class RankSubtype { All = 1, TopThree };

/// Whether a board ranks this server or all of them.
enum class RankScope { Server = 1, Cross };

/// The board of that scope, where the type has one for each.
constexpr RankType inScope(RankType type, RankScope scope) {
    if (scope == RankScope::Server) return type;
    switch (type) {
        case RankType::Drama: return RankType::CrossDrama;
        case RankType::TrialTower: return RankType::CrossTrialTower;
        case RankType::Guild: return RankType::CrossGuild;
        case RankType::Fight: return RankType::CrossFight;
        default: return type;
    }
}

/// The values that a row may carry. On guild boards, those of a player are the guild leader's.
enum class RankAttrKey {
    /// The story stage reached.
    Drama = 1,
    TowerFloor = 2,
    /// In seconds.
    PassTime = 3,
    GuildLevel = 4,
    GuildFight = 5,
    ArenaScore = 6,
    Like = 7,
    PlayerFight = 8,
    TrailPassFloor = 9,
    Time = 10,
    /// 0 in the player's own row means that he is not on the board.
    Rank = 11,
    PlayerId = 12,
    PlayerName = 13,
    PlayerHead = 14,
    PlayerLevel = 15,
    GuildID = 16,
    GuildName = 17,
    GuildMemberNum = 18,
    GuildMemberLimit = 19,
    PlayerHeadBg = 20,
    PlayerAvatar = 21,
    DotmoreTimes = 22,
    AdventureFloor = 23,
    AdventureExplore = 24,
    EletempleLayer = 25,
    Heaven = 26,
    FashionId = 27,
    FashiionLV = 28,
    AddUpHurt = 29,
    MaxHurt = 30,
    LikeNum = 31,
    ServerId = 33,
    Score = 34,
};

// In rich text, before a value.
inline constexpr std::string_view RankIcon_Arena =
    "<image color = '#ffffff' width = 35 height = 35 src= icons/item/8.png />";
inline constexpr std::string_view RankIcon_Fight = "<image width = 32 height = 28 src='common_2016.png' />";

}  // namespace RankDefine

using RankDefine::RankAttrKey;
using RankDefine::RankScope;
using RankDefine::RankSubtype;
using RankDefine::RankType;
