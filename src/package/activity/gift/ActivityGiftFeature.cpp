/*
 * Registers the gift controller together with its screens: one dialog and nine activity pages.
 * Each page is tied to a number of its own in this list, and all of them hang on the same
 * controller entry, which therefore has to be created first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/gift/ActivityGiftController.h"
#include "package/activity/gift/view/ActivityCustomizedGiftView.h"
#include "package/activity/gift/view/ActivityKeepingTheSupremeView.h"
#include "package/activity/gift/view/ActivitySuccubusView.h"
#include "package/activity/gift/view/ActivitySuperValueGiftPackageView.h"
#include "package/activity/gift/view/OptionalGiftPages.h"
#include "package/activity/gift/view/OptionalItemDetailView.h"
#include "package/activity/gift/view/SingleGiftPages.h"

void registerActivityGiftFeature(ModuleDefine& modules) {
    auto gifts = modules.addController<ActivityGiftController>(ModuleID::ActivityGift);
    // Added as a plain screen and not as an activity page, because it is opened with arguments:
    // the pack, the label of its button and the callback for the choice.
    gifts.addScreen(UI::OptionalItemDetailView);
    addActivityPage(gifts, UI::ActivityWishLishView, {22});
    addActivityPage(gifts, UI::OptionalItemView, {23});
    addActivityPage(gifts, UI::ActivitySuperValueGiftPackageView, {24});
    addActivityPage(gifts, UI::ActivityDaXiaoQiaoSkinBag, {2});
    addActivityPage(gifts, UI::ActivityExpertSummonHero, {3});
    addActivityPage(gifts, UI::ActivityGiftUndertintView, {4});
    addActivityPage(gifts, UI::ActivityKeepingTheSupremeView, {36});
    addActivityPage(gifts, UI::ActivityCustomizedGiftView, {37});
    addActivityPage(gifts, UI::ActivitySuccubusView, {38});
}
