/*
 * Adds the tabbed shop dialog, the single-shop windows and the activity shops to ShopController.
 * It reaches the controller by type through screensOf, so no module id is given here.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/shop/ShopController.h"
#include "package/shop/view/ActivityShopViews.h"
#include "package/shop/view/DialogTabShopView.h"
#include "package/shop/view/GeneralShopPages.h"
#include "package/shop/view/ProphetShopView.h"
#include "package/shop/view/ShopBlessingAltarView.h"
#include "package/shop/view/ShopHeroView.h"
#include "package/shop/view/ShopScoreView.h"
#include "package/shop/view/ShopSkillView.h"
#include "package/shop/view/ShopSkinView.h"
#include "package/shop/view/ShopWindows.h"

void registerShopPagesFeature(ModuleDefine& modules) {
    auto shop = modules.screensOf<ShopController>();
    shop.addScreen(UI::DialogTabShopView);
    // These are shown inside a tabbed dialog, hence addPages. Some shops come in both forms and
    // need both entries: LadderChildShopView is the page, LadderShopView the window.
    shop.addPages(UI::ShopHeroView, UI::ShopScoreView, UI::ShopHeroStarView, UI::ShopSkinView, UI::ShopSkillView,
                  UI::LadderChildShopView, UI::DorAduzeChildShopView);

    shop.addScreen(UI::HeroStarShopView);
    shop.addScreen(UI::DorAduzeShopView);
    shop.addScreen(UI::LadderShopView, {.touchClose = true});
    shop.addScreen(UI::TeamArenaShopView);
    shop.addScreen(UI::LunhuiShopView);
    shop.addScreen(UI::ProphetShopView);
    shop.addScreen(UI::ShopBlessingAltarView);

    // The two activity dialogs are screens, and what they show in their tabs is registered as
    // pages.
    shop.addScreen(UI::ShopActivityView);
    shop.addScreen(UI::ShopActivityTwoView);
    shop.addPages(UI::ShopLimitChange, UI::ShopYearBeastView);
}
