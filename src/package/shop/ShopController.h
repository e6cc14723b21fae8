#pragma once

#include "core/mvc/BaseController.h"
#include "package/shop/model/ShopDefine.h"

class ShopModel;

/// The entry point of the shops.
class ShopController : public Controller<ShopController, ShopModel> {
public:
    void openShopView(SHOP_TYPE shop = SHOP_TYPE::Item_Shop);
    void openElfShopView();
    void openLuckyTreasureView(LuckyTreasureTab tab = LuckyTreasureTab::Ordinary);
    /// Draws again on the open lucky wheel.
    void onMoreLuck(int treasureId, int drawKind);
};
