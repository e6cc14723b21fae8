/*
 * Shows the goods filtered by the chosen camp: a new choice is stored in _camp, then rearrange()
 * brings the page back to keepChosenCamp.
 */
#include "package/shop/view/ProphetShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/props/PropsTables.h"

void ProphetShopView::bindAllEvents() {
    CampFilter::bind(*find("wt_property"), whileAlive([this](CAMP camp) { chooseCamp(camp); }));
}

void ProphetShopView::active() {
    _camp = CAMP::Any;
    CampFilter::show(*find("wt_property"), _camp);
    _goods->open(SHOP_TYPE::Prophet);
}

void ProphetShopView::chooseCamp(CAMP camp) {
    if (camp == _camp) return;
    _camp = camp;
    CampFilter::show(*find("wt_property"), camp);
    _goods->rearrange();
}

void ProphetShopView::keepChosenCamp(ShopItemVos& goods) const {
    // Any keeps the whole list; otherwise goods whose item sub_type differs from the camp's number
    // are erased in place.
    if (_camp == CAMP::Any) return;
    std::erase_if(goods, [camp = static_cast<int>(_camp)](const ShopItemVo& shards) {
        return ConfigManager::getItemConfig(shards.tid)->sub_type != camp;
    });
}
