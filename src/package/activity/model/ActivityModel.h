#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityRedBagVo;
class ActivityVo;
class TimeLimitGiftVo;
class ItemAwardStateVo;
struct ServerActivity;
struct TypeValue;

/// The list of timed activities. What one of them shows belongs to its family.
class ActivityModel : public BaseModel {
public:
    void parseActivityServerData(const std::vector<ServerActivity>& activities);
    void activityUpdate(const std::vector<ServerActivity>& activities);
    /// The type of each is the id of an activity.
    void activityDelete(const std::vector<TypeValue>& activities);

    /// Null for one that is not announced.
    Ref<ActivityVo> getActivityInfoById(int activityId) const;
    /// Those of that type that have a tab, in the order of the tabs.
    std::vector<Ref<ActivityVo>> getDataListByType(ActivityType type) const;
    /// The first of these that has something to claim, or else the first.
    std::optional<int> getFirstActivityID(ActivityType type) const;
    /// Whether any activity of that type has something to claim, one without a tab included.
    bool getIsRedByType(ActivityType type) const;
    /// By its state. `ActivityController::getActivityIsOpen` goes by its end.
    bool getActivityIsOpen(int activityId, bool orAnnounced = false) const;

    // 0, or empty, for an activity that is not announced.
    Timestamp getStartTimeById(int activityId) const;
    Timestamp getEndTimeById(int activityId) const;
    std::string getDesById(int activityId) const;
    std::string getTimeColor(int activityId) const;
    int getRedNum(int activityId) const;

    /// Until the last sale ends.
    std::string getLimitSaleEndTimeStr() const;

    std::vector<Ref<TimeLimitGiftVo>> getActivityGiftList() const;
    std::vector<Ref<TimeLimitGiftVo>> getForeverGiftList() const;
    std::string getTimeLimitGiftTimeStr() const;
    std::string getForeverGiftTimeStr() const;
    std::string getQixiTimeStr() const;

    bool isShowDailyChargeRedDot() const;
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

    bool hasActivityRedBag() const;
    /// Null when it is over.
    Ref<ActivityRedBagVo> getRedBagInfo(int redBagId) const;

private:
    std::map<int, Ref<ActivityVo>> _activities;
};
