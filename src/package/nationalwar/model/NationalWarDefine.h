#pragma once

#include <string>

#include "base/Geometry.h"
#include "package/nationalwar/NationalWarTables.h"

namespace NationalWarDefine {

enum class Stage { NotOpen, IsOpen, IsEnd };

/// The steps of the guide. Those from `LeaveCapital` on are handed from screen to screen: each looks here for its own.
enum class GuideStep {
    None,
    Attacks,
    Moves,
    Reward,
    Capital,
    LeaveCapital,
    Neighbour,
    CityInfo,
    AttackButton,
    HeldTime,
    MoveButton,
    MarketButton,
    LeaveMarket,
    Rules,
    Done,
};

/// The players of a city that its screen shows at a time.
inline constexpr int Player_Num_Per_Page = 21;

/// The map's size where the season has no picture of one.
inline constexpr Size kDefaultMapSize{1500, 1640};

/// What stands for the attacks and the moves that a player has left.
inline constexpr int Prop_Attack_ItemId = 59002, Prop_Transfer_ItemId = 59003;
/// Who holds one is reminded of the lucky dial.
inline constexpr int LuckyTreasureItemTid = 59001;

/// By the owner's place among the servers, from 1; 0 for a neutral city.
std::string FlagName(int serverIndex);

}  // namespace NationalWarDefine
