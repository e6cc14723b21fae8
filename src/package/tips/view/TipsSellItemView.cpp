/*
 * Lets the player choose how many of one stack to sell, shows what they bring and sends the
 * request. The picker reports each change to `showPrice`, and `sell` reads the final count from
 * the picker itself.
 */
#include "package/tips/view/TipsSellItemView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/common/CommonTexts.h"
#include "package/equip/EquipTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"

namespace {

/// Takes an icon and an amount.
constexpr TextId kSalePrice{12061};
constexpr int kCoinIcon = 1;

struct UnitPrice {
    int icon = 0;
    Amount amount = 0;
};

// The first entry of the item's own sale list wins. Equipment without one takes the coin price of
// its equipment row, and other items have no price, which hides the price line.
std::optional<UnitPrice> priceOf(const ItemVo& item) {
    if (const ItemCount* price = tryAt(item.itemCfgData->sell_item, 0))
        return UnitPrice{ConfigManager::getItemConfig(price->tid)->icon, price->num};
    if (item.isEquipType()) return UnitPrice{kCoinIcon, ConfigManager::getEquipConfig(item.getItemValue())->sell_coin};
    return std::nullopt;
}

}  // namespace

void TipsSellItemView::bindAllEvents() {
    onClick("btn_compoundBatch", &TipsSellItemView::sell);
}

void TipsSellItemView::active(const TipsSellItemArgs& args) {
    _itemInfo = args.itemVo;
    PropItem::createItem(find("wt_icon"), _itemInfo, {.isShowName = true});
    _picker->reset({.most = _itemInfo->getNum(), .onChange = whileAlive([this](Amount count) { showPrice(count); })});
}

void TipsSellItemView::showPrice(Amount count) {
    const auto price = priceOf(*_itemInfo);
    find("wt_priceNode")->setVisible(price.has_value());
    if (!price) return;
    // The price is for one piece: at 5 each, a count of 3 shows 15.
    const std::string total = lang(kSalePrice, price->icon, price->amount * count);
    find<RichLabel>("rlab_price")->setText(lang(CommonText::kAlignCenter, total));
}

void TipsSellItemView::sell() {
    const std::vector<StackCount> stacks{{_itemInfo->getID(), _picker->getCount()}};
    // Equipment has a request of its own, though both take the same list of stack ID and count.
    if (_itemInfo->isEquipType())
        BagController::get().reqSellEquip(stacks);
    else
        BagController::get().reqSellItem(stacks);
    close();
}
