#pragma once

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

namespace FormationDefine {

using ::Formation_Type;
inline constexpr Formation_Type kFirstType = Formation_Type::Main, kLastType = Formation_Type::JZFight;

/// The cells of the substitutes, beside the grid's 1 to 9.
namespace AlternatePos {
inline constexpr int Pos1 = 11;
}

constexpr bool getIsAlternatePos(int position) {
    return position == AlternatePos::Pos1;
}

}  // namespace FormationDefine
