#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/online/ActivityOnlineScreens.h"

class ItemAwardStateVo;

/// The awards for time spent online, and how long the next one takes.
class ActivityOnlineAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_online_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;

    void showTimeLeft();
    void showAwardList();
    void fillAward(Widget& cell, const Ref<ItemAwardStateVo>& award);
};
