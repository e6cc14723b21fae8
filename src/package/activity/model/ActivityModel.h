#pragma once

#include "core/mvc/BaseModel.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityVo;
class TimeLimitGiftVo;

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
};
