/*
 * Links the three numbering schemes for currencies in one table: the MoneyType, the item template
 * and the player attribute. Two lookups search it, by type and by item, and return a copy of the
 * row. When nothing matches they return an empty record, so callers test for MoneyType::None or a
 * tid of 0 and need no null check.
 */
#pragma once

#include "base/Ranges.h"
#include "package/global/AttributeDefine.h"
#include "package/global/GameDefine.h"

/// The three names of one currency. Some have no item, and some no attribute.
struct Currency {
    // None in an empty record; no row of the table uses it.
    MoneyType type{};
    // 0 for a currency without an item, as with Recruit_Integral and INFO_VAL.
    int tid = 0;
    // Left at its zero value for a currency without an attribute.
    AttributeDefine attribute{};
};

// Each type and each tid other than 0 must stay unique, since a lookup yields a single row. The
// two numbers are not interchangeable: ARENA_INTEGRAL is type 10 with item 8, while item 10 is
// GUILD_CONTRIBUTE.
inline constexpr Currency kCurrencies[] = {
    {MoneyType::Coin, 1, AttributeDefine::KING_COIN},
    {MoneyType::Diamond, 3, AttributeDefine::KING_DIAMOND},
    {MoneyType::HeroExp, 22, AttributeDefine::KING_HERO_EXP},
    {MoneyType::GUILD_CONTRIBUTE, 10, AttributeDefine::KING_GUILD_CONTRIBUTE},
    {MoneyType::Recruit_Integral, 0, AttributeDefine::KING_RECRUIT_INTEGRAL},
    {MoneyType::Friend_Point, 14, AttributeDefine::KING_FRIEND_POINT},
    {MoneyType::INFO_VAL, 0, {}},
    {MoneyType::GODHOOD, 11, AttributeDefine::KING_GODHOOD},
    {MoneyType::EXPEDITION_MEDAL, 25, AttributeDefine::KING_EXPEDITION_MEDAL},
    {MoneyType::ARENA_INTEGRAL, 8, AttributeDefine::KING_ARENA_INTEGRAL},
    {MoneyType::TREASURE_INTEGRAL, 18, AttributeDefine::KING_TREASURE_INTEGRAL},
    {MoneyType::HONOUR_MEDAL, 27, AttributeDefine::KING_HONOUR_MEDAL},
    {MoneyType::SKIN_DEBRIS, 29, AttributeDefine::KING_SKIN_DEBRIS},
    {MoneyType::CAREERS, 24, AttributeDefine::KING_SEER_CURRENCY},
    {MoneyType::LADDER, 21, AttributeDefine::KING_PLAYER_LADDER},
    {MoneyType::ASSETS_MYSTERY_BADGE, 80101, AttributeDefine::KING_MYSTERY_BADGE},
    {MoneyType::ASSETS_WINTER_SNOW, 80102, AttributeDefine::KING_WINTER_SNOW},
    {MoneyType::ASSETS_NEW_YEAR, 80103, AttributeDefine::KING_NEW_YEAR},
    {MoneyType::ASSETS_FESTIVAL_TICKETS, 80104, AttributeDefine::KING_FESTIVAL_TICKETS},
    {MoneyType::ASSETS_YUAN_XIAO, 80105, AttributeDefine::KING_YUAN_XIAO},
    {MoneyType::ASSETS_LOTTERY_TICKET, 80106, AttributeDefine::KING_LOTTERY_TICKET},
    {MoneyType::Heaven, 28, AttributeDefine::KING_HEAVEN_NUM},
    {MoneyType::HeroStar, 31, AttributeDefine::KING_HERO_STAR_INTEGRAL},
    {MoneyType::DorAduzeCoin, 33, AttributeDefine::KING_DORADUZE_COIN},
    {MoneyType::WorldBossScore, 34, AttributeDefine::KING_WORLD_BOSS_SCORE},
    {MoneyType::TeamArenaScore, 39, AttributeDefine::KING_TeamArena_Score},
    {MoneyType::MilitaryExploit, 50, AttributeDefine::KING_MilitaryExploit},
    {MoneyType::NationalScore, 49, AttributeDefine::KING_NationalWarScore},
    {MoneyType::MergeServerScore, 51, AttributeDefine::KING_MERGE_SERVER_POINT},
    {MoneyType::CrossBossScore, 54, AttributeDefine::KING_CROSS_BOSS_SCORE},
    {MoneyType::Jz_Coin, 55, AttributeDefine::KING_JZ_COIN},
    {MoneyType::Tiangang_point, 59, AttributeDefine::KING_TIANGANGPOINT},
    {MoneyType::Jz_Fight, 38256, AttributeDefine::KING_JZ_FIGHT},
    {MoneyType::SkillFashion, 60, {}},
    {MoneyType::CaveShop1, 64, {}},
    {MoneyType::CaveShop2, 38218, {}},
};

/// An empty record for a type that is no currency.
inline Currency currencyOf(MoneyType type) {
    // Diamond, type 2, finds the row with tid 3. None finds no row and gives the empty record.
    const Currency* currency = findBy(kCurrencies, &Currency::type, type);
    return currency ? *currency : Currency{};
}

/// An empty record for an item that is no currency.
inline Currency currencyOfItem(int tid) {
    // Tid 0 means that there is no item and stands in more than one row. Without this check,
    // looking up 0 would return one of those currencies instead of the empty record.
    const Currency* currency = tid != 0 ? findBy(kCurrencies, &Currency::tid, tid) : nullptr;
    return currency ? *currency : Currency{};
}
