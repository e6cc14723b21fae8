#include "package/dup/view/DupParts.h"

#include "core/mvc/ViewKit.h"
#include "package/props/PropsTables.h"

namespace DupParts {

namespace {

/// Takes an item's icon number and an amount.
constexpr TextId kIconAndAmount{12061};

}  // namespace

std::string getBannerPath(std::string_view name) {
    return fmt::format("png/activity_big/{}.png", name);
}

std::string iconAndAmount(const ItemCount& item) {
    return lang(kIconAndAmount, ConfigManager::getItemConfig(item.tid)->icon, item.num);
}

void setButtonLook(Widget& button, ButtonLook look) {
    const bool isGold = look == ButtonLook::Gold;
    button.setPicture(isGold ? "common_1018.png" : "common_1017.png");
    button.find<Label>(Button::kCaptionName)->setOutline(Color::hex(isGold ? 0x63300f : 0x5a130d));
}

}  // namespace DupParts
