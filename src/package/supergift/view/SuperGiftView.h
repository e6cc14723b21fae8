#pragma once

#include "core/mvc/BaseView.h"
#include "package/supergift/SuperGiftScreens.h"
#include "platform/qx/List.h"

/// One pack at a time, with a tab for each.
class SuperGiftView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shopSuperGift.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw();
    void fillTab(Widget& tab, const SuperGiftVo& gift, int index);
    void choose(int index);
    void showGift();
    void showDiscount(const SuperGiftVo& gift);
    void showPurchase(const SuperGiftVo& gift);
    void flipBadge();
    void buy();

    Ref<List> _tabs = find<List>("pgv_tabs");
    std::vector<SuperGiftVo> _gifts;
    /// The place of the gift that is shown. After a purchase the same place is shown again.
    int _chosen = 0;
};
