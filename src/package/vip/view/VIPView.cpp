/*
 * Asks the server for fresh VIP, payment, daily deal and privilege data whenever the dialog
 * becomes active, then lets the base class open the tabs. Two of the four tabs carry a red dot
 * that is read from the model, and CHARGE_VIP_UPDATE refreshes the dots here while the pages
 * redraw themselves.
 */
#include "package/vip/view/VIPView.h"

#include "core/mvc/ViewKit.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/model/VIPModel.h"

namespace {

constexpr TextId kRecharge{938000}, kVip{938001}, kDailyGifts{938002}, kPrivileges{938003};

// The check is a template argument, so the callback captures nothing and asks the current model at
// each call.
template <bool (VIPModel::*IsRed)() const>
Callback<TabRed()> dotOf() {
    return detached([] { return TabRed((VIPController::get().getModel().*IsRed)()); });
}

}  // namespace

void VIPView::active(const TabArgs<>& args) {
    VIPController& vip = VIPController::get();
    vip.reqVipInfo();
    vip.reqPayData();
    vip.reqDailyDealInfo();
    vip.reqPrivilegeShopInfo();
    // The answers are not awaited, so a page may at first show what the model held before.
    DialogTabViewMaster::active(args);
}

std::vector<VIPView::Tab> VIPView::getTabList() {
    return {{.pageName = UI::VIPRechargeView, .tabIndex = VIPTab::Recharge, .tabName = lang(kRecharge)},
            {.pageName = UI::VIPLevelView,
             .tabIndex = VIPTab::Vip,
             .tabName = lang(kVip),
             .showRed = dotOf<&VIPModel::checkRedVIP>()},
            {.pageName = UI::VIPDailyGiftView,
             .tabIndex = VIPTab::DailyGift,
             .tabName = lang(kDailyGifts),
             .showRed = dotOf<&VIPModel::checkRedDayGift>()},
            {.pageName = UI::VIPPrivilegeView, .tabIndex = VIPTab::Privilege, .tabName = lang(kPrivileges)}};
}

void VIPView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CHARGE_VIP_UPDATE, [this] { showRed(); });
}
