/*
 * Links the elf shop's model with the server. Packets that arrive go straight to the model, which
 * stores them and fires the events that the view redraws on; the requests only send a packet and
 * change nothing on this side.
 */
#include "package/shop/elf/ElfShopController.h"

#include "core/GameMode.h"
#include "package/shop/elf/ElfShopScreens.h"
#include "package/shop/elf/model/ElfShopModel.h"

void ElfShopController::registerSocketHandler() {
    handle<SC_ELF_SHOP_PANEL>([this](const SC_ELF_SHOP_PANEL& packet) { getModel().parseElfData(packet); });
    handle<SC_ELF_BUY>([this](const SC_ELF_BUY& packet) { getModel().onBuyResponse(packet); });
    handle<SC_ELF_REFRESH>([this](const SC_ELF_REFRESH& packet) { getModel().onElfRefresh(packet.list); });
    handle<SC_UPDATE_ELF_INFO>([this](const SC_UPDATE_ELF_INFO& packet) { getModel().onElfInfoUpdate(packet); });
}

void ElfShopController::openElfShopView() {
    Game().UI.openUI(UI::ElfShopView);
}

void ElfShopController::reqElfBuy(int goodsId) {
    sendMsg(CS_ELF_BUY{goodsId});
}

void ElfShopController::reqElfRefresh() {
    sendMsg(CS_ELF_REFRESH{});
}
