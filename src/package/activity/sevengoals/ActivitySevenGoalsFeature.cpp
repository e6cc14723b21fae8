/*
 * Registers the controller of the seven-day goals with its module id, and through it the full
 * screen that openActivitySevenDay() opens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/sevengoals/ActivitySevenGoalsController.h"
#include "package/activity/sevengoals/model/ActivitySevenGoalsModel.h"
#include "package/activity/sevengoals/view/ActivitySevenDay.h"

void registerActivitySevenGoalsFeature(ModuleDefine& modules) {
    auto goals = modules.addController<ActivitySevenGoalsController>(ModuleID::ActivitySevenGoals);
    goals.addFullScreen(UI::ActivitySevenDay);
}
