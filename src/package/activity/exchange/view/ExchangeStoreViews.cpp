/*
 * Runs two pages that trade items for other items. Both take their rows from server packets and
 * hand them to shared row code, together with callbacks that send the request. The first redraws
 * from a complete packet and does not keep it. The second keeps its goods, because later packets
 * bring changes that have to be merged into them.
 */
#include "package/activity/exchange/view/ExchangeStoreViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/view/StoreRow.h"
#include "package/common/HeldItem.h"
#include "package/shop/ShopController.h"

namespace {

/// Of the grocery store: around what is left, on the button of what is used up, and the refusal.
constexpr TextId kLeft{25072}, kUsedUp{25514}, kShort{12055};

ActivityExchangeController& exchanges() {
    return ActivityExchangeController::get();
}

/// The item that each of them takes, and takes alone.
std::optional<int> getSingleMaterial(const std::vector<ActivityExchangeVo>& rows) {
    // Stays empty until the first row sets it, so an empty list also gives no material.
    std::optional<int> material;
    for (const ActivityExchangeVo& row : rows) {
        if (row.need_list.size() != 1) return std::nullopt;
        const int tid = row.need_list.front().tid;
        // On the first row value_or yields tid itself, so the test passes. Rows that take 5, 5 and
        // 7 pass twice and fail at the third, which gives nullopt.
        if (material.value_or(tid) != tid) return std::nullopt;
        material = tid;
    }
    return material;
}

}  // namespace

void ActivityExchangeView::addAllGlobalEventHandler() {
    hear(Event::Update_Activity_Exchange, &ActivityExchangeView::redraw);
    // What the player holds can change without a new exchange packet, so the rows are filled again
    // from the list's present items.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] { _list->refreshItems(); });
}

void ActivityExchangeView::redraw(const SC_YUNYING_EXCHANGE_INFO& info) {
    std::vector<ActivityExchangeVo> rows = info.voList;
    // false sorts before true, so rows with nothing left sink to the end, and the id orders both
    // groups. Ids 3, 5 and 4 with 3 used up become 4, 5, 3.
    sortBy(rows, [](const ActivityExchangeVo& row) { return std::pair(row.getRemainTime() <= 0, row.id); });
    // Has to come before setItems, which moves the rows away.
    showMaterial(getSingleMaterial(rows));
    _list->setItems(std::move(rows), [this](Widget& row, const ActivityExchangeVo& exchange) { fill(row, exchange); });
}

void ActivityExchangeView::showMaterial(std::optional<int> tid) {
    const Ref<Widget> panel = find("wt_material");
    panel->setVisible(tid.has_value());
    // The parent lays out its children again once the panel has appeared or gone.
    panel->getParentWidget()->restack();
    // Without a common material the old slot is released, so nothing is left for the hidden panel.
    _material = tid ? createHeldItem(find("wt_held"), *tid) : nullptr;
}

void ActivityExchangeView::fill(Widget& row, const ActivityExchangeVo& exchange) const {
    // The callbacks capture these copies and not the exchange, so they do not depend on how long
    // the record lives.
    const int activityId = getActivityId(), id = exchange.id;
    showStoreRow(
        row, exchange,
        {.onExchange = detached([id](int count) { ShopController::get().reqExchange(id, count); }),
         .onRemind = detached([=](bool isOn) { exchanges().reqYunyingExchangeRemind(activityId, id, isOn); })});
}

void ActivityGroceryStoreView::addAllGlobalEventHandler() {
    hear(Event::Init_Grocery_Store, [this](const SC_VARIETY_STORE_INFO& info) {
        // The first packet replaces the whole stock.
        _goods = info.voList;
        redraw();
    });
    hear(Event::Update_Grocery_Store, [this](const SC_VARIETY_STORE_INFO_UPDATE& info) {
        // An update is matched to the kept goods by id, so it has to work on _goods and not on a
        // list of its own.
        takeChanges(_goods, info.voList, &VarietyStoreVo::id);
        redraw();
    });
}

void ActivityGroceryStoreView::redraw() {
    _list->setItems(_goods, [this](Widget& row, const VarietyStoreVo& goods) { fill(row, goods); });
}

void ActivityGroceryStoreView::fill(Widget& row, const VarietyStoreVo& goods) const {
    const int activityId = getActivityId(), id = goods.id;
    const auto exchange = [=](int count) { exchanges().reqVarietyStoreExchange(activityId, id, count); };
    // No count of finished exchanges is passed, since remain_num already is what is left. The
    // question of how often is asked for one activity id alone, though other activities may use
    // this page.
    showExchange(row,
                 {.title = lang(goods.name),
                  .cost = goods.cost,
                  .reward = goods.get,
                  .allowed = goods.remain_num,
                  .onExchange = detached(exchange)},
                 {.gray = ExchangeGray::UsedUp,
                  .asksHowOften = activityId == ActivityDefine::ACTIVITY_ID_GroceryStore,
                  .left = kLeft,
                  .tooFew = kShort,
                  .usedUpCaption = kUsedUp});
}
