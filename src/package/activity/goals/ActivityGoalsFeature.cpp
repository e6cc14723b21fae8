/*
 * Registers ten pages of the activity goals on one controller, which is entered under
 * ModuleID::ActivityGoals. Each call ties a screen to a list holding a single number, and the page
 * headers are included for the view classes behind those screens. The pages share the controller
 * but no state of their own.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/goals/ActivityGoalsController.h"
#include "package/activity/goals/view/ActivityBusinessmanGiftView.h"
#include "package/activity/goals/view/ActivityProgressView.h"
#include "package/activity/goals/view/ActivityQixiFestivalView.h"
#include "package/activity/goals/view/DayTrackPages.h"
#include "package/activity/goals/view/FestivalPages.h"
#include "package/activity/goals/view/ProgressPages.h"

void registerActivityGoalsFeature(ModuleDefine& modules) {
    auto goals = modules.addController<ActivityGoalsController>(ModuleID::ActivityGoals);
    addActivityPage(goals, UI::ActivityProgressView, {10501});
    addActivityPage(goals, UI::ActivityProgressTwoView, {10502});
    addActivityPage(goals, UI::ActivityProgressThreeView, {10503});
    addActivityPage(goals, UI::ActivityProgressFourView, {10504});
    addActivityPage(goals, UI::ActivityQixiFestivalView, {10505});
    addActivityPage(goals, UI::ActivityDoubleHoliday, {10506});
    addActivityPage(goals, UI::ActivityExquisiteView, {10507});
    addActivityPage(goals, UI::ActivityBusinessmanGiftView, {10508});
    // The numbers jump from 10508 to 10511 here, so none can be worked out from its line's
    // position.
    addActivityPage(goals, UI::ActivitySeptemberAndAutumnView, {10511});
    addActivityPage(goals, UI::ActivityStartworkView, {10512});
}
