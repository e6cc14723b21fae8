#pragma once

#include "core/mvc/BaseController.h"

class ActivityHeroRiseModel;
enum class RisePurchase;
enum class RiseTasks;

/// The entry point of the hero-rise pass, whose levels are won by tasks or bought.
class ActivityHeroRiseController : public Controller<ActivityHeroRiseController, ActivityHeroRiseModel> {
public:
    void openActivityHeroRiseView();

    void reqRisingAward(int activityId);
    void reqBuyLevel(int activityId, RisePurchase type, Amount value);
    void reqRisingTaskAward(int activityId, RiseTasks list, int taskId);

private:
    void reconnect() override;
    void registerSocketHandler() override;
};
