#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class ActivitySevenGoalsModel;

/// The entry point of the seven-day goals of a new player.
class ActivitySevenGoalsController : public Controller<ActivitySevenGoalsController, ActivitySevenGoalsModel> {
public:
    void openActivitySevenDay();

    /// Claims the box of that score.
    void reqGetSevenGoalAward(Amount score);
    void reqBuySevenGoalWelfare(int day, int packId);
    void reqSevenGoalAward(int activityId, int day, int taskId);

private:
    void registerSocketHandler() override;
};
