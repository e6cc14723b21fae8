#include "package/shop/ShopController.h"

#include "core/NotBuilt.h"

void ShopController::openShopView(SHOP_TYPE) {
    notBuiltOpener("shop");
}

void ShopController::openElfShopView() {
    notBuiltOpener("shop");
}

void ShopController::openLuckyTreasureView(LuckyTreasureTab) {
    notBuiltOpener("shop");
}

void ShopController::onMoreLuck(int, int) {
    notBuilt("shop");
}

void ShopController::openRewardDisplayView(const std::vector<ServerItem>&, int) {
    notBuiltOpener("shop");
}

bool ShopController::isMoneyEnough(MoneyType, Amount) const {
    return notBuilt<bool>("shop");
}
