#pragma once

#include <array>

#include "package/formation/model/FormationDefine.h"

namespace JZArenaDefine {

/// The defence teams with heroes that a challenge or a save needs, by the team count of the dan, from 1.
inline constexpr std::array NeedFormationNum{1, 2, 3};

inline constexpr std::array Def_Formation_List{Formation_Type::JZArena_Def_1, Formation_Type::JZArena_Def_2,
                                               Formation_Type::JZArena_Def_3};

enum class FormationType { Attack = 1, Defence };

enum class ChallengeType {
    /// One of the offered opponents.
    Player = 1,
    /// The match for the next dan.
    Promotion,
};

/// The two lists of past matches.
enum class RecordList { First = 1, Second };

/// Where a player's card is asked for.
enum class CardSource { Ranking = 1, Record };

}  // namespace JZArenaDefine
