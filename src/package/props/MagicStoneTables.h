#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

/// An attribute that a stone can roll, and its range in one colour.
struct StoneRollCfg {
    /// The colour whose highest value counts as an attribute's top value.
    static constexpr int kTopColor = ITEM_COLOR_TYPE::ORANGE;

    AttrId type;
    int color = 0;
    Amount min = 0, max = 0;
    int sort = 0;
    FIELDS(type, color, min, max, sort)
};

/// Stones that a level-up takes.
struct StoneMaterialCfg {
    int quality = 0, lv = 0;
    /// 0 for any kind.
    int type = 0;
    int num = 0;
    FIELDS(quality, lv, type, num)
};

/// How many attributes of each colour a stone rolls.
struct StoneAttrLimitCfg {
    int orange_attr = 0, violet_attr = 0, blue_attr = 0, green_attr = 0;
    FIELDS(orange_attr, violet_attr, blue_attr, green_attr)
};

/// A stone template at one level. `PropsModel` finds the rows; only `next_cfg` goes by their keys.
struct MagicStoneCfg {
    ItemTid tid;
    int lv = 0;
    int quality = 0;
    /// Its kind: the item's sub-type.
    int type = 0;
    AttrValues fix_attr;
    /// How many attributes it rolls, and from which.
    int attr_num = 0;
    std::vector<StoneRollCfg> rand_attr;
    /// Only the first entry counts.
    std::vector<StoneAttrLimitCfg> attr_limit;
    /// What the next level takes, with `up_assets` coins; empty at the last one.
    std::vector<StoneMaterialCfg> up_cost;
    Amount up_assets = 0;
    /// The stone that the next level makes of it; 0 for the same one.
    ItemTid next_tid;
    /// The row of the next level.
    RowKey<"magic_stone_config"> next_cfg;
    FIELDS(tid, lv, quality, type, fix_attr, attr_num, rand_attr, attr_limit, up_cost, up_assets, next_tid, next_cfg)

    /// Whether the value is the most that the stone can roll of that attribute.
    bool isTopRoll(int attrType, Amount value) const {
        return std::ranges::any_of(rand_attr, [&](const StoneRollCfg& roll) {
            return roll.color == StoneRollCfg::kTopColor && roll.type == attrType && roll.max <= value;
        });
    }
};
TABLE(getMagicStoneConfig, "magic_stone_config", MagicStoneCfg)
