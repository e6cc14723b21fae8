#pragma once

#include <string>

#include "package/common/GameTypes.h"
#include "package/global/GameDefine.h"

/// One of the six offers of the elf shop. Each is sold once, until the shop is refreshed.
struct ElfVo {
    static constexpr int kOnSale = 1, kBought = 2;

    /// Its place, from 1.
    int id = 0;
    ItemTid item_tid;
    Amount num = 0;
    MoneyType pay_type{};
    Amount price = 0;
    /// In thousandths, where 10 is the full price; 0 says nothing of it.
    int discount = 0;
    int state = kOnSale;
    /// 0 for none, or which badge it carries for an activity.
    int is_activity = 0;
    FIELDS(id, item_tid, num, pay_type, price, discount, state, is_activity)
    bool operator==(const ElfVo&) const = default;

    bool getCanBuy() const { return state != kBought; }
    /// In tenths of the full price.
    double getDiscount() const { return static_cast<double>(discount) / 1000; }
    bool isHaveDiscount() const { return discount != 0 && discount != 10000; }

    // What follows asks the game.

    std::string getItemName() const;
    std::string getPayIcon() const;
    std::string getPriceStr() const;
    /// Empty without an activity.
    std::string getActivityTip() const;
};
