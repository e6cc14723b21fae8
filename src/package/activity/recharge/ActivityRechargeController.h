#pragma once

#include "core/mvc/BaseController.h"

class ActivityRechargeModel;

/// The entry point of the rewards for recharging: the first time, every day, and on each of seven days.
class ActivityRechargeController : public Controller<ActivityRechargeController, ActivityRechargeModel> {
public:
    void openActivityFirstChargeView();
    void openDailyChargeView();

    void reqDailyPayInfo();
    void reqDailyPayGetAward(int id);

private:
    void registerSocketHandler() override;
};
