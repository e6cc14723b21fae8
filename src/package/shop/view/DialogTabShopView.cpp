#include "package/shop/view/DialogTabShopView.h"

#include "core/mvc/ViewKit.h"

namespace {

constexpr TextId kShop{11261}, kGeneral{606607}, kArena{606608};

/// More tabs than this do not fit beside each other.
constexpr int kMostFixedTabs = 4;

}  // namespace

void DialogTabShopView::active(const TabArgs<ShopArgs>& args) {
    _group = General;
    find("wt_groups")->setVisible(!ShopDefine::SHOP_ARENA_LIST().empty());
    find("wt_head")->restack();
    _groups->show({.titles = {lang(kGeneral), lang(kArena)},
                   .onChosen = whileAlive([this](int group) { showGroup(static_cast<Group>(group)); })});

    DialogTabViewMaster::active(args);
    fitStrip();
}

void DialogTabShopView::showGroup(Group group) {
    if (group == _group) return;
    _group = group;
    clearChoosePage();
    setStartTab({});
    refreshTabList();
    fitStrip();
}

void DialogTabShopView::fitStrip() {
    setTabPgvTouchEnable(getTabStrip()->getItemCount() > kMostFixedTabs);
}

std::vector<DialogTabShopView::Tab> DialogTabShopView::getTabList() {
    _tabs = _group == General ? ShopDefine::SHOP_TAB_LIST() : ShopDefine::SHOP_ARENA_LIST();
    return mapped(_tabs, [](const ShopTab& tab) {
        return Tab{.pageName = tab.pageName, .tabIndex = tab.tabIndex, .tabName = tab.tabName};
    });
}

/// The page with the points shops starts at the shop that the dialog was opened for, unless another page came first.
void DialogTabShopView::setPageVisible(int position, bool visible) {
    if (visible && getTabDataData(position).pageName != UI::ShopScoreView) setParams({at(_tabs, position - 1).shopId});
    DialogTabViewMaster::setPageVisible(position, visible);
}

void DialogTabShopView::setTitle(std::string_view /*tabName*/) {
    DialogTabViewMaster::setTitle(lang(kShop));
}
