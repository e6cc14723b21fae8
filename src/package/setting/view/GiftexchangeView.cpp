/*
 * Hands the text of the input field to the invite activity's controller just as getText() gives
 * it, with no check for an empty one.
 */
#include "package/setting/view/GiftexchangeView.h"

#include "package/activity/invite/ActivityInviteController.h"
#include "platform/qx/EditBox.h"

void GiftexchangeView::bindAllEvents() {
    onClick("btn_ok", &GiftexchangeView::exchange);
}

void GiftexchangeView::exchange() {
    ActivityInviteController::get().exchangeGiftCode(find<EditBox>("hedit_input")->getText());
}
