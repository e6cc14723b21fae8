/*
 * Sets a recharge button's picture of words and its grey look together.
 */
#include "package/activity/recharge/view/ChargeButton.h"

#include "platform/qx/Picturebox.h"

void showChargeButton(const Ref<Widget>& button, std::string_view words, bool isGray) {
    button->find<Picturebox>("img_txt")->setPicture(words);
    button->setGray(isGray);
}
