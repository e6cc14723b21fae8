#pragma once

#include <optional>

#include "core/mvc/BaseModel.h"
#include "package/activity/recharge/ActivityRechargeProtocol.h"

class ActivityRechargeModel : public BaseModel {
public:
    void parseDailyPayAwardState(const SC_DAILY_PAY_AWARD_STATE& state) { _dailyCharge = state; }
    /// Whether today's rewards wait to be claimed, or to be seen.
    bool isShowDailyChargeRedDot() const {
        return _dailyCharge && (_dailyCharge->hitState == 0 || _dailyCharge->awardState == ITEM_AWARD_STATE::CanGet);
    }

private:
    std::optional<SC_DAILY_PAY_AWARD_STATE> _dailyCharge;
};
