#include "package/shop/model/ShopModel.h"

#include "core/NotBuilt.h"

bool ShopModel::getShowRed() const {
    return notBuilt<bool>("shop");
}

bool ShopModel::checkElfShopCanBuy() const {
    return notBuilt<bool>("shop");
}
