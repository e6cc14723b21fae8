/*
 * Fills two kinds of rows, packs for sale and exchanges, and wires their buttons. The click
 * handlers hold their own copies of the offer or exchange, so a tap judges limits and points as
 * they were when the row was drawn, while item holdings and the VIP level are read at the tap. For
 * exchanges, one count of what can be paid for drives the colour of the points, the grey button
 * and the upper bound of the question how often.
 */
#include "package/activity/view/OfferRow.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ColorUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/common/AwardRow.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

/// Around what was bought, and what is allowed.
constexpr TextId kBought{25450}, kExchange{25513}, kVipTooLow{25188};

// Lets a layout leave the label out: without such a child nothing is set.
template <class Label>
void setTextIfThere(const Widget& row, std::string_view name, const std::string& text) {
    if (const Ref<Label> label = row.findOptional<Label>(name)) label->setText(text);
}

bool isVipTooLow(const Exchange& exchange) {
    return KingData::get().getVipLevel() < exchange.vipLevel;
}

/// How often the player can pay for it.
Amount countPaid(const Exchange& exchange) {
    // Points take the place of items, and only whole exchanges count: 250 held at a price of 100
    // give 2. Where nothing is asked, by a price of 0 or an empty cost, `allowed` is the bound.
    if (exchange.score)
        return exchange.score->price > 0 ? exchange.score->held / exchange.score->price : exchange.allowed;
    return exchange.cost.empty() ? exchange.allowed : ExchangeRules::getMaxCount(exchange.cost, Holdings::count);
}

bool isGray(const Exchange& exchange, ExchangeGray gray) {
    // Used up is grey in every mode. `UsedUp` stops there, `UsedUpOrShort` adds a lack of means,
    // and `Impossible` adds a VIP level that is too low.
    if (exchange.getLeft() <= 0) return true;
    if (gray == ExchangeGray::UsedUp) return false;
    return countPaid(exchange) <= 0 || (gray == ExchangeGray::Impossible && isVipTooLow(exchange));
}

void press(const Exchange& exchange, const ExchangeTraits& traits) {
    TipsController& tips = TipsController::get();
    // Comes ahead of the checks, so limit, VIP level and cost are not looked at here and a count
    // of 1 goes out.
    if (!traits.asksHowOften) return exchange.onExchange(1);
    if (exchange.getLeft() <= 0) return tips.showTips(traits.usedUp);
    // Has to precede `getMost`, which also gives 0 for a low VIP level and would lead to the toast
    // about too few means.
    if (isVipTooLow(exchange)) return tips.showTips(kVipTooLow);
    const int most = exchange.getMost();
    if (most <= 0) return tips.showTips(traits.tooFew);
    ActivityController::get().openBatchExchangeView(at(exchange.reward, 0), most,
                                                    traits.namesWholeLimit ? exchange.allowed : exchange.getLeft(),
                                                    exchange.onExchange);
}

void showCost(const Widget& row, const Exchange& exchange) {
    const auto items = row.find("pgv_cost");
    const auto score = row.find<Label>("lab_score");
    items->setVisible(!exchange.score);
    score->setVisible(exchange.score.has_value());
    items->getParentWidget()->restack();
    if (!exchange.score) return showAwards(items, exchange.cost);
    score->setText(exchange.score->price);
    score->setTextColor(countPaid(exchange) > 0 ? ColorUtil::GREEN : ColorUtil::RED);
}

}  // namespace

void showOffer(Widget& row, const Offer& offer) {
    if (!offer.title.empty()) row.find<Label>("lab_title")->setText(offer.title);
    if (const auto awards = row.findOptional("pgv_award")) showAwards(awards, offer.contents);
    setTextIfThere<Label>(row, "lab_limit",
                          offer.limit.empty() ? lang(kBought, offer.bought, offer.allowed) : offer.limit);
    setTextIfThere<Label>(row, "lab_price", offer.price);

    const Ref<Widget> button = row.find("btn_buy");
    const bool takesTaps = !offer.isSoldOut() || offer.onSoldOut;
    // With `onSoldOut` a sold-out button is grey and still takes taps. Without it the button is
    // disabled, which the handler below relies on when it calls `onSoldOut` unchecked.
    button->setEnabled(takesTaps);
    button->setGray(offer.isSoldOut());
    button->setClickHandler(detached([offer] {
        if (offer.isSoldOut()) return offer.onSoldOut();
        if (offer.onBuy) return offer.onBuy();
        VIPController::get().sendPayByPayIDItemType(offer.payId);
    }));
}

int Exchange::getMost() const {
    if (isVipTooLow(*this)) return 0;
    // With 5 allowed and 3 done, 2 are left, and means for 7 still give 2. If more was done than
    // is allowed, the inner `max` turns the negative rest into 0.
    return static_cast<int>(std::min<Amount>(std::max(getLeft(), 0), countPaid(*this)));
}

void showExchange(Widget& row, const Exchange& exchange, const ExchangeTraits& traits) {
    const int left = exchange.getLeft();
    row.find<Label>("lab_title")->setText(exchange.title);
    row.find<Label>("lab_left")->setText(traits.left ? lang(traits.left, left, exchange.allowed) : toText(left));
    showCost(row, exchange);
    showAwards(row.find("pgv_reward"), exchange.reward);

    // Without a caption for it, a used-up exchange keeps its button enabled, so that a tap can
    // still bring the `usedUp` toast.
    const bool isOver = left <= 0 && traits.usedUpCaption;
    const auto button = row.find<Button>("btn_exchange");
    button->setText(lang(isOver ? traits.usedUpCaption : kExchange));
    button->setGray(isGray(exchange, traits.gray));
    button->setEnabled(!isOver);
    button->setClickHandler(detached([exchange, traits] { press(exchange, traits); }));
}
