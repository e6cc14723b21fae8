#pragma once

#include <cmath>
#include <optional>

#include "package/props/ItemRecords.h"

/// A gift pack, sold for diamonds or given away.
struct SuperGiftVo {
    int id = 0;
    /// The pack itself, as an item.
    ItemTid item_id;
    TextId gift_name;
    /// The number of its pictures.
    int icon = 0;
    /// The full price, and that for which it is sold.
    Amount cost = 0, cost_buy = 0;
    ServerItems award;
    int level_limit = 0;
    int discount = 0;
    /// 0 once it is sold out. Left out, it is as it was.
    std::optional<int> isSellEnd;
    /// Purchases left, and allowed.
    int remain_times = 0, total_times = 0;
    /// Further purchases, which are told apart.
    int uncommon_times = 0;
    FIELDS(id, item_id, gift_name, icon, cost, cost_buy, award, level_limit, discount, isSellEnd, remain_times,
           total_times, uncommon_times)

    bool getIsFreeGift() const { return cost_buy <= 0; }
    bool getIsSellEnd() const { return isSellEnd == 0; }
    /// Whether it waits to be taken for nothing.
    bool isGiftWaiting() const { return getIsFreeGift() && !getIsSellEnd(); }
    int getBoughtTimes() const { return total_times - remain_times; }
    /// The price in tenths of the full one, cut to one decimal.
    double getLocalCountDiscount() const {
        return std::floor(static_cast<double>(cost_buy) * 100 / static_cast<double>(cost)) / 10;
    }

    std::string getIconPath() const { return fmt::format("icons/super_gift_icon/super_gift_{}.png", icon); }
    std::string getNamePath() const { return fmt::format("icons/super_gift_icon/super_gift_name_{}.png", icon); }
    std::string getTopPath() const { return fmt::format("icons/super_gift_icon/super_gift_bg{}.png", icon); }
    /// Asks for the player's level.
    bool checkLvLimit() const;
};
