#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/timegift/ActivityTimeGiftScreens.h"

class ActivityTimeGiftModel;
struct ActivityGiftInfoVo;
struct SC_UPDATE_FOREVER_GIFT;
struct SC_UPDATE_TIME_LIMIT_GIFT;

/// The entry point of the gifts that the server offers when the player has reached something.
class ActivityTimeGiftController : public Controller<ActivityTimeGiftController, ActivityTimeGiftModel> {
public:
    void openActivityTimeLimitGiftView(const TimeLimitGiftChoice& choice = {});
    /// Offers the gift that a hero's new star has earned, if there is one, and only once. For the screens that show a
    /// gain to call as they close.
    void offerStarGift();

private:
    void registerSocketHandler() override;
    void onSCUpdateTimeLimitGift(const SC_UPDATE_TIME_LIMIT_GIFT& packet);
    void onSCUpdateForeverGift(const SC_UPDATE_FOREVER_GIFT& packet);
    void offer(const ActivityGiftInfoVo& gift);
};
