/*
 * Shows the month card in one of two forms, chosen anew with each card packet. While the card is
 * inactive a bar shows how far the top-up has come; afterwards the daily award, the day and the
 * period take its place. Both areas stay hidden until the first packet. The state of the latest
 * packet is kept, since a tap on the claim button comes later and needs it.
 */
#include "package/activity/card/view/ActivityMonthCardView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/card/ActivityCardEvents.h"
#include "package/common/CommonTexts.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "platform/qx/ProgressBar.h"

using enum MonthCardState;

namespace {

/// Around the diamonds in all, their icon, those of each day, the icon again and the days.
constexpr TextId kOffer{25066};
constexpr TextId kProgress{25068}, kTarget{25069}, kDay{25070}, kPeriod{25071};
constexpr TextId kClaimedToday{25073};
constexpr int kDiamondTid = 3;
/// The one that VIP levels add to.
constexpr int kMonthCard = 11;

}  // namespace

HallLook ActivityMonthCardView::getLook() const {
    return {
        .background = PathUtil::getPngPath(fmt::format("welfare/txt_cn_action_month_card_panel{}", getActivityId())),
        .hasBanner = false};
}

void ActivityMonthCardView::bindAllEvents() {
    onClick("btn_receive", &ActivityMonthCardView::onClaim);
    onClick("btn_pay", [] { ActivityController::get().openWelfareViewByCharge(); });
    onClick("btn_vip", [] { VIPController::get().openVIPView(VIPTab::Vip); });
}

void ActivityMonthCardView::addAllGlobalEventHandler() {
    hear(Event::UpdateMonthCardInfo, &ActivityMonthCardView::redraw);
}

void ActivityMonthCardView::setUp() {
    find("wt_vip")->setVisible(getActivityId() == kMonthCard);
    // Which of the two belongs on the page depends on the state, so neither shows before redraw
    // has run.
    find("wt_bar")->setVisible(false);
    find("img_award")->setVisible(false);
}

void ActivityMonthCardView::redraw(const SC_MONTH_CARD_INFO& card) {
    _state = card.state;
    const std::string icon = PathUtil::getItemIconPath(kDiamondTid);
    // The total is worked out here: 100 diamonds a day for 30 days are offered as 3000. The order
    // of the arguments is that of the places in the text.
    find<Label>("rlab1")->setText(lang(CommonText::kAlignCenter, lang(kOffer, card.award_num * card.award_day, icon,
                                                                      card.award_num, icon, card.award_day)));
    find("wt_bar")->setVisible(card.state == Inactive);
    find("img_award")->setVisible(card.state != Inactive);
    if (card.state == Inactive)
        showProgress(card);
    else
        showAward(card);
}

void ActivityMonthCardView::showProgress(const SC_MONTH_CARD_INFO& card) {
    find<ProgressBar>("pb_bar")->setProgress(static_cast<double>(card.cur_progress),
                                             static_cast<double>(card.max_progress));
    find<Label>("lab_barValue")->setText(lang(kProgress, card.cur_progress, card.max_progress));
    // Names the whole amount to be reached, not what is still lacking.
    find<Label>("rlab2")->setText(lang(CommonText::kAlignCenter, lang(kTarget, card.max_progress)));
}

void ActivityMonthCardView::showAward(const SC_MONTH_CARD_INFO& card) {
    PropItem::createItem(find("img_itemIcon"), {kDiamondTid, card.award_num}, {.fit = true});
    // In this form cur_progress is a day, no longer an amount topped up, which is why showProgress
    // must not run for an active card.
    find<Label>("rlab_day")->setText(lang(CommonText::kAlignLeft, lang(kDay, card.cur_progress)));
    find<Label>("rlab_time")
        ->setText(lang(CommonText::kAlignLeft, lang(kPeriod, TimeUtil::getMDByTime11(card.start_time),
                                                    TimeUtil::getMDByTime11(card.end_time))));
    const auto button = find<Button>("btn_receive");
    // Once today's award is claimed the button turns gray and its text changes with it; onClaim
    // then answers a tap with a tip.
    button->setGray(card.state != Claimable);
    button->setText(lang(card.state == Claimable ? CommonText::kClaim : CommonText::kClaimed));
}

void ActivityMonthCardView::onClaim() {
    // Only Claimed is held back here, so no second request goes out for the same day.
    if (_state == Claimed) return TipsController::get().showTips(kClaimedToday);
    claim(getActivityId());
}
