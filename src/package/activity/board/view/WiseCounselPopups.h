#pragma once

#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/view/ActivityTaskView.h"
#include "package/activity/view/ItemPurchaseView.h"

/// The tasks of the Wise Counsel.
class ActivityWiseCounselTaskView : public ActivityTaskView {
public:
    static constexpr auto UI_FILENAME = "ui/activityWiseCounselTaskView.ui";
    using ActivityTaskView::ActivityTaskView;
    void active(const ActivityTaskArgs& args) { showTasks(args); }

private:
    void addAllGlobalEventHandler() override;
    void claimTask(int taskId) const override;
};

/// Who waits on a grid, and the way into the fight.
class ActivityWiseCounselObstacleEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityWiseCounselObstacleEnemyView.ui";
    using BaseView::BaseView;
    void active(const WiseCounselBossArgs& args);

private:
    void bindAllEvents() override;
    void fight();
    void editLineUp();

    WiseCounselBossArgs _args;
};

/// What the way over the map brings.
class ActivityWiseCounselBoxPreviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityWiseCounselBoxPreviewView.ui";
    using BaseView::BaseView;
    void active(const PocketIdeaPreview& preview);
};

/// How many of something to take for an item.
class ActivityWiseCounselBuyView : public ItemPurchaseView {
public:
    using ItemPurchaseView::ItemPurchaseView;
};
