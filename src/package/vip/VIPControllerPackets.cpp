/*
 * Connects the VIP packets to the model and sends the player's requests. Each handled packet
 * except SC_GET_VIP_EXP is first stored in the model; then events tell the views and the main
 * screen's red dots to look again. The requests return nothing: what they change arrives later
 * through the handlers. Packets of whole lists replace what the model holds, while the update
 * packets are merged into it.
 */
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/model/VIPModel.h"

namespace {

void announceOffers() {
    fireGlobalEvent(Event::CHARGE_VIP_UPDATE);
}

// For changes that can also turn the charge button's dot on or off. The recharges and the
// privilege shop announce the offers alone.
void announceOffersAndDot() {
    announceOffers();
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_Charge});
}

void announceFirstChargeDot() {
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_FirstCharge});
}

}  // namespace

void VIPController::registerSocketHandler() {
    handle(&VIPController::onSCVipInfo);
    handle<SC_GET_VIP_EXP>([this](const SC_GET_VIP_EXP& packet) {
        // This packet carries no record, only the news of a change. The answer to the request
        // comes back through `onSCVipInfo`.
        if (packet.flag == 1) reqVipInfo();
    });
    // Fires no event: the model keeps the goods for the lookup when the player pays.
    handle<SC_PAY_GOODS_LIST>([this](const SC_PAY_GOODS_LIST& packet) { getModel().setPayGoods(packet.list); });
    handle<SC_PAY_DATA>([this](const SC_PAY_DATA& packet) {
        getModel().setPayList(packet.list);
        announceOffers();
    });
    handle<SC_DAILY_DEAL_INFO>([this](const SC_DAILY_DEAL_INFO& packet) {
        getModel().setDailyGifts(packet.list);
        announceOffersAndDot();
    });
    // Holds just the changed deals, so storing it with `setDailyGifts` would lose the others.
    handle<SC_DAILY_DEAL_UPDATE>([this](const SC_DAILY_DEAL_UPDATE& packet) {
        getModel().updateDailyGifts(packet.list);
        announceOffersAndDot();
    });
    handle<SC_PRIVILEGE_SHOP_INFO>([this](const SC_PRIVILEGE_SHOP_INFO& packet) {
        getModel().setPrivilegeShop(packet.list);
        announceOffers();
    });
    handle<SC_PRIVILEGE_SHOP_UPDATE>([this](const SC_PRIVILEGE_SHOP_UPDATE& packet) {
        getModel().updatePrivilegeShop(packet.list);
        announceOffers();
    });
    handle<SC_SEND_FIRST_CHARGE>([this](const SC_SEND_FIRST_CHARGE& packet) {
        getModel().setFirstCharge(packet.list);
        announceFirstChargeDot();
    });
    handle<SC_UPDATE_FIRST_CHARGE>([this](const SC_UPDATE_FIRST_CHARGE& packet) {
        getModel().updateFirstCharge(packet.list);
        // Fired for updates only; the full list above refreshes just the dot.
        fireGlobalEvent(Event::Update_First_Charge);
        announceFirstChargeDot();
    });
    // What these tell comes in the packets above too.
    ignore<SC_VIP_GIFT_BUY, SC_GET_CHARGE_AWARD>();
}

void VIPController::onSCVipInfo(const SC_VIP_INFO& packet) {
    // Stored before the announcement, so listeners that read the model find the new record.
    getModel().setInfo(packet);
    announceOffersAndDot();
}

void VIPController::reqVipInfo() {
    sendMsg(CS_VIP_INFO{});
}

void VIPController::reqVipGiftBuy(int level) {
    sendMsg(CS_VIP_GIFT_BUY{level});
}

void VIPController::reqGetMonthAward() {
    sendMsg(CS_GET_MONTH_AWARD{});
}

void VIPController::reqSetVipShow(bool isShown) {
    // The packet's state is an int: true is sent as 1, false as 0.
    sendMsg(CS_SET_VIP_SHOW{isShown});
}

void VIPController::reqPayGoodsList(const std::string& text) {
    sendMsg(CS_PAY_GOODS_LIST{text});
}

void VIPController::reqPayData() {
    sendMsg(CS_PAY_DATA{});
}

void VIPController::reqDailyDealInfo() {
    sendMsg(CS_DAILY_DEAL_INFO{});
}

void VIPController::reqDailyDealGet() {
    sendMsg(CS_DAILY_DEAL_GET{});
}

void VIPController::reqPrivilegeShopInfo() {
    sendMsg(CS_PRIVILEGE_SHOP_INFO{});
}

void VIPController::reqDiamondBuy(int goodsId) {
    sendMsg(CS_DIAMOND_BUY{goodsId});
}

void VIPController::reqGetChargeAward(int index) {
    sendMsg(CS_GET_CHARGE_AWARD{index});
}
