/*
 * Takes a paid offer to the payment service and answers questions about VIP privileges. Both
 * public ways to pay look the goods up in the model and meet in `pay`, which either shows a tip or
 * places one order at a time. `_isOrdering` is the lock between them.
 */
#include "package/vip/VIPController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "core/timer/LoginScope.h"
#include "package/global/KingData.h"
#include "package/sdk/SdkInfo.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPScreens.h"
#include "package/vip/VIPTables.h"
#include "package/vip/model/VIPModel.h"
#include "package/web/WebUtil.h"

namespace {

constexpr TextId kGoodsNotSold{58113}, kNoPayment{58114}, kOrderUnderWay{53018};

}  // namespace

void VIPController::openVIPView(VIPTab tab) {
    Game().UI.openUI(UI::VIPView, {.tabIndex = tab});
}

void VIPController::sendPayByPayIDItemType(int payId, CHARGE_ITEM_TYPE type, const std::string& extraInfo) {
    pay(getModel().getPayGoodsVoByPayID(payId, type), extraInfo);
}

void VIPController::sendPay(const PayItemId& itemId) {
    pay(getModel().getPayGoodsVoByID(itemId), {});
}

void VIPController::pay(const PayGoodsVo* goods, const std::string& extraInfo) {
    TipsController& tips = TipsController::get();
    if (!goods) return tips.showTips(kGoodsNotSold);
    if (!SdkInfo::get().getSdkInfo().isSdkLogin) return tips.showTips(kNoPayment);
    // Tested last, since the exchange also takes the lock: an attempt refused above must not leave
    // it set. The callback below releases it.
    if (std::exchange(_isOrdering, true)) return tips.showTips(kOrderUnderWay);
    WebUtil::requestPayGoods({.itemId = goods->item_id.value,
                              .money = goods->getPayPrice(),
                              .moneyType = goods->money_type,
                              .extraInfo = extraInfo},
                             thisLogin().whileAlive([this] { _isOrdering = false; }));
}

void VIPController::paySuccess() {
    if (!Game().UI.getIsOpenUI(UI::PaySuccessView)) Game().UI.openUI(UI::PaySuccessView);
}

double VIPController::getPrivilegeValue(int privilege, std::optional<int> vipLevel) const {
    const auto level = ConfigManager::getVIPCfg(vipLevel.value_or(KingData::get().getVipLevel()));
    // An unknown level and a privilege missing from the level's list both end as a null row, hence
    // as 0.
    const auto* row = level ? findBy(level->auth_list, &VIPPrivilegeCfg::auth_type, privilege) : nullptr;
    return row ? row->getValue() : 0;
}

bool VIPController::getFirstChargeRed() const {
    return getModel().getFirstChargeRed();
}

void VIPController::backLogin() {
    // Holds the former model across the base call, so that the model in use afterwards can take
    // over its seen dot. An order still unanswered does not block the next login.
    const Ref<VIPModel> former = refOf(getModel());
    BaseController::backLogin();
    getModel().keepSeenDotOf(*former);
    _isOrdering = false;
}
