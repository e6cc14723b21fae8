#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/model/ActivityDefine.h"
#include "platform/qx/Fwd.h"

class ActivityModel;
struct ItemCount;
struct SC_PREVIEW_AWARD;

/// The entry point of timed activities: it keeps their list, opens the halls, and sends the requests that all families
/// share. What only one family has belongs to the controller in its folder.
class ActivityController : public Controller<ActivityController, ActivityModel> {
public:
    /// Opens the hall that lists the activity, at its page.
    void openActivityViewById(int activityId);
    void openActivityView(std::optional<int> activityId = {});
    void openWelfareView(std::optional<int> activityId = {});
    void openTimeActivityView(std::optional<int> activityId = {});
    void openShuangQingView(std::optional<int> activityId = {});
    void openThanksGivingDay(std::optional<int> activityId = {});
    /// The hall of one theme event. With an id it opens at that activity, provided that it is running.
    void openThemeHall(ActivityType type, std::optional<int> activityId = {});

    /// The activity's help text, beside the button that asks for it.
    void openHelp(int activityId, const Widget& button);
    /// Asks how often to exchange. The player can afford it `affordable` times, and `limit` times are allowed; the
    /// choice comes after the dialog has closed.
    void openBatchExchangeView(const ItemCount& item, Amount affordable, int limit, Callback<void(int)> onChosen);

    // What pages ask of the server. The answers come as events.
    void reqActivityInfo(int activityId);
    /// Claims a goal or a target.
    void reqActivityYunyingAward(int activityId, int itemId);
    /// The page has been seen for the first time.
    void reqActivityYunyingHit(int activityId);
    /// Asks for other tasks.
    void reqActivityTaskRefresh(int activityId);
    /// Its answer opens the list of the activity's rank awards.
    void reqPreviewAward(int activityId);

    /// Leads a player who is short of diamonds to the best offer.
    void openWelfareViewByCharge();

    // What the entries of the main screen show.
    /// By its end. `ActivityModel::getActivityIsOpen` goes by its state.
    bool getActivityIsOpen(int activityId) const;
    /// Whether it has something to claim.
    bool getActivityIsRed(int activityId) const;
    bool getActivityTopRightIconShow(ActivityType type) const;
    bool getShuangQingShow() const { return getActivityTopRightIconShow(ActivityType::DoubleEleven); }
    bool getThanksGivingDayShow() const { return getActivityTopRightIconShow(ActivityType::ThanksGivingDay); }
    bool getTimeActivityShow() const { return getActivityTopRightIconShow(ActivityType::ActivityLimitTime); }

private:
    void registerSocketHandler() override;
    void onSCPreviewAward(const SC_PREVIEW_AWARD& packet);
    void openHall(ActivityType type, std::optional<int> activityId);
};
