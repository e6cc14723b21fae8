/*
 * Runs the popups for the download gift, the verified name gift and the paying players' service.
 * The two gifts share a base that binds the button and fills the award row, and differ in their
 * system parameter and in what claim checks. The service popup reads its contact and page from the
 * invite controller's model, which the web service's answer fills.
 */
#include "package/activity/invite/view/OutsideGiftViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/common/AwardRow.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/sdk/SdkUtil.h"
#include "package/tips/TipsController.h"

namespace {

constexpr ParamId<ItemCounts> kDownloadGift{252}, kRealNameGift{310};

constexpr TextId kAlreadyTaken{58002}, kNotVerified{25357};
constexpr TextId kNoPage{58007}, kNoContact{58008}, kCopied{58009};
/// The name is verified, and the gift not yet taken.
constexpr int kVerified = 1;

// Returns a reference into the model, so callers see the current answer and must not keep it for
// later.
const VipService& vipService() {
    return ActivityInviteController::get().getModel().getVIPQQData();
}

}  // namespace

// claim is virtual and is called at the click, so the button reaches the subclass's version.
void OutsideGiftView::bindFrameEvents() {
    onClick("btn_gift", [this] { claim(); });
}

void OutsideGiftView::showAwardsOf(ParamId<ItemCounts> gift) {
    showAwards(find("pgv1"), ConfigManager::getSystemParam(gift));
}

void ActivityDownloadGiftView::active() {
    showAwardsOf(kDownloadGift);
}

// The popup closes whether the gift was requested or the player was told that it is taken. The
// model starts at state 0, which counts as open.
void ActivityDownloadGiftView::claim() {
    if (ActivityInviteController::get().getModel().isDownloadGiftOpen())
        LoginController::get().CSGetDownloadGift();
    else
        TipsController::get().showTips(kAlreadyTaken);
    close();
}

void ActivityRealNameGiftView::active() {
    showAwardsOf(kRealNameGift);
}

// Closes only after the award has been requested. An unverified player is sent to the SDK's page
// if it can be shown, and otherwise gets a hint; in both cases the popup stays, so he can press
// again once verified.
void ActivityRealNameGiftView::claim() {
    if (KingData::get().getFcmState() == kVerified) {
        GlobalController::get().reqGetFcmAward();
        return close();
    }
    if (SdkInfo::get().getRealShowPageEnable()) return SdkUser::showRealNamePage();
    TipsController::get().showTips(kNotVerified);
}

void ActivityVIPQQService::bindAllEvents() {
    onClick("btn_ok", [] {
        // A missing address and an empty one are told apart: the first gives the no-contact hint,
        // the second the no-page hint.
        const std::optional<std::string>& url = vipService().url;
        if (!url) return TipsController::get().showTips(kNoContact);
        if (url->empty()) return TipsController::get().showTips(kNoPage);
        SdkUtil::openUrl(*url);
    });
    onClick("btn_copy", [] {
        // The optional must hold a value before it is dereferenced below.
        if (!vipService().qq_customer) return;
        SdkUtil::setClipboard(*vipService().qq_customer);
        TipsController::get().showTips(kCopied);
    });
}

// Label and button are set here once per showing; an answer that arrives later does not redraw
// them.
void ActivityVIPQQService::active() {
    const std::optional<std::string>& contact = vipService().qq_customer;
    find<Label>("lab_qq")->setText(contact.value_or(""));
    find("btn_copy")->setVisible(contact.has_value());
}
