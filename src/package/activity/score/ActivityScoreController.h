#pragma once

#include "core/mvc/BaseController.h"

/// The pages whose tasks or purchases bring points, with awards for reaching some number of them. All that they show
/// comes as events.
class ActivityScoreController : public Controller<ActivityScoreController> {
public:
    /// A target of the whole event, and one of the day.
    void reqDynastyTargetAward(int activityId, int targetId);
    void reqDynastyDayTargetAward(int activityId, int targetId);
    void reqYunyingGatheringTargetAward(int activityId, int targetId, int chosenTid);

    void reqDragonBlessing(int activityId);
    void reqDragonBlessBoxAward(int activityId, int boxId);
    /// Its answer opens the list of what was won.
    void reqDragonBlessRecord(int activityId);

    void reqYunyingBlessingGet(int activityId, int index);
    void reqYunyingBlessingWish(int activityId, int wishId, int count);

    void reqYunyingRichFlowerTargetAward(int activityId, int targetId);
    void reqYunyingRichFlowerExchangeAward(int activityId, int boxId, int count);

private:
    void registerSocketHandler() override;
};
