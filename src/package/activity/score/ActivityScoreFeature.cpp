/*
 * Registers the score controller and, through the handle that this returns, the screens that
 * belong to it. Pages of the halls go through addActivityPage, each with a number of its own,
 * while popups opened from those pages go through addScreen.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/view/ActivityBlossomWithRichesView.h"
#include "package/activity/score/view/ActivityDragonBlessView.h"
#include "package/activity/score/view/ActivityHegemonyView.h"
#include "package/activity/score/view/ActivityWingAssembleView.h"
#include "package/activity/score/view/BlessingPages.h"
#include "package/activity/score/view/BlessingWishViews.h"
#include "package/activity/score/view/BlossomWithRichesPopups.h"

void registerActivityScoreFeature(ModuleDefine& modules) {
    auto scores = modules.addController<ActivityScoreController>(ModuleID::ActivityScore);
    scores.addScreen(UI::ActivityBlossomWithRichesTaskView);
    scores.addScreen(UI::ActivityBlossomWithRichesBuyView);
    scores.addScreen(UI::ActivityBlossomWithRichesGiftBoxPreviewView);
    // Each number is used for one page only in this list, so a new page needs one that is not
    // taken here.
    addActivityPage(scores, UI::ActivityDragonBlessView, {8401});
    addActivityPage(scores, UI::ActivityHegemonyView, {8402});
    addActivityPage(scores, UI::ActivityBlossomWithRichesView, {8403});
    addActivityPage(scores, UI::ActivityWelkin, {8411});
    addActivityPage(scores, UI::ActivityWishingTreeView, {8412});
    addActivityPage(scores, UI::ActivityWingAssembleView, {8413});
    scores.addScreen(UI::WishUseItemView);
    // Of the screens added here, this one alone sets touchClose.
    scores.addScreen(UI::ActivityWishingTreeUseView, {.touchClose = true});
}
