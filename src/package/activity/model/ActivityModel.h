#pragma once

#include "core/mvc/BaseModel.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityRedBagVo;
class ActivityVo;
class TimeLimitGiftVo;
class ItemAwardStateVo;

/// The state and rules of timed activities.
class ActivityModel : public BaseModel {
public:
    Ref<ActivityVo> getActivityInfoById(int activityId) const;
    int getRedNum(int activityId) const;
    bool getIsRedByType(ActivityType type) const;

    std::vector<Ref<TimeLimitGiftVo>> getActivityGiftList() const;
    std::vector<Ref<TimeLimitGiftVo>> getForeverGiftList() const;
    std::string getTimeLimitGiftTimeStr() const;
    std::string getForeverGiftTimeStr() const;
    std::string getFundEndTime() const;
    std::string getLimitSaleEndTimeStr() const;
    std::string getQixiTimeStr() const;

    bool checkFundRedDoc() const;
    bool isShowDailyChargeRedDot() const;
    bool isLoginGift() const;
    bool getNewServerShopRed() const;
    bool isVIPQQOpen() const;
    bool isDownloadGiftOpen() const;
    void setDownloadGiftState(int state);

    /// The first call of a day may also open the contest's prompt.
    bool getBeautyBattleIsShow();
    bool getBeautyBattleHasRed() const;

    /// Whether a hero's new star has earned a gift that the player has yet to be shown.
    bool isShowHeroTips() const { return getHeroStar() != 0; }
    int getHeroStar() const;
    /// 0 clears it.
    void setHeroStar(int star);

    /// The first online award that is unclaimed, or null.
    Ref<ItemAwardStateVo> getUnGotAwardStateVo() const;
    /// The server time from which it can be claimed.
    std::int64_t getOnlineAwardGetTime() const;

    /// The seven-day login by day, from 1: 0 locked, 1 claimable, 2 claimed.
    std::map<int, int> getLoginGiftInfo() const;
    std::optional<int> getSevenDayAwardState(int day) const;
    bool hasFirstDayAward() const;
    bool hasSingAward() const;
    bool hasActivityRedBag() const;
    /// Null when it is over.
    Ref<ActivityRedBagVo> getRedBagInfo(int redBagId) const;
};
