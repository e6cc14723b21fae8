/*
 * Carries the elf shop's traffic: four kinds of packet go straight to the model, each to a method
 * of its own, and two requests go out. No event is fired from here, and of a refresh answer only
 * the list is passed on.
 */
#include "core/GameMode.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/model/ShopModel.h"

void ShopController::registerElfHandlers() {
    handle<SC_ELF_SHOP_PANEL>([this](const SC_ELF_SHOP_PANEL& packet) { getModel().parseElfData(packet); });
    handle<SC_ELF_BUY>([this](const SC_ELF_BUY& packet) { getModel().onBuyResponse(packet); });
    handle<SC_ELF_REFRESH>([this](const SC_ELF_REFRESH& packet) { getModel().onElfRefresh(packet.list); });
    handle<SC_UPDATE_ELF_INFO>([this](const SC_UPDATE_ELF_INFO& packet) { getModel().onElfInfoUpdate(packet); });
}

void ShopController::openElfShopView() {
    Game().UI.openUI(UI::ElfShopView);
}

void ShopController::reqElfBuy(int goodsId) {
    sendMsg(CS_ELF_BUY{goodsId});
}

void ShopController::reqElfRefresh() {
    sendMsg(CS_ELF_REFRESH{});
}
