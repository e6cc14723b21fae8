#pragma once

#include "core/mvc/BaseController.h"

class ActivityExchangeModel;

/// The pages that trade items or scores for goods, and those that sell through the shop feature. What they show comes
/// as events; only the red dots of the group buy and the activities' shops are kept.
class ActivityExchangeController : public Controller<ActivityExchangeController, ActivityExchangeModel> {
public:
    void reqVarietyStoreExchange(int activityId, int rowId, int count);
    void reqYunyingExchangeRemind(int activityId, int exchangeId, bool isReminded);
    /// The player has seen the time-limited exchange.
    void reqLimitExchangeHit(int activityId);
    /// Claims the box, or only asks what is in it.
    void reqYunyingBoatCollectBoxGain(int activityId, int boxId, bool isClaim);
    void reqYunyingBoatCollectExchange(int activityId, int exchangeId, int count);
    void reqYunyingBoatCollectExchangeRemind(int activityId, int exchangeId, bool isReminded);
    void reqYunyingTaskExchangeInfo(int activityId);
    /// Claims a box of a gift, or with the gift 0 one of the whole server.
    void reqYunyingGroupBuyGet(int activityId, int giftId, int boxIndex);
    void reqYunyingGroupBuyExchange(int activityId, int exchangeId, int count);

    /// The caves treasure at its second shop.
    void openCaveShop2();

private:
    void registerSocketHandler() override;
};
