#pragma once

#include "core/mvc/BaseController.h"

class ActivityFundModel;
struct MonthFundDay;

/// The entry point of the funds, which are bought once and then pay for days or levels.
class ActivityFundController : public Controller<ActivityFundController, ActivityFundModel> {
public:
    void openFundView();
    void openFundAwardPreview(const std::vector<MonthFundDay>& days);
    void reqGetFundAwrad(int fundId, int day);

private:
    void registerSocketHandler() override;
};
