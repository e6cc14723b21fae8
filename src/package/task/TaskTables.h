#pragma once

#include <functional>

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/task/model/TaskDefine.h"

struct TaskCfg {
    TaskType type{};
    /// One of `DailyTaskSubType` or `TaskSubtype`, or the type's own.
    int sub_type = 0;
    /// May name the target value.
    TextId title;
    /// In rich text.
    TextId describe;
    /// The progress that completes it.
    Amount value = 0;
    ItemCounts award;
    /// Where its go button leads. The parameter is for a link to one hero.
    LinkKey jump;
    HeroId parameter;
    FIELDS(type, sub_type, title, describe, value, award, jump, parameter)

    std::string getTitle() const;
    std::string getContent() const;
    bool isEquityTask() const { return is(DailyTaskSubType::EquityPvp); }
    bool is(DailyTaskSubType subtype) const { return type == TaskType::Daily && sub_type == static_cast<int>(subtype); }
};
TABLE(getTaskCfg, "task_config", TaskCfg)

/// An activity of the weekly calendar.
struct TaskCalendarCfg {
    /// The function that must be open.
    int module_id = 0;
    /// Weekdays, 1 Monday to 7 Sunday.
    std::vector<int> date;
    /// Whether the days come from the feature's own schedule instead.
    bool is_special = false;
    TextId name, time_text, state_text;
    std::string icon;
    std::vector<ItemTid> awards;
    LinkKey jump;
    FIELDS(module_id, date, is_special, name, time_text, state_text, icon, awards, jump)
};
TABLE(getTaskCalendarCfg, "activity_calendar_config", TaskCalendarCfg)

namespace TaskCalendarRules {

/// The open activities of a weekday. `championStartDay` is the weekday on which the championship starts, when known.
std::vector<ConfigRow<TaskCalendarCfg>> getActivities(int weekday, const std::function<bool(int funcId)>& isOpen,
                                                      std::optional<int> championStartDay);

}  // namespace TaskCalendarRules
