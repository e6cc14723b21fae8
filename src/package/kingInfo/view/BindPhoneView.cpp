/*
 * Shows the gift items from a system parameter and sends the claim to the login feature.
 */
#include "package/kingInfo/view/BindPhoneView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kBindFirst{607303};
constexpr ParamId<ItemCounts> kGift{373};

}  // namespace

void BindPhoneView::bindAllEvents() {
    onClick("btn_get", &BindPhoneView::claim);
}

void BindPhoneView::active() {
    showAwards(find("pgv_item"), ConfigManager::getSystemParam(kGift));
}

void BindPhoneView::claim() {
    // The server may know of a binding that it has not yet reported.
    LoginController::get().reqGetBindPhoneGift();
    // The stored attribute decides only what the player sees: 1 closes the screen, another value
    // keeps it open with a tip. The request has gone out in both cases.
    if (KingData::get().getAttrValue(AttributeDefine::KEY_PLAYER_BIND_PHONE) == 1) return close();
    TipsController::get().showTips(kBindFirst);
}
