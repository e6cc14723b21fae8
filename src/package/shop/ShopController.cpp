#include "package/shop/ShopController.h"

#include "core/NotBuilt.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kNotEnough{45007};
}

void ShopController::openShopView(SHOP_TYPE) {
    notBuiltOpener("shop");
}

void ShopController::openElfShopView() {
    notBuiltOpener("shop");
}

void ShopController::openProphetShopView() {
    notBuiltOpener("shop");
}

void ShopController::openLunhuiShopView() {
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

bool ShopController::isMoneyEnough(MoneyType type, Amount amount, const std::string& tip) const {
    if (KingData::get().getMoneyByType(type) >= amount) return true;
    TipsController::get().showTips(tip.empty() ? lang(kNotEnough, GameDefine::getMoneyTypeName(type)) : tip);
    return false;
}
