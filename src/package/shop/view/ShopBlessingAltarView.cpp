#include "package/shop/view/ShopBlessingAltarView.h"

#include "core/mvc/ViewKit.h"
#include "package/shop/view/ShopTimes.h"

namespace {

/// Around the colour of the time, and the time.
constexpr TextId kEndsIn{25235};

}  // namespace

void ShopBlessingAltarView::showEnd(const SC_SHOP_INFO& shop) {
    const auto line = [](const std::string& left) { return lang(kEndsIn, ColorUtil::TINT_STR_GREEN, left); };
    countToShopEnd(find<Label>("rlab_endTime"), shop.endTime, line);
}
