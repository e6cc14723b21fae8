#pragma once

#include <array>

#include "base/Ids.h"

namespace DorAduzeDefine {

/// The stages of the war, in their order. Only the server moves it on.
enum class Stage { NotOpen, Sign, Match, Prepare, March, Battle, End };

/// The featured fight of a battle: players bet on it, see it fought, and learn who has won.
enum class DorAduze_Battle_Stage { End, GUESS, BATTLE, Battle_Result };

/// What the server reminds the player of.
enum class RED_ID { No_Sign = 1, No_JoinTeam, Trips_Award };

/// The enemy's id when no real server stands against the player's.
inline constexpr int FAKE_VS_SERVERID = 1000;

/// Every long list comes by pages of so many.
inline constexpr int Camp_Num_Per_Page = 30;

/// The three routes, from 1 on. A troop stands on one, or on none.
inline constexpr int kRoutes = 3, kNoRoute = 0;
inline constexpr std::array<TextId, kRoutes> CampName{TextId{52061}, TextId{52062}, TextId{52063}};
/// What a troop on a route can be told: to go to any of them, or to leave.
inline constexpr std::array<TextId, kRoutes + 1> ChangeCampRoute{TextId{52064}, TextId{52065}, TextId{52066},
                                                                 TextId{52067}};

/// The tabs of the guess screen, and of a route's situation.
enum class GuessTab { Kills = 1, Guess };
enum class SituationTab { Fights = 1, History };

}  // namespace DorAduzeDefine
