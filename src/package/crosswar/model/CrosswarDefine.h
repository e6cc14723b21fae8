#pragma once

#include <array>
#include <string_view>

#include "package/battle/model/BattleDefine.h"
#include "package/funcopen/FuncOpenDefine.h"

namespace CrosswarDefine {

enum class WarType { Skyladder, UncommonStep, DorAduze, Team_Arena, National_War };

struct WarEntry {
    WarType type{};
    /// Its lock, and its row in the table of the menu.
    int funcId = 0;
    /// Its picture in the folder "crossground".
    std::string_view bg;
    BATTLE_TYPE battleType{};
};

/// In the order of the menu.
inline constexpr std::array WarList{
    WarEntry{WarType::Skyladder, FUNC_ID_Tianti, "skyladder", BATTLE_TYPE::Tianti},
    WarEntry{WarType::UncommonStep, Func_ID_Uncommon, "uncommonstep", BATTLE_TYPE::UncommonStep},
    WarEntry{WarType::DorAduze, Func_ID_DorAduze, "doraduze", BATTLE_TYPE::DorAduze},
    WarEntry{WarType::Team_Arena, Fuic_ID_TeamArena, "teamarena", BATTLE_TYPE::TeamArena},
    WarEntry{WarType::National_War, Func_ID_NationalWar, "nationalwar", BATTLE_TYPE::NationalWar},
};

/// The player's level at which the ranked seasons open.
inline constexpr int UNCOMMONSTEP_OPENLVL = 55;

}  // namespace CrosswarDefine
