/*
 * Opens the gift and service screens, sends gift codes to the server and fetches the customer
 * service contact over the web. A code goes out as a socket message, while the contact comes back
 * in a callback that stores it in the model and then tells the main screen to update.
 */
#include "package/activity/invite/ActivityInviteController.h"

#include "base/Text.h"
#include "core/GameMode.h"
#include "core/timer/LoginScope.h"
#include "package/activity/invite/ActivityInviteEvents.h"
#include "package/activity/invite/ActivityInviteScreens.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/common/EnteredText.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"

namespace {

constexpr TextId kCodeNeeded{25199};

// Keeps a null value apart from an empty text.
std::optional<std::string> textOf(const Json& value) {
    return value.isNull() ? std::nullopt : std::optional(looseText(value));
}

}  // namespace

void ActivityInviteController::registerSocketHandler() {
    relay(Event::UpdateInviteCodeInfo);
    // The gift, or the refusal, arrives in packets of its own.
    ignore<SC_ACTIVATION_CODE_EXCHANGE>();
}

void ActivityInviteController::openDownloadGiftView() {
    Game().UI.openUI(UI::ActivityDownloadGiftView);
}

void ActivityInviteController::openRealNameGiftView() {
    Game().UI.openUI(UI::ActivityRealNameGiftView);
}

void ActivityInviteController::openVIPQQServiceView() {
    Game().UI.openUI(UI::ActivityVIPQQService);
}

void ActivityInviteController::exchangeGiftCode(const std::string& typed) {
    // Spaces inside the code go too, so "AB 12" is sent as "AB12". An entry of nothing but spaces
    // ends up empty and brings the tip instead of a request.
    const std::string code = removeWhiteSpace(typed);
    if (code.empty()) return TipsController::get().showTips(kCodeNeeded);
    sendMsg(CS_ACTIVATION_CODE_EXCHANGE{code});
}

void ActivityInviteController::requestVIPQQ() {
    // The callback is bound to the present login as well as to this controller's method.
    WebUtil::requestVIPQQService(
        {.onOk = thisLogin().whileAlive([this](const WebAnswer& answer) { onVipService(answer); })});
}

void ActivityInviteController::onVipService(const WebAnswer& answer) {
    const std::vector<Json> services = looseList(answer.data);
    // An answer without entries leaves the earlier contact in place and fires no event.
    if (services.empty()) return;
    // Just the first entry is used.
    const Json& service = services.front();
    getModel().setVIPQQData(
        {textOf(service["qq_customer"]), textOf(service["url"]), parseNumber(looseText(service["money"]))});
    // Fired after the data is stored, so that listeners read the new contact.
    fireGlobalEvent(Event::MainUI_Update_Func);
}
