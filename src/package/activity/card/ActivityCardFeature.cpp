/*
 * Registers the card controller as a module and attaches its four pages to it, one for the month
 * card and three for packs, each under a number of its own.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/card/ActivityCardController.h"
#include "package/activity/card/view/ActivityMonthCardView.h"
#include "package/activity/card/view/PackCardPages.h"

void registerActivityCardFeature(ModuleDefine& modules) {
    auto cards = modules.addController<ActivityCardController>(ModuleID::ActivityCard);
    addActivityPage(cards, UI::ActivityMonthCardView, {31});
    addActivityPage(cards, UI::ActivityWeekCardView, {32});
    addActivityPage(cards, UI::ActivityWeekCardPayTypeView, {33});
    addActivityPage(cards, UI::ActivityRecruitCardView, {34});
}
