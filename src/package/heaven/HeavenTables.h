#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct HeavenGoodsCfg {
    ItemTid item_id;
    Amount item_num = 0;
    Amount price = 0;
    /// Purchases a day; 0 for any number.
    int limit_day = 0;
    /// The chapters that have to be passed before it is shown, and before it can be bought.
    int notice_chapter = 0, open_chapter = 0;
    /// What counts in the question how many; only the first goods of all need it.
    ItemTid pay_item;
    FIELDS(item_id, item_num, price, limit_day, notice_chapter, open_chapter, pay_item)
};

/// A tab of the heaven shop. Goods that are shown later stand after the others, since the server knows them by place.
struct HeavenShopCfg {
    TextId name;
    std::vector<HeavenGoodsCfg> item_list;
    FIELDS(name, item_list)
};
TABLE(getHeavenShopCfg, "heaven_shop_config", HeavenShopCfg)
