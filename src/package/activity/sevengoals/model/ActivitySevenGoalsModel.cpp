/*
 * Keeps the last full report of the seven-day goals, sorted for display, and merges later changes
 * into it. Box states are not stored but worked out from the score and the claimed list.
 */
#include "package/activity/sevengoals/model/ActivitySevenGoalsModel.h"

#include "base/Ranges.h"

using enum ITEM_AWARD_STATE;

void ActivitySevenGoalsModel::initSevenGoalInfo(const SC_SEVEN_TARGET_DATA& info) {
    _info = info;
    std::ranges::stable_sort(_info.boxes, {}, &SevenGoalBox::num);
    std::ranges::stable_sort(_info.days, {}, &GoalMissionTypeVo::id);
    for (GoalMissionTypeVo& day : _info.days) std::ranges::stable_sort(day.day_list, {}, &GoalVo::id);
}

void ActivitySevenGoalsModel::updateSevenGoalInfo(const SC_UPDATE_SEVEN_TARGET_DATA& changes) {
    // Before the first full report the stored id is 0, so changes for a real activity are dropped
    // until then.
    if (changes.activityId != _info.activityId) return;
    _info.curScore = changes.curScore;
    _info.gotList.insert(_info.gotList.end(), changes.gotList.begin(), changes.gotList.end());
    for (const GoalMissionTypeVo& changedDay : changes.days) {
        GoalMissionTypeVo* day = findBy(_info.days, &GoalMissionTypeVo::id, changedDay.id);
        // A day or tab that the full report did not have is skipped, not added, so the sorted
        // order holds.
        if (!day) continue;
        for (const GoalVo& changedTab : changedDay.day_list) {
            GoalVo* tab = findBy(day->day_list, &GoalVo::id, changedTab.id);
            if (!tab) continue;
            takeChanges(tab->task_list, changedTab.task_list, &ActivityProgressVo::id);
            takeChanges(tab->buy_list, changedTab.buy_list, &GoalWelfareVo::id);
        }
    }
}

ITEM_AWARD_STATE ActivitySevenGoalsModel::getBoxState(const SevenGoalBox& box) const {
    // Claimed is checked first, since a claimed box also has its score reached. With a score of
    // 50, an unclaimed box at 50 is CanGet and one at 60 NotGet.
    if (contains(_info.gotList, box.num)) return Got;
    return box.num <= _info.curScore ? CanGet : NotGet;
}

const GoalMissionTypeVo* ActivitySevenGoalsModel::getMissionInfoByday(int day) const {
    return findBy(_info.days, &GoalMissionTypeVo::id, day);
}

std::string ActivitySevenGoalsModel::getIconPath() const {
    // The last two digits of the id pick the folder, so 4102 gives png/seven_goals/2. Without a
    // report it is folder 1.
    return fmt::format("png/seven_goals/{}", _info.activityId == 0 ? 1 : _info.activityId % 100);
}
