#pragma once

#include <algorithm>
#include <vector>

#include "base/Ids.h"
#include "package/hero/model/HeroDefine.h"

/// The server keeps one saved line-up of each type. The numbers run without a gap.
enum class Formation_Type {
    Main = 1,
    Arena = 2,
    Championships = 3,
    Sky = 4,
    Stage = 5,
    GuildDup = 6,
    Trial = 7,
    TrialTower = 8,
    Expedition = 9,
    Ele = 10,
    Heaven = 11,
    DorAduze = 12,
    Team_Arena = 13,
    KingUncommonType = 14,
    Excursion = 15,
    Wrangle = 16,
    WorldBoss = 17,
    CrossBoss_1 = 18,
    CrossBoss_2 = 19,
    CrossBoss_3 = 20,
    CrossBoss_4 = 21,
    CrossBoss_5 = 22,
    CrossBoss_6 = 23,
    CrossBoss_7 = 24,
    JZArena_Atk_1 = 25,
    JZArena_Atk_2 = 26,
    JZArena_Atk_3 = 27,
    JZArena_Def_1 = 28,
    JZArena_Def_2 = 29,
    JZArena_Def_3 = 30,
    ActivityBlackDragonTrial = 31,
    ActivityTaotieSmallBoss_1 = 32,
    ActivityTaotieSmallBoss_2 = 33,
    ActivityTaotieSmallBoss_3 = 34,
    ActivityTaotieBoss = 35,
    NKTrials = 36,
    ActivityBeautyBattle_1 = 37,
    ActivityBeautyBattle_2 = 38,
    ActivityBeautyBattle_3 = 39,
    EquityPvpAtk1 = 40,
    EquityPvpAtk2 = 41,
    EquityPvpAtk3 = 42,
    EquityPvpDef1 = 43,
    EquityPvpDef2 = 44,
    EquityPvpDef3 = 45,
    DragonDestiny1 = 46,
    DragonDestiny2 = 47,
    DragonDestiny3 = 48,
    JZFight = 49,
};

/// What a feature opens the editor with; `getTabList` has the line-ups that it then shows. The numbers 40 to 42 mean
/// something else as line-up types.
enum class Formation_Tab_Type {
    Default = 0,
    Main = 1,
    Arena = 2,
    Championships = 3,
    Sky = 4,
    Stage = 5,
    GuildDup = 6,
    Trial = 7,
    TrialTower = 8,
    Expedition = 9,
    Ele = 10,
    Heaven = 11,
    DorAduze = 12,
    Team_Arena = 13,
    KingUncommonType = 14,
    Excursion = 15,
    Wrangle = 16,
    WorldBoss = 17,
    CrossBoss_1 = 18,
    CrossBoss_2 = 19,
    CrossBoss_3 = 20,
    CrossBoss_4 = 21,
    CrossBoss_5 = 22,
    CrossBoss_6 = 23,
    CrossBoss_7 = 24,
    JZArena_Atk_1 = 25,
    JZArena_Atk_2 = 26,
    JZArena_Def_1 = 28,
    JZArena_Def_2 = 29,
    ActivityBlackDragonTrial = 31,
    ActivityTaotieSmallBoss_1 = 32,
    ActivityTaotieSmallBoss_2 = 33,
    ActivityTaotieSmallBoss_3 = 34,
    ActivityTaotieBoss = 35,
    NKTrials = 36,
    ActivityBeautyBattle_1 = 37,
    ActivityBeautyBattle_2 = 38,
    ActivityBeautyBattle_3 = 39,
    EquityPVPDef = 40,
    EquityPVPAtk = 41,
    DragonDestiny = 42,
    JZFight = 49,
};

namespace FormationDefine {

using ::Formation_Tab_Type;
using ::Formation_Type;
inline constexpr Formation_Type kFirstType = Formation_Type::Main, kLastType = Formation_Type::JZFight;

/// The cells of the substitutes, beside the grid's 1 to 9.
namespace AlternatePos {
inline constexpr int Pos1 = 11;
}

constexpr bool getIsAlternatePos(int position) {
    return position == AlternatePos::Pos1;
}

/// How many heroes stand on the grid.
inline constexpr int kFieldSize = 5;
inline constexpr int kDefaultFormationId = 1;
inline constexpr int kMaxTeams = 3;

struct TypeData {
    /// The feature that must be open for the type's tab; 0 for none.
    int funcId = 0;
    /// While it holds no hero, the editor starts it as a copy of the main line-up.
    bool initFromMain = false;
    std::string tabName;
};
TypeData Formation_Type_DATA(Formation_Type type);

/// The line-ups that an editor type shows, in tab order.
std::vector<Formation_Type> getTabList(Formation_Tab_Type editor);
std::string getTabName(Formation_Tab_Type editor, Formation_Type tab);
/// The first `teamNum` teams of a mode that fields up to three.
std::vector<Formation_Type> getTeamList(Formation_Tab_Type editor, int teamNum);

/// The fair-rule line-ups, which name their heroes by template.
constexpr bool isEquityType(Formation_Type type) {
    return type >= Formation_Type::EquityPvpAtk1 && type <= Formation_Type::EquityPvpDef3;
}

/// The line-ups that fight with base values and without companions.
constexpr bool isCrossBossType(Formation_Type type) {
    return (type >= Formation_Type::CrossBoss_1 && type <= Formation_Type::CrossBoss_7) ||
           (type >= Formation_Type::DragonDestiny1 && type <= Formation_Type::DragonDestiny3);
}

/// Empty for a formation without a row.
std::string getFormationName(int formationId);

/// A combination of camps that gives a bond.
struct CampCombination {
    int icon = 0;
    /// Ascending; the unused places at the end hold `Any`.
    std::array<CAMP, 5> camps{};

    std::span<const CAMP> list() const { return {camps.begin(), std::ranges::find(camps, CAMP::Any)}; }
};

/// A bond's type is its place here, from 1.
inline constexpr std::array<CampCombination, 25> Formation_Type_Data{{
    {1001, {CAMP::WU}},
    {1002, {CAMP::WEI}},
    {1003, {CAMP::SHU}},
    {1004, {CAMP::GOD}},
    {1005, {CAMP::DEVIL}},
    {1015, {CAMP::WU, CAMP::WEI}},
    {1013, {CAMP::WU, CAMP::SHU}},
    {1009, {CAMP::WU, CAMP::GOD}},
    {1010, {CAMP::WU, CAMP::DEVIL}},
    {1014, {CAMP::WEI, CAMP::SHU}},
    {1007, {CAMP::WEI, CAMP::GOD}},
    {1008, {CAMP::WEI, CAMP::DEVIL}},
    {1011, {CAMP::SHU, CAMP::GOD}},
    {1012, {CAMP::SHU, CAMP::DEVIL}},
    {1016, {CAMP::GOD, CAMP::DEVIL}},
    {1006, {CAMP::WU, CAMP::WEI, CAMP::SHU, CAMP::GOD, CAMP::DEVIL}},
    {1018, {CAMP::WU, CAMP::WEI, CAMP::GOD}},
    {1017, {CAMP::WU, CAMP::WEI, CAMP::DEVIL}},
    {1020, {CAMP::WEI, CAMP::SHU, CAMP::GOD}},
    {1019, {CAMP::WEI, CAMP::SHU, CAMP::DEVIL}},
    {1022, {CAMP::WU, CAMP::SHU, CAMP::GOD}},
    {1021, {CAMP::WU, CAMP::SHU, CAMP::DEVIL}},
    {1023, {CAMP::WU, CAMP::GOD, CAMP::DEVIL}},
    {1024, {CAMP::WEI, CAMP::GOD, CAMP::DEVIL}},
    {1025, {CAMP::SHU, CAMP::GOD, CAMP::DEVIL}},
}};

enum CampBondType {
    Formation_Type_Water = 1,
    Formation_Type_Fire,
    Formation_Type_Wind,
    Formation_Type_Light,
    Formation_Type_Dark,
    Formation_Type_Water_Fire,
    Formation_Type_Water_Wind,
    Formation_Type_Water_Light,
    Formation_Type_Water_Dark,
    Formation_Type_Fire_Wind,
    Formation_Type_Fire_Light,
    Formation_Type_Fire_Dark,
    Formation_Type_Wing_Light,
    Formation_Type_Wing_Dark,
    Formation_Type_Light_Dark,
    Formation_Type_Five_Elements,
    Formation_Type_Three,
};

struct BonusGroupLook {
    int icon = 0;
    TextId des;
};

/// The groups of the bonus list, from 1: one for each camp, then that of all five together.
inline constexpr std::array<BonusGroupLook, 6> Formation_Effect_Data{{
    {2001, TextId{11102}},
    {2002, TextId{11103}},
    {2003, TextId{11104}},
    {2004, TextId{11105}},
    {2005, TextId{11106}},
    {2006, TextId{11107}},
}};
inline constexpr int kAllCampsGroup = 6;

}  // namespace FormationDefine
