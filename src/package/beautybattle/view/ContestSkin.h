#pragma once

#include <array>
#include <string>

#include "package/beautybattle/BeautyBattleScreens.h"

/// All that tells the two skins of the contest's screens apart.
struct ContestSkin {
    /// Of the pictures, and what the names of the small ones begin with.
    std::string_view folder, prefix;
    /// The plain skin lacks what came later: the strategy, the marks of areas to vote for, the outcome of the contest,
    /// the way back from a fight to its area, and the offer of another try to those who have none left.
    bool isCurrent = true;

    /// What opens over the map, and closes with its stage.
    std::array<UIName, 3> stageScreens;
    /// Who stand at the sides of the map.
    std::array<int, 2> heroes;
    /// Of an area's flag, and of the swords over a camp's area.
    double flagHeight = 0, swordsHeight = 0;

    std::string panel(std::string_view name) const;
    std::string icon(int number) const;
};

extern const ContestSkin kContestSkin, kPlainContestSkin;
