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

}  // namespace DupParts
