#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/ActivityScreens.h"
#include "package/common/QuantityPicker.h"
#include "platform/qx/List.h"

/// The awards of each range of ranks.
class ActivityAwardPreviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_award_preview.ui";
    using BaseView::BaseView;
    void active(const ActivityAwardPreviewArgs& args);
};

/// Asks how often to exchange.
class ActivityBatchExchangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_batch_exchange.ui";
    using BaseView::BaseView;
    void active(const ActivityBatchExchangeArgs& args);

private:
    void bindAllEvents() override;
    void onOk();

    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
    Callback<void(int)> _onChosen;
};

/// The awards of each range of ranks, and those of the player's own.
class ActivityRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRankAward.ui";
    using BaseView::BaseView;
    void active(const ActivityRankAwardArgs& args);
};

/// What a box holds.
class WishAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/wish_award.ui";
    using BaseView::BaseView;
    void active(const WishAwardArgs& args);

private:
    void bindAllEvents() override { onClick("btn_sure", &WishAwardView::close); }
};
