#pragma once

#include <tuple>

#include "package/common/GameTypes.h"
#include "package/global/GameDefine.h"

/// What a shop offers, as the server sends it. A feature that sells in its own way fills one in to ask for a quantity.
struct ShopItemVo {
    /// It means something only within one shop.
    int id = 0;
    /// `None` when the price is paid in `pay_item`.
    MoneyType pay_type{};
    ItemTid pay_item;
    /// Of one purchase, which gives `num` items.
    Amount price = 0;
    ItemTid tid;
    Amount num = 0;
    /// Purchases so far, and how many are allowed; a limit of 0 is none. The first that is set counts: in all, a day, a
    /// week, a month.
    int buy_count = 0;
    int limit_day = 0, limit_week = 0, limit_month = 0, limit = 0;
    /// The VIP level that it is for.
    int limit_vip = 0;
    /// The most purchases at once when there is no limit.
    int batch = 0;
    int sort = 0;
    /// In tenths of the full price, or 1 for a badge that says no number; 0 for none.
    int discount = 0;
    /// The level of the guild-war shop that unlocks it.
    int guild_battle_shop_lvl = 0;
    bool is_new = false;
    /// A fixed place in the list, from 1; 0 is none.
    int show_pos = 0;
    /// The journey stars that it takes.
    int journey_shop_star = 0;
    FIELDS(id, pay_type, pay_item, price, tid, num, buy_count, limit_day, limit_week, limit_month, limit, limit_vip,
           batch, sort, discount, guild_battle_shop_lvl, is_new, show_pos, journey_shop_star)

    /// Whether a player who has agreed to one of them gets what he agreed to with the other.
    bool isSameOffer(const ShopItemVo& other) const {
        const auto terms = [](const ShopItemVo& goods) {
            return std::tuple(goods.id, goods.tid.value, goods.num, goods.pay_type, goods.pay_item.value, goods.price);
        };
        return terms(*this) == terms(other);
    }

    /// The limit that counts; 0 for none.
    int getLimitNum() const {
        for (const int most : {limit, limit_day, limit_week, limit_month})
            if (most != 0) return most;
        return 0;
    }
    bool getIsSellFinish() const { return getLimitNum() != 0 && buy_count >= getLimitNum(); }
    /// Purchases left; 0 without a limit.
    Amount getCanBuyNum() const { return getLimitNum() != 0 ? Amount{getLimitNum()} - buy_count : 0; }
    /// What one purchase may ask for, whatever the player holds.
    Amount getMaxBuyNum() const { return getLimitNum() != 0 ? getCanBuyNum() : batch; }

    // What follows asks the game.

    /// `getMaxBuyNum`, as far as the player can pay.
    Amount getRealCanBuyNum() const;
    /// How many the player has of what it is paid in.
    Amount getHeld() const;
    /// The item that it is paid in, or that stands for the currency.
    int getPayTid() const;
    std::string getPayIcon() const;
    std::string getName() const;
    /// "Today: 2/5"; empty without a limit.
    std::string getLimitStr() const;
};

using ShopItemVos = std::vector<ShopItemVo>;

/// Puts goods whose state has changed in the place of those with the same id.
void replaceGoods(ShopItemVos& goods, const ShopItemVos& changed);
