/*
 * Carries the shop's traffic for BagController: the packets are passed on unchanged to
 * ShopController, and the request methods send one message each. No shop state is kept or altered
 * here, so the outcome of a request is seen only through the handlers of ShopController.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagShopProtocol.h"
#include "package/shop/ShopController.h"

void BagController::registerShopHandlers() {
    // T is deduced from the handler's parameter, so each line below binds a packet type without
    // naming it. ShopController::get() is called when a packet arrives, not at registration.
    const auto passOn = [this]<Packet T>(void (ShopController::*handler)(const T&)) {
        handle<T>([handler](const T& packet) { (ShopController::get().*handler)(packet); });
    };
    passOn(&ShopController::onSCShopInfo);
    passOn(&ShopController::onSCShopBuy);
    passOn(&ShopController::onSCUpdateShop);
    passOn(&ShopController::onSCElfShopPanel);
    passOn(&ShopController::onSCElfBuy);
    passOn(&ShopController::onSCElfRefresh);
    passOn(&ShopController::onSCUpdateElfInfo);
    passOn(&ShopController::onSCSendTreasureInfo);
    passOn(&ShopController::onSCExtractTreasure);
    passOn(&ShopController::onSCRefreshTreasure);
    passOn(&ShopController::onSCUpdateFreeTime);
    passOn(&ShopController::onSCUpdateRecordInfo);
    passOn(&ShopController::onSCGetLuckAward);
}

void BagController::reqShopInfo(int shopId) {
    sendMsg(CS_SHOP_INFO{shopId});
}

void BagController::reqRefreshShop(int shopId) {
    sendMsg(CS_SHOP_REFRESH{shopId});
}

void BagController::reqBuyItem(int shopId, int goodsId, Amount count) {
    // Takes the goods by shop and count, while reqElfBuy sends a goods id alone.
    sendMsg(CS_SHOP_BUY{shopId, goodsId, count});
}

void BagController::reqResetShop(int shopId) {
    sendMsg(CS_RESETTING{shopId});
}

void BagController::reqExchange(int exchangeId, Amount count) {
    sendMsg(CS_EXCHANGE{exchangeId, count});
}

void BagController::reqElfBuy(int goodsId) {
    sendMsg(CS_ELF_BUY{goodsId});
}

void BagController::reqElfRefresh() {
    sendMsg(CS_ELF_REFRESH{});
}

void BagController::reqLuckyTreasure(int type, int drawMode) {
    // The type is the one that reqRefreshLuckyTreasure and reqGetLuckAward send as well.
    sendMsg(CS_EXTRACT_TREASURE{type, drawMode});
}

void BagController::reqRefreshLuckyTreasure(int type) {
    sendMsg(CS_REFRESH_TREASURE{type});
}

void BagController::reqGetLuckAward(int type, int luckValue) {
    sendMsg(CS_GET_LUCK_AWARD{type, luckValue});
}
