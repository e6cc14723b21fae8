#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityVo;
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
    /// Until the Tanabata ends.
    std::string getQixiTimeStr() const;

private:
    std::map<int, Ref<ActivityVo>> _activities;
};
