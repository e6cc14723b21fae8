#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/gift/ActivityGiftController.h"
#include "package/activity/gift/view/ActivityCustomizedGiftView.h"
#include "package/activity/gift/view/ActivityKeepingTheSupremeView.h"
#include "package/activity/gift/view/ActivitySuccubusView.h"
#include "package/activity/gift/view/SingleGiftPages.h"

void registerActivityGiftFeature(ModuleDefine& modules) {
    auto gifts = modules.addController<ActivityGiftController>(ModuleID::ActivityGift);
    addActivityPage(gifts, UI::ActivityDaXiaoQiaoSkinBag, {2});
    addActivityPage(gifts, UI::ActivityExpertSummonHero, {3});
    addActivityPage(gifts, UI::ActivityGiftUndertintView, {4});
    addActivityPage(gifts, UI::ActivityKeepingTheSupremeView, {36});
    addActivityPage(gifts, UI::ActivityCustomizedGiftView, {37});
    addActivityPage(gifts, UI::ActivitySuccubusView, {38});
}
