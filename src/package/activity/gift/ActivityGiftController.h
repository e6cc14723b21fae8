#pragma once

#include "core/mvc/BaseController.h"

struct TypeValue;

/// The pages that sell packs for money.
class ActivityGiftController : public Controller<ActivityGiftController> {
public:
    // Packs with items of the player's choice.
    void reqGetPrivateBuyGiftInfo(int activityId);
    void reqGetPrivateBuyFreeAward(int activityId, int giftId, const std::vector<TypeValue>& choices);
    /// Buys the activity's pack for diamonds.
    void reqGoldSuperGiftBuy(int activityId);

private:
    void registerSocketHandler() override;
};
