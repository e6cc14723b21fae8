/*
 * Sends shop requests and turns the three shop answers into model updates, tips and global events.
 * A request returns nothing; its result comes later through a handler. Shop info and a successful
 * purchase reach the model before their event fires, so a listener finds the new state there. An
 * update notice carries shop ids alone, so the goods of the kept shops are asked for again and
 * arrive as shop info.
 */
#include "package/shop/ShopController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/model/ShopModel.h"
#include "package/shop/model/ShopTabs.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNotEnough{45007}, kBought{41027};

// An item without a config row gives no tip. The count is added from 2 on: 3 pieces get a suffix,
// a single one gets none.
void tellBought(int tid, Amount count) {
    const auto item = ConfigManager::getItemConfig(tid);
    if (!item || item->type == ITEM_TYPE::Beauty) return;  // a beauty has a welcome of her own
    std::string text = lang(kBought, ITEM_COLOR_STR_TEXT[item->quality], item->name);
    if (count > 1) text += worded("x{}", count);
    TipsController::get().showTips(text);
}

}  // namespace

void ShopController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildBattleShopExp, [this] { getModel().onShopExpChange(); });
    addGlobalEventHandler(Event::GuildJoinSuccess, [this] { reqShopInfo(SHOP_TYPE::GuildWarShop); });
}

void ShopController::registerSocketHandler() {
    handle(&ShopController::onSCShopInfo, &ShopController::onSCShopBuy, &ShopController::onSCUpdateShop);
}

void ShopController::buyItem(const ShopItemVo& goods, Callback<void(Amount)> callBack, Amount selectNum) {
    Game().UI.openUI(UI::ShopBuyTipsView, {goods, std::move(callBack), selectNum});
}

// Dresses the item up as goods sold one apiece, so that the shops' own quantity dialog can serve
// here too. The wrapper turns the chosen Amount into the int that the caller expects.
void ShopController::offerForDiamonds(ItemTid tid, Amount price, int limit, Callback<void(int)> onCount) {
    buyItem({.pay_type = MoneyType::Diamond, .price = price, .tid = tid, .num = 1, .limit = limit},
            detached([onCount = std::move(onCount)](Amount count) { onCount(static_cast<int>(count)); }));
}

void ShopController::closeShopBuyTipsView() {
    Game().UI.closeUI(UI::ShopBuyTipsView);
}

bool ShopController::isMoneyEnough(MoneyType type, Amount amount, const std::string& tip) const {
    // Holding exactly the price is enough: 100 against a price of 100 passes.
    if (KingData::get().getMoneyByType(type) >= amount) return true;
    TipsController::get().showTips(tip.empty() ? lang(kNotEnough, GameDefine::getMoneyTypeName(type)) : tip);
    return false;
}

void ShopController::reqShopInfo(SHOP_TYPE shop) {
    sendMsg(CS_SHOP_INFO{shop});
}

void ShopController::reqRefreshShop(SHOP_TYPE shop) {
    sendMsg(CS_SHOP_REFRESH{shop});
}

void ShopController::reqResetShop(SHOP_TYPE shop) {
    sendMsg(CS_RESETTING{shop});
}

void ShopController::reqBuyItem(SHOP_TYPE shop, int goodsId, Amount count) {
    sendMsg(CS_SHOP_BUY{shop, goodsId, count});
}

void ShopController::reqExchange(int exchangeId, Amount count) {
    sendMsg(CS_EXCHANGE{exchangeId, count});
}

void ShopController::onSCShopInfo(const SC_SHOP_INFO& packet) {
    // The packet is const, so the goods are filtered and sorted in a copy. The model and the
    // listeners then get the same list in the same order.
    SC_SHOP_INFO shop = packet;
    shop.list = knownItems(packet.list, &ShopItemVo::tid);
    sortBy(shop.list, &ShopItemVo::sort);
    getModel().updateShopData(shop);
    fireGlobalEvent(Event::Shop_Data_Update, shop);
    // Whichever shop the news is of: nobody is asked about goods that may be gone.
    closeShopBuyTipsView();
}

void ShopController::onSCShopBuy(const SC_SHOP_BUY& packet) {
    // A refusal leaves the model as it was and shows no tip from here; the event is the only sign
    // of it.
    if (packet.result != kSuccess) return fireGlobalEvent(Event::Shop_Buy_Refused);
    tellBought(packet.tid, packet.count);
    getModel().shopBuySucc(packet);
    fireGlobalEvent(Event::Shop_Buy_Succ, packet);
}

void ShopController::onSCUpdateShop(const SC_UPDATE_SHOP& packet) {
    for (const SHOP_TYPE shop : packet.shopIds)
        if (ShopModel::isKept(shop)) reqShopInfo(shop);
    // The event names all the shops of the packet, also those that were not asked for again. It
    // fires right after the requests go out, so a listener must not expect the new goods in the
    // model yet.
    fireGlobalEvent(Event::Shop_Update, packet);
}
