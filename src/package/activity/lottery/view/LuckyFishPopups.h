#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"

/// Fills includes of "ui/luckyFishPrize.ui". A cell without a prize stays as it is.
void showFishPrizes(const std::vector<Ref<Widget>>& cells, const std::vector<WeekDivinePrize>& prizes);

/// What the fish holds for one lucky player.
class ActivityLuckyFishBigAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFishBigAward.ui";
    using BaseView::BaseView;
};

/// The same for the weekly fish, which holds something else every week.
class ActivityLuckyFishWeekBigAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFishWeekBigAward.ui";
    using BaseView::BaseView;
    void active(const WeekBigAwardArgs& args);
};

/// What a draw of the weekly fish can bring.
class ActivityLuckyFishWeekAwardList : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityLuckyFishWeekAwardList.ui";
    using BaseView::BaseView;
    void active(const std::vector<WeekDivinePrize>& prizes) { showFishPrizes(findNumbered("wt_cell"), prizes); }
};
