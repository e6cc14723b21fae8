#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/GameTypes.h"

/// How many challenges a VIP level may buy in a day.
struct VipPurchases {
    int vip = 0, limit = 0;
    FIELDS(vip, limit)
};

/// The parameters that several parts of the ranked seasons read.
namespace SeasonParam {

// The regular season's challenges: free ones, and those to buy.
inline constexpr ParamId<int> kFreeChallenges{143}, kMostPurchases{144};
inline constexpr ParamId<std::vector<VipPurchases>> kPurchases{141};
inline constexpr ParamId<std::vector<int>> kPrices{142};

/// The lowest dan of the king tier, and how many days before the season's end it opens.
inline constexpr ParamId<int> kKingDan{339}, kKingDays{340};
inline constexpr ParamId<int> kKingChallenges{343};
inline constexpr ParamId<std::vector<VipPurchases>> kKingPurchases{341};
inline constexpr ParamId<std::vector<int>> kKingPrices{342};

}  // namespace SeasonParam
