/*
 * Stores the awards of a pass and answers questions about its levels and tasks from the two
 * packets.
 */
#include "package/activity/herorise/model/ActivityHeroRiseVo.h"

void ActivityHeroRiseVo::updateAwardInfo(const SC_RISING_AWARD& awards) {
    _awards = awards;
    _hasAwards = true;
    // Readers take a level's row by its position, level 1 at index 0, so both tracks must be in id
    // order.
    std::ranges::sort(_awards.common_award, {}, &ActivityProgressVo::id);
    std::ranges::sort(_awards.high_award, {}, &ActivityProgressVo::id);
}

int ActivityHeroRiseVo::getLevelAfter(Amount points) const {
    // At level 3 with 80 of 100 points, 150 more make 230, which is two levels, so 5. Until
    // progress arrives the maximum is 0, and the check avoids dividing by it.
    return getMaxExp() > 0 ? getLevel() + static_cast<int>((getExp() + points) / getMaxExp()) : getLevel();
}

const ActivityGoals& ActivityHeroRiseVo::getTaskList(RiseTasks list) const {
    switch (list) {
        case RiseTasks::Week: return _data.week_task;
        case RiseTasks::Month: return _data.month_task;
        default: return _data.day_task;
    }
}

Timestamp ActivityHeroRiseVo::getTaskTime(RiseTasks list) const {
    switch (list) {
        case RiseTasks::Week: return _data.week_task_time;
        case RiseTasks::Month: return _data.month_task_time;
        default: return _data.day_task_time;
    }
}
