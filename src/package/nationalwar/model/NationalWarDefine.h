#pragma once

#include <array>
#include <string>

#include "base/Color.h"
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

// The looks of a city's owner, by his place among the servers, from 1; 0 for a neutral city.
std::string FlagName(int serverIndex);
/// His cities on the overview, and the ground around them.
std::string PointName(int serverIndex);
Color ServerColor(int serverIndex);

// How the overview of a season shrinks its map, and by how much it then shifts it.
Vec2 MiniMapScale(int season);
Vec2 MiniMapOffset(int season);

struct RankKind {
    TextId tabName;
    /// The heads of its columns.
    std::array<TextId, 4> topTabList;
    /// Of its awards.
    int index = 0;
};
/// The servers first. The others are the rankings that the server keeps, in their order from 1.
inline constexpr std::array<RankKind, 3> RANK_LIST{{
    {TextId{1059080}, {TextId{1059083}, TextId{1059084}, TextId{1059085}, TextId{1059086}}, 1},
    {TextId{1059081}, {TextId{1059083}, TextId{1059084}, TextId{1059087}, TextId{1059088}}, 2},
    {TextId{1059082}, {TextId{1059083}, TextId{1059084}, TextId{1059087}, TextId{1059089}}, 3},
}};

}  // namespace NationalWarDefine
