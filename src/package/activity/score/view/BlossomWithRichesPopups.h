#pragma once

#include "package/activity/score/ActivityScoreScreens.h"
#include "package/activity/view/ActivityTaskView.h"
#include "package/activity/view/ItemPurchaseView.h"

/// The tasks of the rich flowers.
class ActivityBlossomWithRichesTaskView : public ActivityTaskView {
public:
    using ActivityTaskView::ActivityTaskView;
    void active(const ActivityTaskArgs& args) { showTasks(args); }

private:
    void addAllGlobalEventHandler() override;
};

/// How many gift boxes to take.
class ActivityBlossomWithRichesBuyView : public ItemPurchaseView {
public:
    using ItemPurchaseView::ItemPurchaseView;
};

/// What the gift boxes hold.
class ActivityBlossomWithRichesGiftBoxPreviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityBlossomWithRichesGiftBoxPreviewView.ui";
    using BaseView::BaseView;
    void active(const std::vector<RichFlowerBox>& boxes);
};
