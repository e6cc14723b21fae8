/*
 * Ties the lottery activities to the module system: one controller is added under
 * ModuleID::ActivityLottery, and the handle that comes back collects the screens. Pages go through
 * addActivityPage and carry a number in braces, here 8701 to 8708 without repeats; popups and
 * lists go through addScreen, some of them with touchClose.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/view/ActivityBlessingAltarView.h"
#include "package/activity/lottery/view/ActivityDivineView.h"
#include "package/activity/lottery/view/ActivityDryDragonFortuneView.h"
#include "package/activity/lottery/view/ActivityMagicHeroTreasure.h"
#include "package/activity/lottery/view/BeautyDrawViews.h"
#include "package/activity/lottery/view/DrawPopups.h"
#include "package/activity/lottery/view/LuckyFishPages.h"
#include "package/activity/lottery/view/LuckyFishPopups.h"

// A new page needs a number that no other line here uses, while a popup needs none.
void registerActivityLotteryFeature(ModuleDefine& modules) {
    auto lottery = modules.addController<ActivityLotteryController>(ModuleID::ActivityLottery);
    // These two lists belong to no single page; the blessing altar, for one, opens the record list
    // under a title of its own.
    lottery.addScreen(UI::ActivityLuckyFishRecordListView);
    lottery.addScreen(UI::ActivityNewYearsDayFlipCardAwardList);

    addActivityPage(lottery, UI::ActivityLuckyFishView, {8701});
    addActivityPage(lottery, UI::ActivityLuckyFishWeekView, {8702});
    addActivityPage(lottery, UI::ActivityRatYearsGiftView, {8703});
    lottery.addScreen(UI::ActivityLuckyFishBigAwardView, {.touchClose = true});
    lottery.addScreen(UI::ActivityLuckyFishWeekBigAwardView, {.touchClose = true});
    lottery.addScreen(UI::ActivityLuckyFishWeekAwardList);

    addActivityPage(lottery, UI::ActivityBlessingAltarView, {8704});
    addActivityPage(lottery, UI::ActivityDryDragonFortuneView, {8705});
    lottery.addScreen(UI::ActivityDryDragonFortuneMoreAwardView, {.touchClose = true});
    addActivityPage(lottery, UI::ActivityMagicHeroTreasure, {8706});

    addActivityPage(lottery, UI::ActivityDivineView, {8707});
    lottery.addScreen(UI::ActivityDivineAwardView);

    addActivityPage(lottery, UI::ActivityBeautyDrawView, {8708});
    lottery.addScreen(UI::ActivityBeautyShopView, {.touchClose = true});
}
