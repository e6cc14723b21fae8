#include "core/NotBuilt.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"

void ShopController::openElfShopView() {
    notBuiltOpener("shop");
}

void ShopController::reqElfBuy(int goodsId) {
    sendMsg(CS_ELF_BUY{goodsId});
}

void ShopController::reqElfRefresh() {
    sendMsg(CS_ELF_REFRESH{});
}

void ShopController::onSCElfShopPanel(const SC_ELF_SHOP_PANEL&) {
    notBuilt("shop");
}

void ShopController::onSCElfBuy(const SC_ELF_BUY&) {
    notBuilt("shop");
}

void ShopController::onSCElfRefresh(const SC_ELF_REFRESH&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateElfInfo(const SC_UPDATE_ELF_INFO&) {
    notBuilt("shop");
}
