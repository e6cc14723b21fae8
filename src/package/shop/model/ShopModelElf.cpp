/*
 * Answers `checkElfShopCanBuy` of `ShopModel` through a call to `notBuilt`.
 */
#include "core/NotBuilt.h"
#include "package/shop/model/ShopModel.h"

bool ShopModel::checkElfShopCanBuy() const {
    return notBuilt<bool>("shop");
}
