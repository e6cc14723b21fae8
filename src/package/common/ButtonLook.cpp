/*
 * Gives a button its red or gold picture and caption colours, with an outline width of 0 for gold
 * so that no red outline of 2 stays behind.
 */
#include "package/common/ButtonLook.h"

#include "platform/qx/Button.h"

void setButtonLook(Widget& button, ButtonLook look) {
    button.setPicture(look == ButtonLook::Gold ? "common_1018.png" : "common_1017.png");
    colorCaption(button, look);
}

void colorCaption(Widget& button, ButtonLook look) {
    const bool isGold = look == ButtonLook::Gold;
    const auto caption = button.find<Label>(Button::kCaptionName);
    caption->setTextColor(Color::hex(isGold ? 0x63300f : 0xfff3d0));
    caption->setOutline(Color::hex(0x5a130d), isGold ? 0 : 2);
}
