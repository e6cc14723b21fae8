/*
 * Registers the invite controller, three pages of the activity hall and three screens of their own
 * under one module.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/activity/invite/view/ActivityBhksView.h"
#include "package/activity/invite/view/CodePages.h"
#include "package/activity/invite/view/OutsideGiftViews.h"

// The handle returned for the controller is what each page and screen is added to, so the
// controller has to be added first.
void registerActivityInviteFeature(ModuleDefine& modules) {
    auto invite = modules.addController<ActivityInviteController>(ModuleID::ActivityInvite);
    addActivityPage(invite, UI::ActivityBhksView, {25});
    addActivityPage(invite, UI::ActivityInviteCodeView, {26});
    addActivityPage(invite, UI::ActivityKeyView, {27});

    invite.addScreen(UI::ActivityDownloadGiftView);
    invite.addScreen(UI::ActivityRealNameGiftView);
    // Alone among these screens, this one is registered with touchClose set.
    invite.addScreen(UI::ActivityVIPQQService, {.touchClose = true});
}
