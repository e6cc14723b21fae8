#pragma once

#include <algorithm>

#include "base/Numbers.h"
#include "base/Text.h"
#include "package/props/ItemRecords.h"
#include "package/vip/model/VIPDefine.h"

/// Goods of the payment service.
struct PayGoodsVo {
    PayItemId item_id;
    CHARGE_ITEM_TYPE item_type{};
    std::string item_name, item_icon;
    /// The diamonds that it credits.
    Amount gold = 0;
    /// The currency's code, for the order.
    int money_type = 0;
    /// In hundredths.
    Amount amount = 0;
    int channel_id = 0;
    std::string item_title;
    /// The pay id, by which the features name their offers.
    std::string attr2;
    FIELDS(item_id, item_type, item_name, item_icon, gold, money_type, amount, channel_id, item_title, attr2)

    int getPayId() const { return parseInt(attr2).value_or(0); }
    double getPayPrice() const { return static_cast<double>(amount) / 100; }
};

/// A daily deal, or goods of the privilege shop.
struct ChargeGiftVo {
    /// The limit type of the bundle of all daily deals.
    static constexpr int kBundle = 9;

    int id = 0;
    /// The price in money. Goods without a pay id are sold for that many diamonds.
    double rmb = 0;
    TextId name, desc;
    int limit_type = 0;
    /// Purchases allowed, and made.
    int limits = 0, times = 0;
    int goods_id = 0;
    /// The VIP level that it takes.
    int vip_limit = 0;
    int type = 0;
    std::int64_t buy_time = 0;
    ServerItems award_list;
    bool is_double = false;
    /// The pay id.
    int direct_id = 0;
    FIELDS(id, rmb, name, desc, limit_type, limits, times, goods_id, vip_limit, type, buy_time, award_list, is_double,
           direct_id)

    bool isFree() const { return rmb == 0; }
    Amount getDiamonds() const { return toInt64(rmb); }
    bool isSoldOut() const { return times >= limits; }
};

/// A recharge: money for diamonds.
struct ChargePayVo {
    double rmb = 0;
    Amount diamond = 0;
    /// The diamonds on top.
    Amount give_diamond = 0;
    /// Until it has been bought once.
    bool is_first = false;
    /// Of its goods at the payment service.
    PayItemId item_id;
    int pay_id = 0;
    FIELDS(rmb, diamond, give_diamond, is_first, item_id, pay_id)
};

/// What a player gets on one day after his first recharges.
struct FirstChargeVo {
    struct Award {
        ItemTid tid;
        Amount num = 0;
        HeroTid hero_tid;
        FIELDS(tid, num, hero_tid)
    };

    /// 2 for an award of every day.
    int type = 0;
    int day = 0;
    ITEM_AWARD_STATE state{};
    std::vector<Award> award_list;
    FIELDS(type, day, state, award_list)
};

/// The awards for having paid so much.
struct FirstChargeInfoVo {
    int id = 0;
    /// The money needed, and paid so far.
    double amount = 0, charge_amount = 0;
    /// By day.
    std::vector<FirstChargeVo> list;
    FIELDS(id, amount, charge_amount, list)

    /// Payments with fractions may add up to a hair less than they should.
    bool isReached() const { return rounding((charge_amount - amount) * 100) >= 0; }
    bool isHaveReceive() const {
        return std::ranges::any_of(list,
                                   [](const FirstChargeVo& day) { return day.state == ITEM_AWARD_STATE::CanGet; });
    }
    bool isGetFinish() const {
        return std::ranges::all_of(list, [](const FirstChargeVo& day) { return day.state == ITEM_AWARD_STATE::Got; });
    }
};
