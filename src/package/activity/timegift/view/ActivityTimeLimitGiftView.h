#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/timegift/ActivityTimeGiftScreens.h"
#include "package/common/TabStrip.h"

struct ActivityGiftInfoVo;

/// The gifts on offer, a tab for each: the timed ones, or the permanent ones.
class ActivityTimeLimitGiftView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_time_limit_gift.ui";
    using BaseView::BaseView;
    void active(const TimeLimitGiftChoice& choice);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    const std::vector<ActivityGiftInfoVo>& getGifts() const;
    /// Keeps the chosen place, and not the gift.
    void redraw(int start);
    void showGift(const ActivityGiftInfoVo& gift);
    void buy();

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tab"));
    bool _isOpenForever = false;
};
