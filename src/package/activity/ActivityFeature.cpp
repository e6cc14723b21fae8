/*
 * Registers the controller of timed activities together with its screens: a full screen for each
 * row of `kActivityHalls`, then the popups that pages share.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/view/ActivityPopups.h"
#include "package/activity/view/ActivityViewMaster.h"

void registerActivityFeature(ModuleDefine& modules) {
    auto activities = modules.addController<ActivityController>(ModuleID::Activity);
    // A new row in that table gets its screen here without a further line.
    for (const ActivityHall& hall : kActivityHalls) activities.addFullScreen(hall.screen);

    activities.addScreen(UI::ActivityAwardPreviewView);
    activities.addScreen(UI::ActivityBatchExchangeView);
    activities.addScreen(UI::ActivityRankAwardView, {.touchClose = true});
    activities.addScreen(UI::WishAwardView);
}
