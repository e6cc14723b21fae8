/*
 * Answers `getShowRed` of `ShopModel` through a call to `notBuilt`.
 */
#include "core/NotBuilt.h"
#include "package/shop/model/ShopModel.h"

bool ShopModel::getShowRed() const {
    return notBuilt<bool>("shop");
}
