/*
 * Registers the treasure language table and four screens of ShopController: the elf shop and the
 * lucky wheel as full screens, the two dialogs as ordinary ones.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/shop/LuckyTreasureTables.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopModel.h"
#include "package/shop/view/ElfShopView.h"
#include "package/shop/view/LuckyTreasureView.h"
#include "package/shop/view/QuantityDialogs.h"

void registerShopTreasuresFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTreasureLanguageCfg);
    auto shop = modules.screensOf<ShopController>();
    shop.addFullScreen(UI::ElfShopView);
    shop.addFullScreen(UI::LuckyTreasureView);
    shop.addScreen(UI::ExchangeTipsView);
    shop.addScreen(UI::AdventureBuyPoisonView);
}
