/*
 * Keeps one record per activity id and tells the rest of the client what has changed. A full list
 * replaces all records, an update adds or refreshes some, and a deletion removes some; each of the
 * three finishes with the map before it fires events, so that listeners find the new state.
 * Questions about a hall walk the whole map, while those about one activity's times, texts or red
 * number turn an unknown id into 0 or an empty text.
 */
#include "package/activity/model/ActivityModel.h"

#include "core/base/EventBus.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/mainUI/MainUIEvents.h"

// Builds new records even for ids already held, so a `Ref` taken before this call no longer
// follows the model. If an id comes twice, the later entry wins.
void ActivityModel::parseActivityServerData(const std::vector<ServerActivity>& activities) {
    _activities.clear();
    for (const ServerActivity& activity : activities) {
        const auto record = make<ActivityVo>();
        record->parseServerData(activity);
        _activities[activity.id] = record;
    }
    fireGlobalEvent(Event::InitActivity);
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

// Leaves activities that the list doesn't name as they are. Example: 12 is held as Notice, and the
// list has 12 as Running with the same number and an unknown 700. Then `Activity_New_Open` names
// 700, `Activity_State_Change` names 12, `Activity_RedNum_Change` isn't fired, and
// `ActivityUpdate` names both.
void ActivityModel::activityUpdate(const std::vector<ServerActivity>& activities) {
    std::vector<int> all, opened, inOtherState, withOtherCount;
    for (const ServerActivity& activity : activities) {
        all.push_back(activity.id);
        // The lookup inserts an empty entry for an unknown id; `record` refers to that entry, so
        // the assignment below fills it in the map.
        Ref<ActivityVo>& record = _activities[activity.id];
        if (!record) {
            record = make<ActivityVo>();
            opened.push_back(activity.id);
        } else {
            // Both comparisons need the old values, so they come before `parseServerData`
            // overwrites them.
            if (record->getState() != activity.state) inOtherState.push_back(activity.id);
            if (record->getRedNum() != activity.num) withOtherCount.push_back(activity.id);
        }
        record->parseServerData(activity);
    }
    if (!opened.empty()) fireGlobalEvent(Event::Activity_New_Open, opened);
    if (!inOtherState.empty()) fireGlobalEvent(Event::Activity_State_Change, inOtherState);
    if (!withOtherCount.empty()) fireGlobalEvent(Event::Activity_RedNum_Change, withOtherCount);
    fireGlobalEvent(Event::ActivityUpdate, all);
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

void ActivityModel::activityDelete(const std::vector<TypeValue>& activities) {
    const std::vector<int> ids = mapped(activities, &TypeValue::type);
    // Erasing an unknown id does nothing, yet `DeleteActivity` names it all the same.
    for (const int id : ids) _activities.erase(id);
    fireGlobalEvent(Event::DeleteActivity, ids);
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

Ref<ActivityVo> ActivityModel::getActivityInfoById(int activityId) const {
    return getOr(_activities, activityId);
}

std::vector<Ref<ActivityVo>> ActivityModel::getDataListByType(ActivityType type) const {
    std::vector<Ref<ActivityVo>> shown;
    for (const auto& [id, activity] : _activities)
        if (activity->getType() == type && activity->isShowBtn()) shown.push_back(activity);
    // The map runs by rising id, and the stable sort keeps that for equal orders: ids 5, 8 and 9
    // with orders 2, 1 and 2 become 8, 5, 9.
    std::ranges::stable_sort(shown, {}, [](const Ref<ActivityVo>& activity) { return activity->getOrder(); });
    return shown;
}

std::optional<int> ActivityModel::getFirstActivityID(ActivityType type) const {
    const std::vector<Ref<ActivityVo>> shown = getDataListByType(type);
    if (shown.empty()) return std::nullopt;
    // Null when none has a number above 0; `front()` then steps in, which needs the check for an
    // empty list above.
    const auto* red = findIf(shown, [](const Ref<ActivityVo>& activity) { return activity->getRedNum() > 0; });
    return (red ? *red : shown.front())->getID();
}

bool ActivityModel::getIsRedByType(ActivityType type) const {
    return std::ranges::any_of(_activities, [type](const auto& entry) {
        return entry.second->getType() == type && entry.second->getRedNum() > 0;
    });
}

bool ActivityModel::getActivityIsOpen(int activityId, bool orAnnounced) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    if (!activity) return false;
    return activity->getState() == ActivityState::Running || (orAnnounced && activity->getIsNotice());
}

Timestamp ActivityModel::getStartTimeById(int activityId) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    return activity ? activity->getStartTime() : 0;
}

Timestamp ActivityModel::getEndTimeById(int activityId) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    return activity ? activity->getEndTime() : 0;
}

std::string ActivityModel::getDesById(int activityId) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    return activity ? activity->getTipDes() : "";
}

std::string ActivityModel::getTimeColor(int activityId) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    return activity ? activity->getTimeColor() : "";
}

int ActivityModel::getRedNum(int activityId) const {
    const Ref<ActivityVo> activity = getActivityInfoById(activityId);
    return activity ? activity->getRedNum() : 0;
}

std::string ActivityModel::getLimitSaleEndTimeStr() const {
    // Starting from the present keeps sales that are over from counting: at 1000, ends of 900 and
    // 1600 leave 600, and with no running sale about 0 is left.
    Timestamp end = serverTime();
    for (const auto& [id, activity] : _activities)
        if (activity->getType() == ActivityType::LimitSale) end = std::max(end, activity->getEndTime());
    return TimeUtil::getRemainTime17(end - serverTime());
}

std::string ActivityModel::getQixiTimeStr() const {
    constexpr int kTanabata = 650;
    return TimeUtil::getRemainTime17(secondsUntil(getEndTimeById(kTanabata)));
}
