#pragma once

#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/shop/view/GoodsPage.h"

/// A shop of the shop feature that is open while its activity runs.
class ActivityTongQueView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityTongque.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    /// What it shows comes from the shop.
    void requestData() override {}

    static GoodsPageTraits getTraits();

    Ref<GoodsPage> _goods = GoodsPage::create(*this, getTraits());
};
