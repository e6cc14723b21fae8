/*
 * Shows the coin offers and a countdown to their reset, and sends a purchase to the server. The
 * offers are looked up by id in KingData at each use, so an UPDATE_EXCHANGE_INFO event only has to
 * redraw. Each redraw also restarts the one-second timer of the countdown.
 */
#include "package/kingInfo/view/ExchangeCoinView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/HelpButton.h"
#include "package/global/GameDefine.h"
#include "package/global/GlobalController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/shop/ShopController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kExchangesLeft{19001}, kBuyFor{19005}, kRules{19007};
constexpr int kFreeOffer = 1, kLastOffer = 3;

const CoinExchangeOffer* findOffer(int id) {
    return findBy(KingData::get().getExchangeList(), &CoinExchangeOffer::id, id);
}

// Offer 2 has the card wt_offer2, and its button is wt_offer2.btn_exchange.
std::string cardName(int id) {
    return fmt::format("wt_offer{}", id);
}

void exchange(int id) {
    const CoinExchangeOffer* offer = findOffer(id);
    // The free offer skips the price test, so it is requested even when the list has no entry for
    // it. A paid one needs both an entry, which holds its price, and enough diamonds.
    if (id == kFreeOffer || (offer && ShopController::get().isMoneyEnough(MoneyType::Diamond, offer->diamond)))
        GlobalController::get().reqCoinExchange(id);
}

}  // namespace

void ExchangeCoinView::bindAllEvents() {
    bindHelpButton(find("btn_tips"), kRules);
    for (int id = kFreeOffer; id <= kLastOffer; ++id) onClick(cardName(id) + ".btn_exchange", [id] { exchange(id); });
}

void ExchangeCoinView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_EXCHANGE_INFO, &ExchangeCoinView::refreshView);
}

void ExchangeCoinView::active() {
    openUIEffectAction(find("wt_form"), MIN_TO_MAX);
    refreshView();
}

void ExchangeCoinView::refreshView() {
    for (int id = kFreeOffer; id <= kLastOffer; ++id) showOffer(id);
    // A redraw can come while the countdown runs; without this a second timer would run beside the
    // first.
    clearAllTimer();
    setTimer(1, &ExchangeCoinView::showTimeLeft);
    // Comes after setTimer because, with no time left, it clears the timer just set. It also fills
    // the label without waiting a second.
    showTimeLeft();
}

void ExchangeCoinView::showOffer(int id) {
    Widget& card = *find(cardName(id));
    const CoinExchangeOffer* offer = findOffer(id);
    // An offer that is missing from the list hides its card, and the rest of the method would have
    // nothing to read.
    card.setVisible(offer != nullptr);
    if (!offer) return;
    card.find<Label>("lab_coin")->setText(offer->coin);
    card.find("wt_get")->restack();
    card.find<Label>("lab_remain")->setText(lang(kExchangesLeft, offer->count));
    card.find<StateContainer>("sc")->setState(offer->count > 0);
    // The free card has no price, so its button keeps the text it already has.
    if (id == kFreeOffer) return;
    card.find("img_diamond")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::Diamond));
    card.find<Button>("btn_exchange")->setText(lang(kBuyFor, offer->diamond));
}

void ExchangeCoinView::showTimeLeft() {
    const Seconds left = secondsUntil(KingData::get().getExchangeResetTime());
    find<Label>("lab_time")->setText(TimeUtil::getHMSByTime(left));
    if (left == 0) clearAllTimer();
}
