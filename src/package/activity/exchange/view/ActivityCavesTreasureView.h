#pragma once

#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/TabStrip.h"
#include "package/shop/view/GoodsPage.h"
#include "platform/qx/List.h"

/// Two shops of the shop feature, each with a currency of its own.
class ActivityCavesTreasureView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/caves_treasure.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    /// What it shows comes from the shops.
    void requestData() override {}
    void addAllGlobalEventHandler() override;

    void openShop(int place);
    void fillCard(Widget& card, const ShopItemVo& goods) const;

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    Ref<GoodsPage> _goods = GoodsPage::create(*this, getTraits());
    std::vector<int> _shopIds;
    /// From 0.
    int _place = 0;

    GoodsPageTraits getTraits();
};
