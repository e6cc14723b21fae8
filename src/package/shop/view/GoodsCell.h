#pragma once

#include "package/shop/model/vo/ShopItemVo.h"
#include "platform/qx/Fwd.h"

enum class GoodsDiscount {
    /// A badge with the discount.
    Value,
    /// The badge alone, for a discount of 1.
    Mark,
    None,
};

/// What the cells of one screen show besides the goods, their name and their price.
struct GoodsLook {
    /// The font size of a name with more than 6 characters, where short ones have 26. 0 leaves the layout's to all.
    double longNameSize = 0;
    GoodsDiscount discount = GoodsDiscount::Value;
    bool showsLimit = true;
    /// The VIP level that the player lacks, in the place of the limit.
    bool showsVip = false;
    bool showsNew = false;
};

/// For a badge: 8 tenths of the full price are 20% less.
std::string discountText(double tenths);

/// Fills a cell of "ui/goodsCell.ui", or one with the same names.
void showGoods(Widget& cell, const ShopItemVo& goods, const GoodsLook& look = {});
