/*
 * Joins the packets of the online awards to their model and screen.
 */
#pragma once

#include "core/mvc/BaseController.h"

class ActivityOnlineModel;
struct SC_ONLINE_REWARDS_GET_TIME;
struct SC_ONLINE_REWARDS_STATE;

/// The entry point of the awards for time spent online.
class ActivityOnlineController : public Controller<ActivityOnlineController, ActivityOnlineModel> {
public:
    void openOnlineAwardView();
    // The index is the award's own, as `ItemAwardStateVo::getIndex` gives it, not its place in the
    // list.
    void reqOnlineRewardsGetAward(int index);

private:
    void registerSocketHandler() override;
    void onSCOnlineRewardsGetTime(const SC_ONLINE_REWARDS_GET_TIME& packet);
    void onSCOnlineRewardsState(const SC_ONLINE_REWARDS_STATE& packet);
};
