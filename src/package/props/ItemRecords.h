#pragma once

#include "package/props/ItemAddOnRecords.h"
#include "package/props/PropsDefine.h"
#include "package/props/model/vo/FushiAttrVo.h"

// Items as the server sends them.

/// A stack in a package, or an entry of an award.
struct ServerItem {
    ItemId id;
    ItemTid tid;
    Amount num = 0;
    int bind = 0;
    /// In server time; 0 for never.
    std::int64_t expired_time = 0;
    /// Not shown: an item's colour is always its row's quality.
    int color = 0;
    /// One of `ITEM_SOURCE_TYPE`.
    int source = 0;
    std::optional<RuneInfo> rune_info;
    int dragon_ball_evolution_lvl = 0;
    Columns<AttrValue> god_attrs;
    int vice_lv = 1;
    Columns<FushiAttrVo> fushi_attrs;
    int fushi_lv = 0;
    int is_lock = 0;
    int flag_lv = 0;
    Columns<FlagAttr> flag_attrs, flag_recast_attrs;
    int flag_recast_times = 0;
    FIELDS(id, tid, num, bind, expired_time, color, source, rune_info, dragon_ball_evolution_lvl, god_attrs, vice_lv,
           fushi_attrs, fushi_lv, is_lock, flag_lv, flag_attrs, flag_recast_attrs, flag_recast_times)
};
using ServerItems = std::vector<ServerItem>;

/// A hero among the gains of an award.
struct AwardedHero {
    HeroTid hero_tid;
    int hero_star = 0, hero_level = 0, fashion_id = 0;
    FIELDS(hero_tid, hero_star, hero_level, fashion_id)
};

/// One claimable award of a feature's list.
struct ServerAwardState {
    int index = 0;
    ServerItems award_list;
    ITEM_AWARD_STATE state{};
    FIELDS(index, award_list, state)
};
