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

/// A stone template at one level. `PropsModel` finds the rows; their keys mean nothing.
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
    /// Empty at the last level.
    ItemCounts up_cost;
    /// What a compound makes of it, and for how many coins; 0 at the last grade.
    ItemTid next_tid;
    Amount up_assets = 0;
    FIELDS(tid, lv, quality, type, fix_attr, attr_num, rand_attr, up_cost, next_tid, up_assets)

    /// Whether the value is the most that the stone can roll of that attribute.
    bool isTopRoll(int attrType, Amount value) const {
        return std::ranges::any_of(rand_attr, [&](const StoneRollCfg& roll) {
            return roll.color == StoneRollCfg::kTopColor && roll.type == attrType && roll.max <= value;
        });
    }
};
TABLE(getMagicStoneConfig, "magic_stone_config", MagicStoneCfg)
