#pragma once

#include "core/mvc/BaseController.h"

struct MagicBoxRewardArgs;

/// The entry point of the magic box and of the advance log, which work alike.
class ActivityMagicBoxController : public Controller<ActivityMagicBoxController> {
public:
    void openMagicBoxView();
    void openAdvanceLogView();
    void openMagicBoxRewardBox(const MagicBoxRewardArgs& args);

    // For either activity.
    void reqMagicBoxRechargeAward(int activityId, int id);
    void reqMagicBoxLvAward(int activityId, int id);

private:
    void registerSocketHandler() override;
};
