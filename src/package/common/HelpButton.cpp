/*
 * Ties a help bubble to a button, looking the text up at each tap.
 */
#include "package/common/HelpButton.h"

#include "core/config/Lang.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Widget.h"

void bindHelpButton(const Ref<Widget>& button, TextId text) {
    // The handler keeps a plain reference to the button, which whileAlive guards.
    button->setClickHandler(
        button->whileAlive([&anchor = *button, text] { TipsController::get().openHelpTipsView(lang(text), anchor); }));
}
