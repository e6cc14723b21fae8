/*
 * Shows the growth fund with its buy button and a row for each level's award. The packet comes
 * with an event, and redraw takes from it the purchase state and the pay id that the click
 * handlers read later. The awards are then sorted and passed to fillLevel.
 */
#include "package/activity/fund/view/ActivityGrowthFundView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/fund/ActivityFundEvents.h"
#include "package/common/CommonTexts.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kBuy{38026}, kBought{25176}, kLevel{38027}, kNotYet{38028}, kBuyFirst{38029};

/// What can be claimed comes first, then what is still to be reached.
int placeOf(ITEM_AWARD_STATE state) {
    // The -1 lifts claimable awards to the front, and the other states keep the order of their
    // enum values.
    return state == CanGet ? -1 : static_cast<int>(state);
}

TextId captionOf(ITEM_AWARD_STATE state) {
    return state == CanGet ? CommonText::kClaim : state == Got ? CommonText::kClaimed : kNotYet;
}

}  // namespace

void ActivityGrowthFundView::addAllGlobalEventHandler() {
    hear(Event::UpdateGrowthFundInfo, &ActivityGrowthFundView::redraw);
}

void ActivityGrowthFundView::setUp() {
    // The handler below sends _payId, which is unknown until the first packet.
    needsData(find("btn_buy"));
    onClick("btn_buy", [this] { VIPController::get().sendPayByPayIDItemType(_payId); });
}

void ActivityGrowthFundView::redraw(const SC_FUND_INFO& fund) {
    _isBought = fund.fundState == 1;
    _payId = fund.payId;
    const auto button = find<Button>("btn_buy");
    setWidgetEnabled(button, fund.fundState == 0);
    // The price is in hundredths, and the cast keeps the fraction. 1250 becomes 12.5, where
    // whole-number division would give 12.
    button->setText(fund.fundState == 0 ? lang(kBuy, static_cast<double>(fund.price) / 100) : lang(kBought));

    // The packet is const, so a copy is sorted.
    std::vector<GrowthFundAward> awards = fund.awardInfoList;
    // The id breaks ties within a state, which keeps the order the same from packet to packet.
    // Claimable awards 2 and 4 come as 2, 4, ahead of the rest.
    std::ranges::sort(awards, {},
                      [](const GrowthFundAward& award) { return std::pair(placeOf(award.award_state), award.id); });
    find<List>("pgv_item")->setItems(std::move(awards), [this](Widget& row, const GrowthFundAward& award) {
        fillLevel(row, award);
    });
}

void ActivityGrowthFundView::fillLevel(Widget& row, const GrowthFundAward& award) {
    row.find<Label>("lbl_level")->setText(lang(kLevel, award.need_level));
    row.find<Label>("wt_base.lbl_diamond_num")->setText(fmt::format("×{}", award.base_num));
    row.find<Label>("wt_extra.lbl_diamond_num")->setText(fmt::format("×{}", award.extra_num));
    const auto button = row.find<Button>("btn_get");
    // The award's state alone decides whether the button is enabled, so it can be pressed before
    // the fund is bought.
    setWidgetEnabled(button, award.award_state == CanGet);
    button->setText(lang(captionOf(award.award_state)));
    // The id is copied, as the award is just a reference during the fill. _isBought is read at the
    // click, and without the fund a tip appears in place of the claim.
    onClick(button, [this, id = award.id] {
        if (!_isBought) return TipsController::get().showTips(kBuyFirst);
        claim(id);
    });
}
