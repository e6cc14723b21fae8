/*
 * Sells goods by tabs, one tab for each shop type. showGoodsOf stores the type and its goods, and
 * the cells and purchases then find their goods in that list by index. A shop event only refills
 * the cells, which brings in new purchase counts and locks but not a new list. A tap leads to buy,
 * which either opens the shop's dialog for several pieces or asks about a single one.
 */
#include "package/heaven/view/HeavenShopView.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/view/HeavenParts.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/shop/view/GoodsCell.h"
#include "package/tips/TipsController.h"

namespace {

using HeavenDefine::Heaven_Shop_Tid;

/// Around the chapter that has to be passed.
constexpr TextId kOpensAfter{33045};
/// Around the icon and the price.
constexpr TextId kAskToBuy{33035};

HeavenModel& model() {
    return HeavenController::get().getModel();
}

// The chapter has to be passed, not just reached: goods with open_chapter 5 are locked while
// chapter 5 is the current one and open at 6.
bool isLocked(const HeavenGoodsCfg& goods) {
    return goods.open_chapter >= model().getCurFightingChapter();
}

}  // namespace

void HeavenShopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HeavenShopChange, &HeavenShopView::refreshCells);
}

void HeavenShopView::setUp() {
    _money = CostSlot::create(std::vector{find("img_money")},
                              {.onTap = {}, .text = [](Amount held, Amount) { return toText(held); }});
    const auto titles =
        mapped(ConfigManager::getHeavenShopCfg().rows(), [](const HeavenShopCfg& shop) { return lang(shop.name); });
    // Tabs count from 0 and shop types from 1, so the first tab is type 1.
    showTabs(find<List>("pgv_tabs"), titles, whileAlive([this](int tab) { chooseTab(tab + 1); }));
}

void HeavenShopView::active() {
    _money->show({Heaven_Shop_Tid});
    // Reads the goods again for the type last shown, and keeps the place in the list.
    showGoodsOf(_shopType, ScrollPosition::Keep);
}

void HeavenShopView::chooseTab(int shopType) {
    // The goods are shown at once from the model; the counts are drawn again when HeavenShopChange
    // comes.
    HeavenController::get().reqShopInfo(shopType);
    showGoodsOf(shopType, ScrollPosition::Reset);
}

void HeavenShopView::showGoodsOf(int shopType, ScrollPosition position) {
    _shopType = shopType;
    // Has to be replaced before the rows are set, because fillCell reads it by index.
    _dataList = model().getShowGoodsList(shopType);
    _list->setRows(
        static_cast<int>(_dataList.size()), [this](Widget& cell, int index) { fillCell(cell, index); }, position);
}

void HeavenShopView::fillCell(Widget& cell, int index) {
    const HeavenGoodsCfg& goods = at(_dataList, index);
    const ShopItemVo offer = getOffer(index);
    showGoods(cell, offer, {.longNameSize = 20});

    const bool locked = isLocked(goods);
    cell.find("img_lock")->setVisible(locked);
    cell.find<Label>("img_lock.lab_txt")->setText(lang(kOpensAfter, HeavenParts::getNumeral(goods.open_chapter)));
    // The mask is only switched on here, after showGoods. For open goods it stays as showGoods
    // left it.
    if (locked) cell.find("img_mask")->setVisible(true);
    // Whether the goods can be bought is fixed when the cell is filled, so a change shows in the
    // tap only after the next refill. Locked or sold-out goods ignore the tap.
    onClick(cell, [this, index, canBuy = !locked && !offer.getIsSellFinish()] {
        if (canBuy) buy(index);
    });
}

/// The goods with today's purchases. Only those of a limited number count.
ShopItemVo HeavenShopView::getOffer(int index) const {
    const HeavenGoodsCfg& goods = at(_dataList, index);
    // The request names goods by their place in the list, counted from 1: index 0 is place 1.
    const int place = index + 1;
    return {.id = place,
            .pay_item = ItemTid{Heaven_Shop_Tid},
            .price = goods.price,
            .tid = goods.item_id,
            .num = goods.item_num,
            .buy_count = goods.limit_day > 0 ? model().getGoodsBuyedNum(_shopType, place) : 0,
            .limit_day = goods.limit_day};
}

/// Of the first goods of all, the player can buy several at once.
void HeavenShopView::buy(int index) {
    ShopItemVo offer = getOffer(index);
    // Only the first goods of shop type 1 go on to the dialog for several; all others are bought
    // singly.
    if (_shopType != 1 || index != 0) return buyOne(index, offer.price);
    // If not even one piece can be paid for, the ways to get the currency open instead.
    if (Holdings::count(Heaven_Shop_Tid) < offer.price) return openSourcesOf({Heaven_Shop_Tid});
    // The dialog gets the pay item from the goods' own row, in place of the one that getOffer
    // sets.
    offer.pay_item = at(_dataList, index).pay_item;
    ShopController::get().buyItem(offer, detached([shopType = _shopType, place = offer.id](Amount count) {
                                      HeavenController::get().reqBuyShop(shopType, place, count);
                                  }));
}

// The question is asked even if the player cannot pay. Whether they can is settled before it
// opens: with 80 held and a price of 100, agreeing opens the sources of the currency instead of
// buying.
void HeavenShopView::buyOne(int index, Amount price) {
    const bool canPay = Holdings::count(Heaven_Shop_Tid) >= price;
    const std::string icon = itemIconPath(Heaven_Shop_Tid);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToBuy, icon, price), detached([shopType = _shopType, place = index + 1, canPay] {
            canPay ? HeavenController::get().reqBuyShop(shopType, place) : openSourcesOf({Heaven_Shop_Tid});
        }));
}
