/*
 * Runs three dialogs of the high tower: a list of floors by their stars, the star shop and the
 * notice of the unlocking. The first two read the tower's shared record afresh whenever a tab is
 * chosen or a global event arrives. A click on goods passes the checks in buy() and then leads to
 * a payment, an amount dialog or a way to get more currency. An order for a chosen amount is
 * marked as running, and the shop's update event ends that mark.
 */
#include "package/dup/tower/view/HightTowerDialogs.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/CostSlot.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Recharge.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/global/KingData.h"
#include "package/shop/ShopController.h"
#include "package/shop/view/GoodsCell.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kNothingOnSale{18057};
/// Each around the stars.
constexpr TextId kOpensAtStars{18051}, kStarsNeeded{18052};
constexpr TextId kSoldOut{18053};
/// Around an amount of money.
constexpr TextId kMoney{38006};

// The position in this array is the tab's index in the strip, so reordering it changes what each
// tab sells.
constexpr std::array kShopTabs{HightTowerGoodVo::Overall, HightTowerGoodVo::Daily};
/// The tabs of the filter, by their stars.
constexpr std::array kMissingStarTabs{1, 2};
// Turns a configured discount of 80 into 0.8 for the text. Being a double, it keeps the fraction
// that an integer division would drop.
constexpr double kHundredths = 100;
constexpr auto kLight = "E24170_QM";

DupTowerController& towers() {
    return DupTowerController::get();
}

HightTowerVo& hightTower() {
    return towers().getModel().getHightTowerVo();
}

}  // namespace

// The filter.

void HightTowerScreenView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&HightTowerScreenView::showFloors, Event::HIGHT_TOWER_INFO, Event::GAME_START);
}

void HightTowerScreenView::active() {
    // Starts on the second tab when no floor has one star, so that the list is not empty while
    // there are floors with two.
    _tabs->show({.start = hightTower().getFloorsWithStars(kMissingStarTabs.front()).empty() ? 1 : 0,
                 .onChosen = whileAlive([this](int) {
                     // The jump to the top belongs to a change of tab alone. A refresh by event
                     // calls showFloors() directly and does not ask for it.
                     showFloors();
                     find<List>("pgv_floors")->jumpToTop();
                 })});
}

void HightTowerScreenView::showFloors() {
    // The first tab stands in while none is chosen. Tab 0 lists the floors with 1 star and uses
    // picture 1, tab 1 those with 2 stars and picture 2.
    const int tab = _tabs->getChosen().value_or(0);
    const std::vector<int> floors = hightTower().getFloorsWithStars(at(kMissingStarTabs, tab));
    find("img_empty")->setVisible(floors.empty());
    find("img_empty")->setPicture(fmt::format("hight_tower_scree{}.png", tab + 1));
    find<List>("pgv_floors")->setItems(floors, [this](Widget& row, int floor) {
        row.find<Label>("lab_floor")->setText(lang(TowerText::kFloor, floor));
        onClick(row, [floor] { towers().openHightTowerInfoView(floor); });
    });
}

// The shop.

void HightTowerShopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_Hight_Tower_Shop, [this] {
        // Ended before the goods are drawn, as the update is taken as the answer to the running
        // order.
        _buying.end();
        showGoodsOf(_tabs->getChosen().value_or(0));
    });
}

void HightTowerShopView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    const auto choose = [this](int tab) { showGoodsOf(tab); };
    _tabs->show({.sound = CommonSound::kTab, .chosenSound = AudioId(), .onChosen = whileAlive(choose)});
}

void HightTowerShopView::showGoodsOf(int tab) {
    const auto fill = [this](Widget& cell, const HightTowerGoodVo& goods) { fillCell(cell, goods); };
    setItemsOrNotice(*find<List>("pgv1"), hightTower().getShopList(at(kShopTabs, tab)), fill, kNothingOnSale,
                     ScrollPosition::Reset);
}

void HightTowerShopView::fillCell(Widget& cell, const HightTowerGoodVo& goods) {
    const bool isPaidWithMoney = goods.buy_type == MoneyType::None;
    ShopItemVo offer = goods.toShopItemVo();
    if (isPaidWithMoney) offer.pay_type = MoneyType::Diamond;  // its icon is hidden below
    showGoods(cell, offer, {.longNameSize = 20, .discount = GoodsDiscount::None, .showsLimit = false});
    cell.find("img_moneyIcon")->setVisible(!isPaidWithMoney);
    cell.find<Label>("lab_price")
        ->setText(isPaidWithMoney ? lang(kMoney, goods.price) : Common::getMoneyUnit(offer.price, 1));
    // Comes after the icon and the price text are settled, since both change the width to lay out.
    cell.find("wt_price")->restack();

    // With 29 stars, goods that need 30 show that number in place of their purchase limit; with 30
    // they are open. buy() repeats the test, because the cell stays clickable.
    const bool isOpen = goods.star <= hightTower().getTotalStarNum();
    cell.find<Label>("rlab_limit")->setText(isOpen ? goods.getLimitStr() : lang(kOpensAtStars, goods.star));
    const Ref<Widget> discount = cell.find("img_discount");
    discount->setVisible(goods.discount != 0);
    discount->find<Label>("lab_txt")->setText(discountText(goods.discount / kHundredths));
    // The handler keeps its own copy of the goods, so it does not depend on the list that filled
    // the cell.
    onClick(cell, [this, goods] { buy(goods); });
}

// The order of the checks decides which tip appears: sold-out goods are reported as such even when
// stars are lacking too. Goods for money leave before the offer is built, as no held currency has
// to cover them. For the others a shortage of diamonds leads to the recharge question, and a
// shortage of anything else to the sources of that item.
void HightTowerShopView::buy(const HightTowerGoodVo& goods) {
    if (goods.getIsSellFinish()) return TipsController::get().showTips(kSoldOut);
    if (goods.star > hightTower().getTotalStarNum()) return TipsController::get().showTips(kStarsNeeded, goods.star);
    if (goods.buy_type == MoneyType::None) return VIPController::get().sendPayByPayIDItemType(goods.pay_id);

    const ShopItemVo offer = goods.toShopItemVo();
    if (offer.getHeld() >= offer.price)
        return ShopController::get().buyItem(
            offer, whileAlive([this, id = goods.id](Amount count) { request(id, count); }), offer.getRealCanBuyNum());
    if (goods.buy_type == MoneyType::Diamond) return askToRecharge();
    openSourcesOf({ItemTid{offer.getPayTid()}});
}

void HightTowerShopView::request(int goodsId, Amount count) {
    // An order that begin() refuses is dropped without a message.
    if (_buying.begin()) towers().reqHighTowerShopBuy(goodsId, count);
}

// The announcement.

void HightTowerUnlockView::bindAllEvents() {
    onClick("btn_cancel", &HightTowerUnlockView::close);
    onClick("btn_ok", [this] {
        // Confirming also closes the trial tower's view, whereas cancelling closes the notice
        // alone.
        towers().openHightTowerView();
        Game().UI.closeUI(UI::TrialTowerView);
        close();
    });
}

void HightTowerUnlockView::active() {
    Game().UIEffect.addSpineRo(*find("wt_light"), kLight, {.loop = true});
}

void HightTowerUnlockView::deactive() {
    // Must name the same widget and effect as active(), because the looping light does not end by
    // itself.
    Game().UIEffect.removeSpine(*find("wt_light"), kLight);
}
