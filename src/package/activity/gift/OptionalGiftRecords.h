#pragma once

#include <map>

#include "package/common/GameTypes.h"

/// An item that the player may choose for a slot.
struct OptionalGiftChoice {
    ItemTid item_tid;
    Amount item_num = 0;
    /// Only the first counts: with the type 1 the feature that it names must be open, with any other the player must
    /// have reached that level.
    std::vector<TypeValue> select_limit;
    FIELDS(item_tid, item_num, select_limit)
};

struct OptionalGiftSlot {
    /// From 1, without gaps.
    int id = 0;
    std::vector<OptionalGiftChoice> select_list;
    FIELDS(id, select_list)
};

/// A pack with a fixed award and two or three slots, for each of which the player chooses an item.
struct OptionalGift {
    int gift_id = 0, order_id = 0;
    /// In money.
    double cost = 0;
    /// 0 for a free pack.
    int pay_id = 0;
    /// What the limit is for: the whole event, a day and so on.
    int limit_buy_type = 0;
    int limit_buy_count = 0, already_buy_count = 0;
    /// Templates and counts.
    std::vector<TypeValue> permanent_award;
    std::vector<OptionalGiftSlot> select_list;
    /// What was chosen at the last purchase: slots and templates.
    std::vector<TypeValue> last_buy_select;
    FIELDS(gift_id, order_id, cost, pay_id, limit_buy_type, limit_buy_count, already_buy_count, permanent_award,
           select_list, last_buy_select)

    bool isFree() const { return pay_id == 0; }
    bool isSoldOut() const { return already_buy_count >= limit_buy_count; }
};

/// What the player has chosen, by slot.
using OptionalGiftChoices = std::map<int, OptionalGiftChoice>;
