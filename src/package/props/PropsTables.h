#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

/// An item template.
struct ItemCfg {
    int id = 0;
    std::string name;
    TextId desc;
    /// The kind of item and its use, as the tips word them.
    std::string type_desc, use_desc;
    ITEM_TYPE type{};
    /// Means something only together with `type`: a currency's money type, a slot, a hero's camp.
    int sub_type = 0;
    int use_type = 0;
    int quality = 0;
    int icon = 0;
    /// The order among items of one quality.
    int sort = 0;
    int effect = 0;
    /// Parameters, by kind of item; for equipment the first is its key in "equip_config".
    std::vector<int> value;
    /// The link to where the item is used.
    LinkKey uicode;
    /// The links to where it is obtained.
    std::vector<LinkKey> source;
    int star = 0, step = 0, lev = 0;
    /// Whether its cell glitters.
    bool is_effect = false;
    ItemUse is_direct_use{};
    /// Whether several can be used at once, and whether the chooser then starts at the most.
    bool useall = false, defaultUseNum = false;
    bool can_share = false, can_sell = false;
    /// The first entry is the price of one piece.
    ItemCounts sell_item;
    FIELDS(id, name, desc, type_desc, use_desc, type, sub_type, use_type, quality, icon, sort, effect, value, uicode,
           source, star, step, lev, is_effect, is_direct_use, useall, defaultUseNum, can_share, can_sell, sell_item)
};
TABLE(getItemConfig, "item_data", ItemCfg)

struct ChipCandidateCfg {
    int hero_tid = 0;
    int rate = 0;
    FIELDS(hero_tid, rate)
};

struct ChipGroupCfg {
    std::vector<ChipCandidateCfg> rand_list;
    FIELDS(rand_list)
};

/// What a hero chip makes; keyed by the chip's item template.
struct ChipCompoundCfg {
    /// Chips for one hero.
    int num = 0;
    std::vector<ChipGroupCfg> rand_list;
    FIELDS(num, rand_list)
};
TABLE(getChipCompoundCfg, "chip_compound_config", ChipCompoundCfg)

namespace ChipRules {

/// Chips for one hero; 0 for an item that makes none.
int getNeedNum(int chipTid);
/// The heroes that so many chips make.
Amount getHeroCount(int chipTid, Amount chips);
/// The hero template that the chip is sure to make; none when the server draws among several.
std::optional<int> getOnlyHero(int chipTid);

}  // namespace ChipRules
