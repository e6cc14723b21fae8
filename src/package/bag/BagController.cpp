/*
 * Links the bag to the server: incoming packets go into BagModel or open the award view, and the
 * request methods each send one message. The requests change nothing in the model themselves; its
 * contents follow from the package packets. Changes to the bag come back as a global event, which
 * this class uses to refresh the red dot of the bag button.
 */
#include "package/bag/BagController.h"

#include "core/GameMode.h"
#include "package/bag/model/BagModel.h"
#include "package/props/PropsController.h"

void BagController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &BagController::onBagUpdate);
}

void BagController::registerSocketHandler() {
    // Each handler's parameter names the packet it takes, so a handler left out of this list gets
    // none.
    handle(&BagController::onSCPackageData, &BagController::onSCPackageUpdate, &BagController::onSCAwardItemList,
           &BagController::onSCItemExchangeInfo);
}

// The server sends every package again on the next entry.
void BagController::disconnect() {
    getModel().clearData();
}

void BagController::openBagView(BAG_TAB_INDEX tab) {
    Game().UI.openUI(UI::BagView, {tab});
}

void BagController::openGiftBagTipsView(GiftTipsType type, const Ref<ItemVo>& item, Callback<> onUse) {
    Game().UI.openUI(UI::GiftBagTipsView, {type, item, std::move(onUse)});
}

void BagController::openFushiOptionalAttrView(const Ref<ItemVo>& item, FushiOptionalMode mode) {
    Game().UI.openUI(UI::FushiOptionalAttrView, {item, mode});
}

void BagController::reqUscByID(const ItemId& id, Amount count) {
    // Names one held stack by its own id, where reqUscByTID names the kind of item.
    sendMsg(CS_USC_BY_ID{id, count});
}

void BagController::reqUscByTID(int tid, Amount count) {
    sendMsg(CS_USC_BY_TID{tid, count});
}

void BagController::reqChooseAward(const ItemId& boxId, int awardTid, Amount boxCount) {
    // One choice holds for all boxCount boxes of the message.
    sendMsg(CS_OPTIONAL_GIFT{boxId, awardTid, boxCount});
}

void BagController::reqSellItem(const std::vector<StackCount>& stacks) {
    sendMsg(CS_ITEM_SELL{stacks});
}

void BagController::reqSellEquip(const std::vector<StackCount>& stacks) {
    // Equipment has a message of its own; its stacks don't go through reqSellItem.
    sendMsg(CS_EQUIP_SELL{stacks});
}

void BagController::reqChipCompound(int chipTid, Amount count) {
    sendMsg(CS_CHIP_COMPOUND{chipTid, count});
}

void BagController::reqViceCompound(int chipTid, Amount count) {
    sendMsg(CS_VICE_COMPOUND{chipTid, count});
}

void BagController::reqInitFushiAttr(const ItemId& id, const std::vector<int>& attrTypes) {
    sendMsg(CS_INIT_FUSHI_ATTR{id, attrTypes});
}

void BagController::onSCPackageData(const SC_PACKAGE_DATA& packet) {
    getModel().initPackageData(packet.bagType, packet.items);
}

void BagController::onSCPackageUpdate(const SC_PACKAGE_UPDATE& packet) {
    // A packet without any change stops here and doesn't reach the model.
    if (packet.added.empty() && packet.updated.empty() && packet.removed.empty()) return;
    getModel().packageUpdate(packet);
}

void BagController::onSCAwardItemList(const SC_AWARD_ITEM_LIST& packet) {
    PropsController::get().openGetItemView(packet.source, packet.items, {.heroList = packet.heroes});
}

void BagController::onSCItemExchangeInfo(const SC_ITEM_EXCHANGE_INFO& packet) {
    getModel().parseItemExchangeInfo(packet.states);
}

void BagController::onBagUpdate(const BagChange& change) {
    const auto isChip = [](const auto& entry) {
        // The entry is judged by its tid alone, through a temporary item that has the type checks.
        const Ref<ItemVo> item = PropsController::createBaseItemVo({entry.second.tid});
        return item->isChipType() || item->isViceChip();
    };
    // One hero or vice chip among the updated entries is enough, and the event is fired once
    // however many there are; an empty list fires nothing.
    if (std::ranges::any_of(change.updateList, isChip)) fireGlobalEvent(Event::UpdateMainUIBagBtnRed);
}
