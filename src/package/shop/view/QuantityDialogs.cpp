#include "package/shop/view/QuantityDialogs.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"

namespace {

constexpr TextId kLeftToBuy{11225}, kPoison{30046};

/// What a recipe allows that takes nothing.
constexpr Amount kAsManyAsWanted = 99'999'999;
/// So that the dialog is gone when its caller goes on.
constexpr double kCallDelay = 0.1;

}  // namespace

void ExchangeTipsView::bindAllEvents() {
    _costs = CostSlot::create(findNumbered("wt_cost"), {.text = [](Amount, Amount needed) { return toText(needed); }});
    onClick("btn_cancel", &ExchangeTipsView::close);
    onClick("btn_ok", [this] {
        ShopController::get().reqExchange(_exchangeId, _picker->getCount());
        close();
    });
}

void ExchangeTipsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] { setBuyNum(_picker->getCount()); });
}

void ExchangeTipsView::active(const ExchangeTipsArgs& args) {
    _exchangeId = args.id;
    const auto item =
        PropsController::createBaseItemVo(ExchangeRules::getProduct(*ConfigManager::getExchangeConfig(_exchangeId)));
    PropItem::createItem(find("wt_prop"), item, {.isShowTips = false});
    find<Label>("lab_name")->setText(item->getName());
    find<Label>("lab_desc")->setText(item->getDes());
    setBuyNum(1);
}

void ExchangeTipsView::setBuyNum(Amount start) {
    const auto row = ConfigManager::getExchangeConfig(_exchangeId);
    const Amount most =
        row->need_item.empty() ? kAsManyAsWanted : ExchangeRules::getMaxCount(row->need_item, Holdings::count);
    _picker->reset({.most = most,
                    .start = std::max<Amount>(start, 1),
                    .onChange = whileAlive([this, most](Amount count) { showCosts(count, most); })});
    setWidgetEnabled(find("btn_ok"), most > 0);
}

void ExchangeTipsView::showCosts(Amount count, Amount most) {
    ItemCounts costs = ConfigManager::getExchangeConfig(_exchangeId)->need_item;
    for (ItemCount& cost : costs) cost.num *= count;
    _costs->show(costs);
    find("lab_max")->setVisible(count == most);
}

void AdventureBuyPoisonView::bindAllEvents() {
    onClick("btn_cancel", &AdventureBuyPoisonView::close);
    onClick("btn_ok", [this] {
        close();
        Game().Timer.delayCallback(kCallDelay,
                                   detached([callBack = _callBack, count = _picker->getCount()] { callBack(count); }));
    });
}

void AdventureBuyPoisonView::active(const AdventureBuyPoisonArgs& args) {
    const ShopItemVo& goods = args.shopItemVo;
    _callBack = args.callBack;
    find<Label>("lab_name")->setText(lang(kPoison));
    find<Label>("lab_price")->setText(goods.price);
    find<Label>("lab_limit")->setText(goods.getLimitNum() > 0 ? lang(kLeftToBuy, goods.getCanBuyNum()) : "");
    for (const std::string_view icon : {"img_moneyIcon", "img_totalIcon"})
        find<Picturebox>(icon)->setPicture(goods.getPayIcon());

    const auto showTotal = [this, price = goods.price, most = goods.batch](Amount count) {
        find("lab_max")->setVisible(count == most);
        find<Label>("lab_total")->setText(price * count);
    };
    _picker->reset({.most = goods.batch, .start = args.start, .onChange = whileAlive(showTotal)});
    setWidgetEnabled(find("btn_ok"), goods.batch > 0);
}
