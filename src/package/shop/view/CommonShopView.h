#pragma once

#include "package/shop/ShopScreens.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

/// Sells the goods of a shop that has no screen of its own. It slides in once they have come, or after a while without
/// them.
class CommonShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_star_shop.ui";
    using BaseView::BaseView;
    void active(const ShopArgs& args);

protected:
    /// A tap on goods.
    virtual void onItemClick(const ShopItemVo& goods) { _goods->buy(goods); }

private:
    void slideIn();

    Ref<Widget> _panel = find("wt_panel");
    Ref<GoodsPage> _goods;
};

/// The same as a page of the tabbed dialog.
class CommonChildShopView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active(const ShopArgs& args);

private:
    Ref<GoodsPage> _goods;
};
