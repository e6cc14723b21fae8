#pragma once

#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"
#include "package/viewmaster/TabPageView.h"
#include "package/vip/VIPScreens.h"

/// What each VIP level brings: its privileges, the gift that it may buy, and the monthly award.
class VIPLevelView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/vipLevel.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void showMonth(const ItemCounts& award);
    void showLevel(int level);
    void showGift();
    void buyGift();

    int _level = 0;
    RequestMark _asking{*this};
};
