#pragma once

#include "package/common/GameTypes.h"
#include "package/props/ItemAddOnRecords.h"

// The forms in which the server describes a hero. Every `pos` counts from 1.

struct ServerHeroEquip {
    int pos = 0;
    ItemTid item_tid;
    /// -1 until the slot's exclusive level is activated.
    int exclusive_lvl = -1;
    FIELDS(pos, item_tid, exclusive_lvl)
};

/// A rune or a piece of holy equipment, named by its stack in the player's packages.
struct ServerWornItem {
    int pos = 0;
    ItemId item_id;
    FIELDS(pos, item_id)
};

struct ServerHeroTalent {
    int pos = 0;
    int talent_id = 0;
    FIELDS(pos, talent_id)
};

struct ServerGiftSkill {
    int pos = 0;
    int skill_id = 0;
    FIELDS(pos, skill_id)
};

struct ServerVice {
    int pos = 0;
    ItemTid item_tid;
    int lv = 0;
    FIELDS(pos, item_tid, lv)
};

struct ServerGem {
    int pos = 0;
    ItemTid item_tid;
    FIELDS(pos, item_tid)
};

/// A gem combination; `type_list` has one gem type for each gem that it needs.
struct ServerGemComb {
    int comb_id = 0;
    std::vector<int> type_list;
    FIELDS(comb_id, type_list)
};

struct ServerTreasure {
    int step = 0;
    int lv = 0;
    std::vector<ServerGem> gem_list;
    std::vector<ServerGemComb> comb_list, recast_comb_list;
    FIELDS(step, lv, gem_list, comb_list, recast_comb_list)
};

struct ServerStoneAttr {
    AttrId type;
    Amount value = 0;
    int color = 0;
    int best = 0;
    FIELDS(type, value, color, best)
};

/// An opened slot of the stone array; `id` is the slot, and `tid` 0 while it is empty.
struct ServerStone {
    int id = 0;
    ItemTid tid;
    int lv = 0;
    int lock = 0;
    Columns<ServerStoneAttr> attrs;
    FIELDS(id, tid, lv, lock, attrs)
};

struct ServerHeroFlag {
    ItemTid tid;
    int lv = 0;
    /// How often it was recast.
    int times = 0;
    Columns<FlagAttr> attrs, recast_attrs;
    FIELDS(tid, lv, times, attrs, recast_attrs)
};

/// One of the player's own heroes.
struct ServerHero {
    HeroId id;
    HeroTid hero_tid;
    int hero_level = 0, hero_step = 0, hero_star = 0;
    int is_lock = 0;
    int fashion_lv = 0;
    std::vector<ServerHeroEquip> hero_equip_list;
    std::vector<ServerWornItem> hero_rune_list;
    std::vector<ServerHeroTalent> hero_talent_list;
    std::vector<ServerWornItem> hero_god_list;
    int fashion_id = 0;
    int open_exclusive = 0;
    std::vector<ServerGiftSkill> talent_skill_list;
    std::vector<ServerVice> vice_list;
    /// At most one, as in `hero_flag`.
    std::vector<ServerTreasure> hero_treasure;
    std::vector<ServerStone> hero_stone;
    int totem_type = 0, totem_lv = 0, totem_step = 0;
    std::vector<ServerHeroFlag> hero_flag;
    int skill_fashion_id = 0, skill_fashion_lv = 0;
    int destiny = 0;
    FIELDS(id, hero_tid, hero_level, hero_step, hero_star, is_lock, fashion_lv, hero_equip_list, hero_rune_list,
           hero_talent_list, hero_god_list, fashion_id, open_exclusive, talent_skill_list, vice_list, hero_treasure,
           hero_stone, totem_type, totem_lv, totem_step, hero_flag, skill_fashion_id, skill_fashion_lv, destiny)
};

/// A worn rune in full. Screens get this form for own and foreign heroes alike.
struct HeroRuneInfo {
    int pos = 0;
    ItemTid item_tid;
    RuneInfo rune_info;
    FIELDS(pos, item_tid, rune_info)
};

/// A worn piece of holy equipment in full.
struct HeroHolyEquipInfo {
    int pos = 0;
    ItemTid item_tid;
    GodInfo god_info;
    FIELDS(pos, item_tid, god_info)
};

/// One gem that a combination of another player's treasure needs.
struct ServerCombGem {
    int comb_id = 0;
    int type = 0;
    FIELDS(comb_id, type)
};

struct ServerOtherFlag {
    ItemTid tid;
    int lv = 0;
    Columns<FlagAttr> attrs, recast_attrs;
    FIELDS(tid, lv, attrs, recast_attrs)
};

/// Another player's hero, with all that it wears.
struct ServerOtherHero {
    HeroId id;
    HeroTid hero_tid;
    int hero_level = 0, hero_step = 0, hero_star = 0;
    Amount hero_fight = 0;
    int fashion_id = 0;
    int open_exclusive = 0;
    int skill_fashion_id = 0, skill_fashion_lv = 0;
    std::vector<ServerHeroEquip> hero_equip_list;
    std::vector<HeroRuneInfo> hero_rune_list;
    std::vector<ServerHeroTalent> hero_talent_list;
    std::vector<HeroHolyEquipInfo> hero_god_list;
    std::vector<ServerGiftSkill> talent_skill_list;
    std::vector<ServerVice> vice_list;
    int treasure_lv = 0, treasure_step = 0;
    Columns<ServerCombGem> treasure_combs;
    Columns<ServerGem> treasure_gems;
    std::vector<ServerStone> hero_stone;
    int totem_type = 0, totem_lv = 0, totem_step = 0;
    int destiny = 0;
    std::vector<ServerOtherFlag> hero_flag;
    int two_image = 0;
    FIELDS(id, hero_tid, hero_level, hero_step, hero_star, hero_fight, fashion_id, open_exclusive, skill_fashion_id,
           skill_fashion_lv, hero_equip_list, hero_rune_list, hero_talent_list, hero_god_list, talent_skill_list,
           vice_list, treasure_lv, treasure_step, treasure_combs, treasure_gems, hero_stone, totem_type, totem_lv,
           totem_step, destiny, hero_flag, two_image)
};

/// A hero lent by the player `id`.
struct ServerSupportHero {
    PlayerId id;
    HeroId hero_id;
    HeroTid hero_tid;
    int hero_level = 0, hero_star = 0;
    Amount hero_fight = 0, hero_hp_max = 0;
    int is_use = 0;
    int fashion_id = 0;
    FIELDS(id, hero_id, hero_tid, hero_level, hero_star, hero_fight, hero_hp_max, is_use, fashion_id)
};

struct ServerChampionHero {
    int position = 0;
    HeroTid hero_tid;
    int hero_level = 0, hero_star = 0;
    int fashion_id = 0;
    FIELDS(position, hero_tid, hero_level, hero_star, fashion_id)
};
