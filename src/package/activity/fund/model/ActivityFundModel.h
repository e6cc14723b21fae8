#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/activity/fund/ActivityFundProtocol.h"

/// A monthly fund, as the server last told of it.
class FundVo {
public:
    FundVo() = default;
    explicit FundVo(const ServerFund& fund) : _fund(fund) {}

    int getId() const { return _fund.id; }
    bool isAlreadBuy() const { return _fund.status != FundState::NotBought; }
    /// Whether today's award can be claimed.
    bool isGet() const { return _fund.status == FundState::Claimable; }
    int getDay() const { return _fund.day; }
    int getPayId() const { return _fund.pay_id; }
    Timestamp getBeginDay() const { return _fund.time; }
    /// It pays for 30 days.
    Timestamp getEndDay() const;

private:
    ServerFund _fund;
};

class ActivityFundModel : public BaseModel {
public:
    void updateFundInfo(const SC_MONTH_FUND& funds);

    const std::map<int, FundVo>& getFundList() const { return _fundList; }
    const FundVo* getFundInfoById(int fundId) const;
    /// The first fund that there is; 1 for none.
    int getOpenFundID() const;

    /// Whether any has an award for today.
    bool checkFundRedDoc() const;
    /// The time that the offer has left; empty once all are bought or it is over.
    std::string getFundEndTime() const;

private:
    Timestamp _endTime = 0;
    std::map<int, FundVo> _fundList;
};
