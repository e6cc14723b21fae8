/*
 * Runs two dialogs that ask for a quantity. The exchange dialog works out how often the recipe can
 * be paid for, hands that limit to the picker and shows the scaled costs on a change of count. The
 * poison dialog only fills in its texts and leaves the rest to ShopBuyTipsView::ask.
 */
#include "package/shop/view/QuantityDialogs.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"

namespace {

constexpr TextId kPoison{30046};

/// What a recipe allows that takes nothing.
constexpr Amount kAsManyAsWanted = 99'999'999;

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
    // A change in holdings can move the limit, so the picker is set up again, starting from the
    // count already chosen.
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

// _exchangeId must be set before this runs, since the limit and the costs are both read from its
// recipe.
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
    // costs is a copy of the recipe's list, so scaling leaves the table alone: 3 of an item at a
    // count of 4 shows 12.
    for (ItemCount& cost : costs) cost.num *= count;
    _costs->show(costs);
    find("lab_max")->setVisible(count == most);
}

void AdventureBuyPoisonView::active(const ShopBuyTipsArgs& args) {
    find<Label>("lab_name")->setText(lang(kPoison));
    find<Label>("lab_price")->setText(args.shopItemVo.price);
    // The limit is the batch of the goods, not getRealCanBuyNum() as in the base dialog.
    ask(args, args.shopItemVo.batch);
}
