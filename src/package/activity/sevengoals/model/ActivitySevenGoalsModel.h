#pragma once

#include "core/mvc/BaseModel.h"
#include "package/activity/sevengoals/ActivitySevenGoalsProtocol.h"

class ActivitySevenGoalsModel : public BaseModel {
public:
    void initSevenGoalInfo(const SC_SEVEN_TARGET_DATA& info);
    /// Nothing changes for another activity.
    void updateSevenGoalInfo(const SC_UPDATE_SEVEN_TARGET_DATA& changes);

    int getId() const { return _info.activityId; }
    int getCurDay() const { return _info.curDay; }
    Amount getCurScore() const { return _info.curScore; }
    /// By ascending score.
    const std::vector<SevenGoalBox>& getLiveAwardBoxList() const { return _info.boxes; }
    ITEM_AWARD_STATE getBoxState(const SevenGoalBox& box) const;
    const std::vector<GoalMissionTypeVo>& getMission() const { return _info.days; }
    /// Null for a day that there is not.
    const GoalMissionTypeVo* getMissionInfoByday(int day) const;

    /// The folder of this event's pictures.
    std::string getIconPath() const;

private:
    SC_SEVEN_TARGET_DATA _info;
};
