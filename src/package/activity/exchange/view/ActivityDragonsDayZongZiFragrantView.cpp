/*
 * Shows a boat that is uncovered as collecting goes on, with milestone boxes, and a second tab of
 * exchanges. The page works on its own copy of the server's data: redraw replaces it, while the
 * answers for boxes and exchanges and the reminder switch change single entries in it. After such
 * a change the part concerned is drawn again from the copy and showDots works out both red dots.
 * Holdings are not in the copy, so their update event refreshes the exchange rows and dots
 * separately.
 */
#include "package/activity/exchange/view/ActivityDragonsDayZongZiFragrantView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/activity/exchange/view/StoreRow.h"
#include "package/common/HeldItem.h"
#include "package/common/MilestoneBox.h"
#include "package/props/PropsController.h"
#include "platform/qx/ProgressBar.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr ExchangeTraits kExchanges{.gray = ExchangeGray::UsedUpOrShort, .namesWholeLimit = true};

ActivityExchangeController& exchanges() {
    return ActivityExchangeController::get();
}

}  // namespace

HallLook ActivityDragonsDayZongZiFragrantView::getLook() const {
    const bool isExchange = _tabs->getChosen() == kExchange;
    return {.background = PathUtil::getPngPath(isExchange ? "ActivityDragonsDayZongZiFragrantView2"
                                                          : "ActivityDragonsDayZongZiFragrantView")};
}

void ActivityDragonsDayZongZiFragrantView::bindAllEvents() {
    onClick("btn_source", [this] { openSourcesOf({_info.tid}); });
    // The click reads _info.tid, which means nothing before the first data has come.
    needsData(find("btn_source"));
}

void ActivityDragonsDayZongZiFragrantView::addAllGlobalEventHandler() {
    hear(Event::EventBoatCollectInfo, &ActivityDragonsDayZongZiFragrantView::redraw);
    hear(Event::EventBoatCollectBoxGain, &ActivityDragonsDayZongZiFragrantView::onBox);
    hear(Event::EventBoatCollectExchange, &ActivityDragonsDayZongZiFragrantView::onExchanged);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        find<List>("pgv_exchange")->refreshItems();
        showDots();
    });
}

void ActivityDragonsDayZongZiFragrantView::active() {
    // Starts at the tab that showTab last stored for this activity.
    _tabs->show({.start = exchanges().getModel().getLastTab(getActivityId()),
                 .onChosen = whileAlive([this](int tab) { showTab(tab); })});
}

void ActivityDragonsDayZongZiFragrantView::showTab(int tab) {
    exchanges().getModel().setLastTab(getActivityId(), tab);
    find("wt_boat")->setVisible(tab == kBoat);
    find("wt_exchange")->setVisible(tab == kExchange);
    refreshLook();
}

// Replaces the copy and corrects its box states before anything is drawn from them. With 50
// collected, a box with target 40 that is not Got becomes CanGet, while one with target 60 keeps
// its state.
void ActivityDragonsDayZongZiFragrantView::redraw(const BoatCollectInfo& info) {
    _info = info;
    // The server may be behind with the states.
    for (BoatCollectBox& box : _info.boxList)
        if (box.state != Got && box.target <= _info.historyCollectNum) box.state = CanGet;
    // Made anew with each full update, since the tid comes from the data.
    _held = createHeldItem(find("wt_held"), _info.tid, detached(&openTipsOf));
    showBoat();
    showExchanges();
    showDots();
}

void ActivityDragonsDayZongZiFragrantView::showBoat() {
    // A piece covers the boat only while its box is NotGet, so it vanishes when the target is
    // reached, not when the box is claimed. Boxes without a matching piece are passed over.
    for (const BoatCollectBox& box : _info.boxList)
        if (const auto piece = findOptional(fmt::format("imgPiece{}", box.id))) piece->setVisible(box.state == NotGet);
    find<Label>("lab_history")->setText(_info.historyCollectNum);
    // The bar counts boxes, not collected items: with targets 10, 20 and 50 and 30 collected, it
    // stands at 2 of 3.
    const auto reached = std::ranges::count_if(
        _info.boxList, [this](const BoatCollectBox& box) { return box.target <= _info.historyCollectNum; });
    find<ProgressBar>("pb_boat")->setProgress(static_cast<double>(reached), static_cast<double>(_info.boxList.size()));
    find<List>("pgv_box")->setItems(
        _info.boxList, [this](Widget& row, const BoatCollectBox& box, int index) { fillBox(row, box, index); });
}

void ActivityDragonsDayZongZiFragrantView::fillBox(Widget& row, const BoatCollectBox& box, int index) const {
    // Makes the handler for claiming or for merely looking. Both send the same request, told apart
    // by isClaim, and both answers arrive in onBox. Ids are captured by value, so the handler
    // doesn't depend on the box entry.
    const auto ask = [activityId = getActivityId(), id = box.id](bool isClaim) {
        return detached([=] { exchanges().reqYunyingBoatCollectBoxGain(activityId, id, isClaim); });
    };
    const std::string picture = fmt::format("dragon_boat_{}.png", index + 1);
    showMilestoneBox(
        row.find("wt_box"),
        {.state = box.state, .onClaim = ask(true), .onLook = ask(false), .look = {.closed = picture, .open = picture}});
    row.find("img_claimed")->setVisible(box.state == Got);
    row.find<Label>("lab_target")->setText(box.target);
}

void ActivityDragonsDayZongZiFragrantView::onBox(const SC_YUNYING_BOAT_COLLECT_BOX_GAIN& answer) {
    // An answer to a look only opens the award list; no state changes.
    if (!answer.isClaim)
        return void(Game().UI.openUI(UI::WishAwardView, {PropsController::createBaseItemVos(answer.awardList)}));
    // Marked locally, so the box and its dot change without a new full update. An unknown id
    // changes nothing.
    if (BoatCollectBox* box = findBy(_info.boxList, &BoatCollectBox::id, answer.boxId)) box->state = Got;
    showBoat();
    showDots();
}

void ActivityDragonsDayZongZiFragrantView::showExchanges() {
    find<List>("pgv_exchange")->setItems(_info.exchangeList, [this](Widget& row, const ActivityExchangeVo& exchange) {
        fillExchange(row, exchange);
    });
}

void ActivityDragonsDayZongZiFragrantView::fillExchange(Widget& row, const ActivityExchangeVo& exchange) {
    const auto request = [activityId = getActivityId(), id = exchange.id](int count) {
        exchanges().reqYunyingBoatCollectExchange(activityId, id, count);
    };
    // The exchange request needs only ids and can be detached, whereas the reminder changes this
    // page's copy and so is bound to its life.
    showStoreRow(row, exchange,
                 {.onExchange = detached(request),
                  .onRemind = whileAlive([this, id = exchange.id](bool isOn) { remind(id, isOn); })},
                 kExchanges);
    row.find<Label>("lab_title")->setText("");
}

/// The page knows at once, and the server hears of it.
void ActivityDragonsDayZongZiFragrantView::remind(int exchangeId, bool isOn) {
    // The stored state runs opposite to the switch: 0 is on, 1 is off.
    if (auto* exchange = findBy(_info.exchangeList, &ActivityExchangeVo::id, exchangeId))
        exchange->remind_state = isOn ? 0 : 1;
    showExchanges();
    showDots();
    exchanges().reqYunyingBoatCollectExchangeRemind(getActivityId(), exchangeId, isOn);
}

void ActivityDragonsDayZongZiFragrantView::onExchanged(const SC_YUNYING_BOAT_COLLECT_EXCHANGE& answer) {
    // The answer tells how many were exchanged this time, so it is added: 2 before and 3 now make
    // 5.
    if (auto* exchange = findBy(_info.exchangeList, &ActivityExchangeVo::id, answer.exchangeId))
        exchange->time += answer.num;
    showExchanges();
    showDots();
}

void ActivityDragonsDayZongZiFragrantView::showDots() {
    _tabs->setRedDot(kBoat, hasClaimable(_info.boxList));
    // An exchange earns the dot only if its reminder is on, some of its limit remains and its
    // whole cost is held.
    const auto isDue = [](const ActivityExchangeVo& exchange) {
        return exchange.getIsRemind() && exchange.getRemainTime() > 0 &&
               isCostHeld(exchange.need_list, Holdings::count);
    };
    _tabs->setRedDot(kExchange, std::ranges::any_of(_info.exchangeList, isDue));
}
