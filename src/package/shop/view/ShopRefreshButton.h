#pragma once

#include "package/common/RequestMark.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/view/GoodsPage.h"

/// "btn_refresh" of a goods page, with its price.
class ShopRefreshButton : public Object {
public:
    static Ref<ShopRefreshButton> create(const BaseView& screen, ShopRefresh kind);
    ShopRefreshButton(const BaseView& screen, ShopRefresh kind);

    /// New goods, which end the wait for them.
    void show(const SC_SHOP_INFO& shop);

private:
    void ask();
    void refresh();

    Ref<Widget> _button;
    ShopRefresh _kind;
    RequestMark _refreshing;
    SHOP_TYPE _shop{};
    ItemCount _cost;
};
