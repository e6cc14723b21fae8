/*
 * Sends each shop, elf shop and treasure request as one packet, and routes thirteen kinds of
 * incoming packet to handlers that only call notBuilt. A request is filled from its arguments as
 * they are, without a look at money or limits, so those are the caller's business. No handler
 * reads its packet, updates a model or fires an event.
 */
#include "core/NotBuilt.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"

// The parameter type of each handler is what ties it to its packet, since nothing else is given
// here. A new handler has to join this list to be called.
void ShopController::registerSocketHandler() {
    handle(&ShopController::onSCShopInfo, &ShopController::onSCShopBuy, &ShopController::onSCUpdateShop,
           &ShopController::onSCElfShopPanel, &ShopController::onSCElfBuy, &ShopController::onSCElfRefresh,
           &ShopController::onSCUpdateElfInfo, &ShopController::onSCSendTreasureInfo,
           &ShopController::onSCExtractTreasure, &ShopController::onSCRefreshTreasure,
           &ShopController::onSCUpdateFreeTime, &ShopController::onSCUpdateRecordInfo,
           &ShopController::onSCGetLuckAward);
}

void ShopController::reqShopInfo(int shopId) {
    sendMsg(CS_SHOP_INFO{shopId});
}

void ShopController::reqRefreshShop(int shopId) {
    sendMsg(CS_SHOP_REFRESH{shopId});
}

// Both ids are plain ints in this signature, so a call that swaps them still compiles and asks for
// the wrong goods in the wrong shop.
void ShopController::reqBuyItem(int shopId, int goodsId, Amount count) {
    sendMsg(CS_SHOP_BUY{shopId, goodsId, count});
}

void ShopController::reqResetShop(int shopId) {
    sendMsg(CS_RESETTING{shopId});
}

void ShopController::reqExchange(int exchangeId, Amount count) {
    sendMsg(CS_EXCHANGE{exchangeId, count});
}

void ShopController::reqElfBuy(int goodsId) {
    sendMsg(CS_ELF_BUY{goodsId});
}

void ShopController::reqElfRefresh() {
    sendMsg(CS_ELF_REFRESH{});
}

// No cost is worked out before sending, and nothing is returned, so the caller learns nothing
// about the draw from this call.
void ShopController::reqLuckyTreasure(int type, int drawMode) {
    sendMsg(CS_EXTRACT_TREASURE{type, drawMode});
}

void ShopController::reqRefreshLuckyTreasure(int type) {
    sendMsg(CS_REFRESH_TREASURE{type});
}

void ShopController::reqGetLuckAward(int type, int luckValue) {
    sendMsg(CS_GET_LUCK_AWARD{type, luckValue});
}

void ShopController::onSCShopInfo(const SC_SHOP_INFO&) {
    notBuilt("shop");
}

void ShopController::onSCShopBuy(const SC_SHOP_BUY&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateShop(const SC_UPDATE_SHOP&) {
    notBuilt("shop");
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

void ShopController::onSCSendTreasureInfo(const SC_SEND_TREASURE_INFO&) {
    notBuilt("shop");
}

void ShopController::onSCExtractTreasure(const SC_EXTRACT_TREASURE&) {
    notBuilt("shop");
}

void ShopController::onSCRefreshTreasure(const SC_REFRESH_TREASURE&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateFreeTime(const SC_UPDATE_FREE_TIME&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateRecordInfo(const SC_UPDATE_RECORD_INFO&) {
    notBuilt("shop");
}

void ShopController::onSCGetLuckAward(const SC_GET_LUCK_AWARD&) {
    notBuilt("shop");
}
