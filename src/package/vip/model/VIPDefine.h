#pragma once

#include "base/Ids.h"

/// Goods of the payment service, in its own terms. The features name theirs by a pay id.
using PayItemId = Id<"pay item">;

namespace VIPDefine {

enum class VIPTab { Recharge = 1, Vip, DailyGift, Privilege };

/// What kind of goods the payment service sells under a pay id.
enum class CHARGE_ITEM_TYPE { DIAMOND = 1, DIRECT_PAY = 2, ADMIN_GIFT = 99 };

/// The refreshes of the elf shop that may be paid for.
inline constexpr int VIP_PRIVILEGE_4 = 4;

}  // namespace VIPDefine

using VIPDefine::CHARGE_ITEM_TYPE;
using VIPDefine::VIPTab;
