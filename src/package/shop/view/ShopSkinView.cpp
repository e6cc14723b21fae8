/*
 * Filters the skins by the camp of the chosen tab. The camp is found by way of the item's config,
 * whose first value is the hero's id, and then the hero's config.
 */
#include "package/shop/view/ShopSkinView.h"

#include "core/mvc/ViewKit.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "package/shop/model/ShopTabs.h"

namespace {

using ShopDefine::SKIN_SCORE_LIST;

/// The camp of the hero that wears the skin. A skin of an unknown hero belongs to none.
std::optional<CAMP> campOf(const ShopItemVo& goods) {
    const auto skin = ConfigManager::getItemConfig(goods.tid);
    const auto hero = ConfigManager::getHeroConfig(skin ? atOr(skin->value, 0, 0) : 0);
    return hero ? std::optional(hero->camp_type) : std::nullopt;
}

}  // namespace

void ShopSkinView::active() {
    _tabs->show({.titles = mapped(SKIN_SCORE_LIST, [](const ShopDefine::SkinTab& tab) { return lang(tab.tabName); }),
                 .onChosen = whileAlive([this](int tab) { showCamp(SKIN_SCORE_LIST[tab].camp); })});
    _goods->open(SHOP_TYPE::Skin_Shop);
}

void ShopSkinView::showCamp(CAMP camp) {
    _camp = camp;
    _goods->rearrange();
}

void ShopSkinView::keepOwnCamp(ShopItemVos& goods) const {
    // An empty optional differs from every camp, so a skin without a known hero is dropped under
    // each tab.
    std::erase_if(goods, [this](const ShopItemVo& skin) { return campOf(skin) != _camp; });
}
