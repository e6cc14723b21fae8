/*
 * Offers a quick fight and shows what the next one costs. A tap and the guide both go through
 * quickFight(), which uses a free try, refuses, or asks for diamonds; a paid try may bring a
 * second question about voyage that would overflow. The outcome is just a request, and the button
 * changes when the allowance event calls refreshTries(). The helpers that send requests hold no
 * reference to the view.
 */
#include "package/onhook/view/OnHookFastFightView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/model/GuideModel.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkEvents.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookTexts.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kIsFree{11609}, kNoTriesLeft{11611}, kAskToPay{11642}, kHelp{11616};
constexpr TextId kPrivilege{11612}, kActive{11613}, kInactive{11614};

OnHookModel& stages() {
    return OnHookController::get().getModel();
}

GuideController& guide() {
    return GuideController::get();
}

// Button and question both take the price from here, so they agree.
Amount nextPrice(const OnHookVipVo& allowance) {
    return stages().getNeedDiamond(allowance.fastFightVip, allowance.getNextPurchase());
}

void request() {
    OnHookController::get().reqOnHookGetAward(OnHookDefine::GetAwardType::FastFight);
}

void requestUnlessVoyageOverflows() {
    const auto stage = stages().getCurLevelCfgVo();
    if (!stage) return;
    // The stage's voyage counts per minute: 3 a minute over 120 minutes would be a gain of 360.
    const Amount gain = stage->getVoyage() * ConfigManager::getSystemParam(OnHookParam::kQuickFightMinutes);
    // If the gain fits, the request goes out at once; otherwise it is handed to the message as its
    // callback.
    if (!stage->overflowsVoyage(gain)) return request();
    TipsController::get().openCustomTipsMessageView(lang(OnHookText::kVoyageOverflows), detached(&request));
}

void quickFight() {
    const auto& allowance = stages().getOnHookVipVo();
    if (!allowance) return;
    // Free tries come first, so a player who has no purchases left can still use one. They go out
    // without a question.
    if (allowance->freeTimes > 0) return request();
    if (allowance->remainBuyTimes <= 0) return TipsController::get().showTips(kNoTriesLeft);
    const Amount price = nextPrice(*allowance);
    // The callback is the overflow check and not request() itself, so the voyage question follows
    // the one about diamonds.
    askForDiamonds(
        price, detached(&requestUnlessVoyageOverflows),
        {.question = lang(kAskToPay, price), .countsFirst = true, .onShort = CommonText::kNotEnoughDiamonds});
}

}  // namespace

void OnHookFastFightView::bindAllEvents() {
    onClick(_fight, [] { quickFight(); });
    onClick(_privilegeLink, &OnHookFastFightView::openPrivilegeShop);
    onClick("btn_help",
            [](const qx::WidgetEventArgs& tap) { TipsController::get().openHelpTipsView(lang(kHelp), tap.point); });
}

void OnHookFastFightView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ON_HOOK_VIP_UPDATE, &OnHookFastFightView::refreshTries);
    // OnHookFightResultView fires this after it closes during the guide, which lets the guide go
    // on here.
    addGlobalEventHandler(Event::GuideNextStep, &OnHookFastFightView::checkGuide);
}

void OnHookFastFightView::active() {
    refreshTries();
    if (const auto stage = stages().getCurLevelCfgVo()) showAwards(find("pgv_drops"), stage->getAwardList());
    checkGuide();
}

void OnHookFastFightView::refreshTries() {
    const auto& allowance = stages().getOnHookVipVo();
    // Until an allowance is there, the widgets stay as they are.
    if (!allowance) return;
    const bool isPrivileged = allowance->isActivedFastFightVip();
    find<RichLabel>("rlab_privilege")->setText(lang(kPrivilege, lang(isPrivileged ? kActive : kInactive)));
    _privilegeLink->setVisible(!isPrivileged);

    // With no free try and 3 purchases left, the price shows. With a free try, or with neither,
    // lab_free takes its place, and lab_times tells the two cases apart.
    const bool isFree = allowance->freeTimes > 0, isPaid = !isFree && allowance->remainBuyTimes != 0;
    _fight->find("lab_free")->setVisible(!isPaid);
    _fight->find("wt_paid")->setVisible(isPaid);
    _fight->find<Label>("lab_price")->setText(isPaid ? toText(nextPrice(*allowance)) : "");
    find<Label>("lab_times")->setText(isFree ? lang(kIsFree) : lang(CommonText::kTriesLeft, allowance->remainBuyTimes));
}

void OnHookFastFightView::openPrivilegeShop() {
    fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = LinkId::PrivilegeShop});
    close();
}

void OnHookFastFightView::checkGuide() {
    if (guide().isAtStep(GuideId::FastFight, 3)) {
        // The guide's tap runs the quick fight itself and then moves on a step. This callback
        // needs no view, while the two below use this one and are bound to it.
        guide().pointAt(_fight, detached([] {
                            quickFight();
                            guide().updateStepIndex();
                        }));
    } else if (guide().isAtStep(GuideId::FastFight, 5)) {
        guide().pointAt(find("btn_close"), bind([this] {
                            // The view closes before the guide moves on, and the check for the
                            // next guide is scheduled before this one is closed.
                            close();
                            guide().updateStepIndex();
                            guide().delayToCheckNextGuide();
                            guide().closeGuide();
                        }));
    } else if (guide().isAtStep(GuideId::FastFightGiftGuide, 2)) {
        guide().pointAt(_privilegeLink, bind([this] {
                            // The same path as a tap on the link, so the shop opens and this view
                            // closes before the guide's state is put in order.
                            openPrivilegeShop();
                            guide().closeGuide();
                            guide().getModel().updateData(guide().getModel().getOldId());
                            stages().setFastFightGiftDone();
                        }));
    }
}
