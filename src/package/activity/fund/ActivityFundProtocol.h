#pragma once

#include "base/Fields.h"
#include "package/props/PropsDefine.h"

enum class FundState { NotBought, Claimable, Claimed };

struct ServerFund {
    RowKey<"month_fund_config"> id;
    /// The day that it is at, from 1.
    int day = 0;
    FundState status{};
    int pay_id = 0;
    /// When it began to pay.
    std::int64_t time = 0;
    FIELDS(id, day, status, pay_id, time)
};

/// The monthly funds, and until when they are on offer.
struct SC_MONTH_FUND {
    std::int64_t endTime = 0;
    std::vector<ServerFund> fundList;
    PACKET(SC_MONTH_FUND, 99001, endTime, fundList)
};
struct CS_MONTH_FUND_AWARD {
    int fundId = 0, day = 0;
    PACKET(CS_MONTH_FUND_AWARD, 99002, fundId, day)
};

/// What the growth fund pays at a level of the player.
struct GrowthFundAward {
    int id = 0;
    int need_level = 0;
    /// In diamonds.
    Amount base_num = 0, extra_num = 0;
    ITEM_AWARD_STATE award_state{};
    FIELDS(id, need_level, base_num, extra_num, award_state)
};

/// The growth fund. It does not say of which activity.
struct SC_FUND_INFO {
    std::vector<GrowthFundAward> awardInfoList;
    /// 1 once it is bought.
    int fundState = 0;
    /// In hundredths.
    Amount price = 0;
    int payId = 0;
    PACKET(SC_FUND_INFO, 99003, awardInfoList, fundState, price, payId)
};
