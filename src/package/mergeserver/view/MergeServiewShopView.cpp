#include "package/mergeserver/view/MergeServiewShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/PropsDefine.h"
#include "package/props/view/PropItem.h"

namespace {
constexpr TextId kTitle{601023};
constexpr int kHeroTid = 40509, kHeroStar = 10;
}  // namespace

void MergeServiewShopView::setUp() {
    find<Label>("lab_title")->setText(lang(kTitle));
}

/// The soul of a hero shows the hero in place of its tip.
void MergeServiewShopView::fillGoods(Widget& cell, const ShopItemVo& goods) {
    if (goods.tid != ITEM_TID::LiuBeiSoul) return;
    PropItem::createItem(cell.find("wt_prop"), ItemCount{goods.tid, goods.num},
                         {.onTap = whileAlive([this] { showHero(); }), .fit = true})
        .setSwallowTouches(true);
}

/// The shop steps aside, and comes back afterwards.
void MergeServiewShopView::showHero() const {
    Game().UI.setNotesUIName(getName());
    HeroController::get().openHeroView(make<HeroDemoVo>(kHeroTid, kHeroStar));
}
