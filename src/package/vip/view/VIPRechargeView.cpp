/*
 * Lists the tiers of diamonds sold for money, under the player's VIP bar. A tap starts the payment
 * for that tier's item, and the page does not wait for the outcome: it draws again on
 * CHARGE_VIP_UPDATE.
 */
#include "package/vip/view/VIPRechargeView.h"

#include "core/mvc/ViewKit.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/model/VIPModel.h"
#include "package/vip/view/VipBar.h"

namespace {

constexpr TextId kPrice{938006};
/// Each around the diamonds on top.
constexpr TextId kBonus{938007}, kFirstBonus{938008};

void showTier(Widget& cell, const ChargePayVo& tier, int index) {
    cell.find<Label>("lab_diamonds")->setText(tier.diamond);
    cell.find("wt_amount")->restack();
    // Pictures go by position and count from 1, so the tier at index 0 shows diamonds_1.png.
    cell.find("img_heap")->setPicture(fmt::format("ui/vip/diamonds_{}.png", index + 1));
    cell.find<Label>("lab_bonus")
        ->setText(tier.give_diamond > 0 ? lang(tier.is_first ? kFirstBonus : kBonus, tier.give_diamond) : "");
    const auto button = cell.find<Button>("btn_pay");
    button->setText(lang(kPrice, tier.rmb));
    // Only the item ID is kept, as the tier belongs to a list that the model may replace.
    button->setClickHandler(detached([itemId = tier.item_id] { VIPController::get().sendPay(itemId); }));
}

}  // namespace

void VIPRechargeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CHARGE_VIP_UPDATE, &VIPRechargeView::redraw);
}

void VIPRechargeView::redraw() {
    showVipBar(*find("wt_bar"));
    find<List>("pgv_tiers")->setItems(VIPController::get().getModel().getPayList(), &showTier);
}
