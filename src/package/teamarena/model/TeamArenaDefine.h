#pragma once

#include "package/common/GameTypes.h"

using ArenaTeamId = Id<"arena team">;

namespace TeamArenaDefine {

/// Teams form and sign up; those that did challenge each other; the season is over.
enum class Stage { Team, Challenge, End };

/// What a list of teams is for. Where it is of players, they are the members of its one team.
enum class TeamArena_Info_Type {
    My,
    /// The ranking, in pages.
    Main,
    TeamHell,
    ReceiveInvite,
    Apply,
    SearchTeam,
    Invite,
    SearchPlayer,
    Challenge,
    Challenge_Refresh,
};

enum class Attribute {
    Score = 1,
    TeamName,
    Sign,
    Verify,
    Limit_Level,
    Limit_Fight,
    Rank,
    Battle_Time,
    Recovery_Time,
    Hide_PlayerId,
    Challenge_Times,
};

inline constexpr int Num_Per_Page = 20;
inline constexpr int MAX_BATTLE_TIME = 6;
inline constexpr int kTeamSize = 3;

}  // namespace TeamArenaDefine
