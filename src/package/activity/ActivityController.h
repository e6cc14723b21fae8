#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityModel;

struct TimeLimitGiftChoice {
    std::optional<int> giftId;
    /// The permanent gifts in place of the timed ones.
    bool isForever = false;
};

/// The entry point of timed activities.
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

    /// Leads a player who is short of diamonds to the best offer.
    void openWelfareViewByCharge();
    void openActivityTimeLimitGiftView(const TimeLimitGiftChoice& choice = {});
    /// Offers the gift that a hero's new star has earned, if there is one, and only once. For the screens that show a
    /// gain to call as they close.
    void offerStarGift();
    void openFundView();
    void openActivityFirstChargeView();
    void openLoginSevenDay();
    void openActivitySevenDay();
    void openActivityLimitPurchaseView();
    void openNewServerShopView();
    void openMagicBoxView();
    void openAdvanceLogView();
    void openDailyChargeView();
    void openActivityHeroRiseView();
    void openDownloadGiftView();
    void openOnlineAwardView();
    void openVIPQQServiceView();
    void openRealNameGiftView();
    void openCaveShop2();
    void openBeautyBattleView();

    void reqActivationCodeExchange(const std::string& code);
    /// Asks the web service for the customer-service contact of paying players.
    void requestVIPQQ();

    // What the entries of the main screen show.
    bool getActivityIsOpen(int activityId) const;
    bool getActivityIsRed(int activityId) const;
    bool checkRedDoc(int activityId) const;
    bool getActivityTopRightIconShow(ActivityType type) const;
    bool getShuangQingShow() const { return getActivityTopRightIconShow(ActivityType::DoubleEleven); }
    bool getThanksGivingDayShow() const { return getActivityTopRightIconShow(ActivityType::ThanksGivingDay); }
    bool getTimeActivityShow() const { return getActivityTopRightIconShow(ActivityType::ActivityLimitTime); }
    bool getLimitPurchaseRed() const;
    std::string getLimitPurchaseTimeStr() const;
    std::string getNewServerShopTimeStr() const;
    std::string getSevenLoginGift() const;

    // The "draw again" buttons of the award popup.
    void GodsAndDevilsGoAgain(int times);
    void handleBeautyDraw(int drawKind);
    void onDialDrawAgain(int times);
    void onYunyingTeamTreasureTake(int drawKind);
    void sendMagicHeroLottry(int drawKind);

    void openActivityRedBagListView();
    /// The bag, unopened. The request opens it, or shows who has taken its shares.
    void openActivityRedBag(int redBagId);
    void reqOpenRedBag(int redBagId);
    void openBeautyBattleFormationView();
    void reqSevenLoginForeshow();

private:
    void registerSocketHandler() override;
};
