#include "package/setting/view/GiftexchangeView.h"

#include "package/activity/ActivityController.h"
#include "package/common/EnteredText.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kCodeNeeded{25199};

}  // namespace

void GiftexchangeView::bindAllEvents() {
    onClick("btn_ok", &GiftexchangeView::exchange);
}

void GiftexchangeView::exchange() {
    const std::string code = removeWhiteSpace(find<EditBox>("hedit_input")->getText());
    if (code.empty()) return TipsController::get().showTips(kCodeNeeded);
    ActivityController::get().reqActivationCodeExchange(code);
}
