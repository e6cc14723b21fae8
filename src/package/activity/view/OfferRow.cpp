#include "package/activity/view/OfferRow.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/common/AwardRow.h"
#include "package/common/Holdings.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

/// Each around what was bought or exchanged, and what is allowed.
constexpr TextId kBought{25450}, kLeft{25189};
constexpr TextId kUsedUp{25193}, kShort{25187};

template <class Label>
void setTextIfThere(const Widget& row, std::string_view name, const std::string& text) {
    if (const Ref<Label> label = row.findOptional<Label>(name)) label->setText(text);
}

void press(const Exchange& exchange) {
    TipsController& tips = TipsController::get();
    if (exchange.getLeft() <= 0) return tips.showTips(kUsedUp);
    if (exchange.isRefused()) return;
    const int most = exchange.getMost();
    if (most <= 0) return tips.showTips(kShort);
    ActivityController::get().openBatchExchangeView(at(exchange.reward, 0), most, exchange.getLeft(),
                                                    exchange.onExchange);
}

}  // namespace

void showOffer(Widget& row, const Offer& offer) {
    if (!offer.title.empty()) row.find<Label>("lab_title")->setText(offer.title);
    showAwards(row.find("pgv_award"), offer.contents);
    setTextIfThere<Label>(row, "lab_limit", lang(kBought, offer.bought, offer.allowed));
    setTextIfThere<Label>(row, "lab_price", offer.price);

    const Ref<Widget> button = row.find("btn_buy");
    const bool takesTaps = !offer.isSoldOut() || offer.onSoldOut;
    button->setEnabled(takesTaps);
    button->setGray(offer.isSoldOut());
    button->setClickHandler(detached([offer] {
        if (offer.isSoldOut()) return offer.onSoldOut();
        if (offer.onBuy) return offer.onBuy();
        VIPController::get().sendPayByPayIDItemType(offer.payId);
    }));
}

int Exchange::getMost() const {
    const Amount left = std::max(getLeft(), 0);
    return static_cast<int>(cost.empty() ? left : std::min(left, ExchangeRules::getMaxCount(cost, Holdings::count)));
}

void showExchange(Widget& row, const Exchange& exchange) {
    row.find<Label>("lab_title")->setText(exchange.title);
    row.find<Label>("lab_left")->setText(lang(kLeft, exchange.getLeft(), exchange.allowed));
    showAwards(row.find("pgv_cost"), exchange.cost);
    showAwards(row.find("pgv_reward"), exchange.reward);
    const Ref<Widget> button = row.find("btn_exchange");
    button->setGray(exchange.getMost() <= 0);
    button->setClickHandler(detached([exchange] { press(exchange); }));
}
