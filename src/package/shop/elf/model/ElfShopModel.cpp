/*
 * Holds the offers by their place, and the refresh counts, as the server last sent them. Each
 * handler updates this state first and fires its event afterwards, so that listeners read the new
 * values.
 */
#include "package/shop/elf/model/ElfShopModel.h"

#include "package/common/KnownRows.h"
#include "package/props/PropsTables.h"
#include "package/shop/elf/ElfShopEvents.h"
#include "package/tips/TipsController.h"

namespace {

/// Around the currency's icon and the price, and the colour of the item and its name.
constexpr TextId kBought{608};

}  // namespace

void ElfShopModel::parseElfData(const SC_ELF_SHOP_PANEL& shop) {
    _elfInfo = {shop.freeCount, shop.leftTime, shop.refreshCount, shop.freeMax};
    takeItems(shop.list);
    fireGlobalEvent(Event::Elf_Data_Init);
}

void ElfShopModel::takeItems(const std::vector<ElfVo>& items) {
    // Every place that the packet names is emptied first, so an offer that `knownItems` leaves out
    // ends as a gap and not as the old goods. Places that are not named keep theirs.
    for (const ElfVo& item : items) _elfItems.erase(item.id);
    for (const ElfVo& item : knownItems(items, &ElfVo::item_tid)) _elfItems[item.id] = item;
}

void ElfShopModel::onElfInfoUpdate(const SC_UPDATE_ELF_INFO& info) {
    _elfInfo = info;
    fireGlobalEvent(Event::Elf_Info_Update);
}

void ElfShopModel::onElfRefresh(const std::vector<ElfVo>& changed) {
    takeItems(changed);
    fireGlobalEvent(Event::Elf_Data_List_Update);
}

void ElfShopModel::onBuyResponse(const SC_ELF_BUY& answer) {
    ElfVo* item = findValue(_elfItems, answer.goodsId);
    if (answer.result == kSuccess && item) {
        item->state = ElfVo::kBought;
        if (const auto row = ConfigManager::getItemConfig(item->item_tid))
            TipsController::get().showTips(kBought, item->getPayIcon(), item->price, ITEM_COLOR_STR_TEXT[row->quality],
                                           row->name);
    }
    // Outside the condition, because the view ends its wait for the answer on this event.
    fireGlobalEvent(Event::Elf_Buy_Succ);
}

bool ElfShopModel::checkElfShopCanBuy() const {
    const ElfVo* first = getElfItem(1);
    return first && first->getCanBuy();
}
