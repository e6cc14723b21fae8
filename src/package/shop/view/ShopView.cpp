/*
 * Builds the tabbed shop window from SHOP_TAB_LIST, leaving the switching of pages to its base
 * class.
 */
#include "package/shop/view/ShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/shop/model/ShopTabs.h"

namespace {

constexpr TextId kShop{11261};

/// More tabs than this do not fit beside each other.
constexpr int kMostFixedTabs = 4;

}  // namespace

void ShopView::active(const TabArgs<ShopArgs>& args) {
    DialogTabViewMaster::active(args);
    // Read after the base call, which is given the tabs' arguments: 4 tabs stay fixed, 5 can be
    // swiped.
    setTabPgvTouchEnable(getTabStrip()->getItemCount() > kMostFixedTabs);
}

std::vector<ShopView::Tab> ShopView::getTabList() {
    return mapped(ShopDefine::SHOP_TAB_LIST(), [](const ShopTab& tab) {
        return Tab{.pageName = tab.pageName, .tabIndex = tab.tabIndex, .tabName = tab.tabName};
    });
}

void ShopView::setTitle(std::string_view /*tabName*/) {
    DialogTabViewMaster::setTitle(lang(kShop));
}
