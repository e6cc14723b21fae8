#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"

// The popups that the pages of many draws open.

/// What other players have drawn.
class ActivityLuckyFishRecordListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFishRecordList.ui";
    using BaseView::BaseView;
    void active(const ActivityLuckyFishRecordListArgs& args);
};

/// What can be drawn.
class ActivityNewYearsDayFlipCardAwardList : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityNewYearsDayFlipCardAwardList.ui";
    using BaseView::BaseView;
    void active(const PrizeListArgs& args);
};
