#pragma once

#include "package/adventure/model/AdventureDefine.h"
#include "package/common/FighterRecord.h"
#include "package/global/GameDefine.h"
#include "package/props/ItemRecords.h"

/// A hero of the adventure, or a monster.
using AdventureHeroInfoVo = FighterRecord;

/// Goods that are sold once.
struct AdventureGoodsInfoVo {
    int goods_id = 0;
    ItemTid tid;
    Amount num = 0;
    MoneyType assets_type{};
    Amount assets_num = 0;
    /// In tenths of the full price; 0 for none.
    int discount = 0;
    int is_buy = 0;
    FIELDS(goods_id, tid, num, assets_type, assets_num, discount, is_buy)

    bool isBuy() const { return is_buy == 1; }
};

struct AdventureGrid {
    int grid_id = 0;
    AdventureDefine::GridState state{};
    AdventureHeroInfoVo monster_info;
    std::vector<AdventureGoodsInfoVo> mystery_shop_list;
    AdventureDefine::EventType event_type{};
    /// By `EventParamKey`.
    std::vector<TypeValue> event_param_list;
    FIELDS(grid_id, state, monster_info, mystery_shop_list, event_type, event_param_list)
};

struct AdventureBlessingInfoVo {
    AdventureDefine::BlessingType type{};
    int total_num = 0;
    /// How many of them may still be used.
    int remain_use_num = 0;
    FIELDS(type, total_num, remain_use_num)
};
