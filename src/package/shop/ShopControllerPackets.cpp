#include "core/NotBuilt.h"
#include "package/shop/ShopController.h"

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
