/*
 * Builds the texts of a task and picks the activities that run on a given weekday.
 */
#include "package/task/TaskTables.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"

namespace {

constexpr int kChampionFunc = 30;
constexpr std::array kChampionDaysAfterStart{1, 4};

bool runsOn(const TaskCalendarCfg& activity, int weekday, std::optional<int> championStartDay) {
    if (!activity.is_special) return contains(activity.date, weekday);
    // Counts the days since the start across the end of the week. With a start on day 6, weekday 0
    // gives floorMod(-6, 7) = 1 and runs, and weekday 2 gives 3 and doesn't. Without a start day
    // nothing special runs.
    return activity.module_id == kChampionFunc && championStartDay &&
           contains(kChampionDaysAfterStart, floorMod(weekday - *championStartDay, 7));
}

}  // namespace

std::string TaskCfg::getTitle() const {
    return lang(title, value);
}

std::string TaskCfg::getContent() const {
    // A task without a description gives an empty text.
    return describe ? lang(describe) : "";
}

std::vector<ConfigRow<TaskCalendarCfg>> TaskCalendarRules::getActivities(int weekday,
                                                                         const std::function<bool(int)>& isOpen,
                                                                         std::optional<int> championStartDay) {
    return filtered(ConfigManager::getTaskCalendarCfg(), [&](ConfigRow<TaskCalendarCfg> activity) {
        return isOpen(activity->module_id) && runsOn(*activity, weekday, championStartDay);
    });
}
