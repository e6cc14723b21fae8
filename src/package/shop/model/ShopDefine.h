/*
 * Numbers the shops, so that packets, tabs and captions name a shop by the same value. The `using`
 * at the end lets other code write `SHOP_TYPE` without its namespace.
 */
#pragma once

namespace ShopDefine {

// The values also travel in the shop packets, so an existing one must keep its number. They are
// not contiguous: 18, 28, 33, 49 and 50 are left out, so a loop over the range would meet numbers
// that name no shop here.
enum class SHOP_TYPE {
    Item_Shop = 1,
    Hero_Shop = 2,
    Score_Shop_one = 3,
    Score_Shop_Champion = 4,
    Score_Shop_Guild = 5,
    Score_Shop_Lucky = 6,
    Score_Shop_Five = 7,
    Skill_Shop = 8,
    Skin_Shop = 9,
    Prophet = 10,
    Activity_limit_exchange = 11,
    Ladder = 12,
    HeroStar_Shop = 13,
    DorAduze_Shop = 14,
    WorldBoss = 15,
    TeamArena = 16,
    BlessingAltar = 17,
    LunHui = 19,
    NationalWar = 20,
    NationalWar2 = 21,
    MergeServer = 22,
    GodHeroes = 23,
    CallPower = 24,
    GuildWarShop = 25,
    NationalWar_2 = 26,
    TroubledHero = 27,
    CrossBoss = 29,
    JZArena = 30,
    BlackDragonChallenge = 31,
    NationalWar_3 = 32,
    SkillFashion = 34,
    AgainstHunsNewServe = 35,
    AgainstHuns = 36,
    NationalWar_4 = 37,
    NationalWar_5 = 38,
    NationalWar_6 = 39,
    Caves_Shop1_1 = 40,
    Caves_Shop1_2 = 41,
    Caves_Shop1_3 = 42,
    Caves_Shop1_4 = 43,
    Caves_Shop1_5 = 44,
    Caves_Shop1_6 = 45,
    Caves_Shop2_1 = 46,
    Caves_Shop2_2 = 47,
    Caves_Shop2_3 = 48,
    BeautyBattle_1 = 51,
    BeautyBattle_2 = 52,
    MagicDragonChallenge = 53,
    WolongGod = 54,
    JZFight = 55,
};

/// The item that pays in the skill shop, for its refresh too.
inline constexpr int SHOP_SKILL_ITEM_ID = 10450;

}  // namespace ShopDefine

using ShopDefine::SHOP_TYPE;
