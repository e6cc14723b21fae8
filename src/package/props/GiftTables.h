#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// One of the awards that a box offers.
struct GiftChoiceCfg {
    ItemTid tid;
    /// For each box opened.
    Amount num = 0;
    /// The player level from which it is listed.
    int preview_lv = 0;
    /// The player level and the world level from which it can be chosen.
    int person_lv = 0, world_lv = 0;
    /// Its page; with 0 on any choice the box has no pages.
    int tab_index = 0;
    std::string tab_name;
    /// The hero that the award shows, if any.
    HeroTid hero_id;
    FIELDS(tid, num, preview_lv, person_lv, world_lv, tab_index, tab_name, hero_id)
};

/// What a box holds; keyed by the first `value` of the box's item row.
struct GiftCfg {
    /// Whether its tip is the gift-pack tip, which lists the choices.
    bool is_special_tips = false;
    std::vector<GiftChoiceCfg> choice_list;
    FIELDS(is_special_tips, choice_list)
};
TABLE(getGiftCfg, "gift_data", GiftCfg)
