#pragma once

#include "package/global/GameDefine.h"
#include "package/props/ItemRecords.h"

struct ShopItemVo;

/// Who holds a floor of the high tower, and can be challenged there.
struct HightTowerMasterVo {
    int floor = 0;
    PlayerId player_id;
    std::string name;
    int head = 0, head_bg = 0;
    FIELDS(floor, player_id, name, head, head_bg)

    bool getIsMe() const;
};

/// Goods of the star shop.
struct HightTowerGoodVo {
    /// The kinds of limits that have a tab.
    enum Limit { Daily = 1, Overall = 4 };

    int id = 0;
    /// The stars in all that it takes.
    int star = 0;
    /// The first is what shows and sells.
    ServerItems award_list;
    /// `None` for goods that are paid with money.
    MoneyType buy_type{};
    double price = 0;
    int pay_id = 0;
    int bought = 0, max = 0;
    int limit_type = 0;
    /// In hundredths of a tenth; 0 is none.
    int discount = 0;
    FIELDS(id, star, award_list, buy_type, price, pay_id, bought, max, limit_type, discount)

    bool getIsSellFinish() const { return bought >= max; }
    /// Empty for a limit that has no tab.
    std::string getLimitStr() const;
    /// For the question how many.
    ShopItemVo toShopItemVo() const;
};
