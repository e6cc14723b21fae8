#pragma once

#include "package/nationalwar/NationalWarScreens.h"
#include "package/shop/view/CommonShopView.h"

/// The market of a city, in which only the players of its own server can buy.
class NationalWarShopView : public CommonShopView {
public:
    using CommonShopView::CommonShopView;
    void active(const NationalWarShopArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void onItemClick(const ShopItemVo& goods) override;
    void openEffectEnd() override;

    int _cityId = 0;
};
