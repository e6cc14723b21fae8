/*
 * Registers the shop level table, then the shop controller under its module id, then the screens
 * on the object that addController returns. Windows that open by themselves go through addScreen,
 * the pages of tabbed dialogs through addPages. Here only the reward popup takes the touchClose
 * option.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopTables.h"
#include "package/shop/model/ShopModel.h"
#include "package/shop/view/CommonShopView.h"
#include "package/shop/view/GeneralShopPages.h"
#include "package/shop/view/QuantityDialogs.h"
#include "package/shop/view/RewardDisplayView.h"
#include "package/shop/view/ShopView.h"

void registerShopFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGuildBattleShopLvlCfg);
    auto shop = modules.addController<ShopController>(ModuleID::Shop);
    shop.addScreen(UI::CommonShopView);
    shop.addScreen(UI::ShopBuyTipsView);
    shop.addScreen(UI::AdventureBuyPoisonView);
    shop.addScreen(UI::ExchangeTipsView);
    shop.addScreen(UI::RewardDisplayView, {.touchClose = true});
    shop.addPages(UI::ShopItemView, UI::ShopSkillFashionView, UI::CommonChildShopView, UI::TeamArenaChildShopView,
                  UI::WorldBassChildShopView);
    // Nothing opens this one.
    shop.addScreen(UI::ShopView);
}
