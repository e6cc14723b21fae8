/*
 * Hooks the heaven dungeon, its shop and its prayer into the module system. The three config
 * tables are handed over first; then one controller is added under ModuleID::Heaven, and the
 * handle that comes back takes the screens. The chapter view and the stage list go in as full
 * screens, the others as plain screens with their own options.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenTables.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/view/HeavenBattleViews.h"
#include "package/heaven/view/HeavenDialogs.h"
#include "package/heaven/view/HeavenDuplistView.h"
#include "package/heaven/view/HeavenPrayPopups.h"
#include "package/heaven/view/HeavenPrayView.h"
#include "package/heaven/view/HeavenShopView.h"
#include "package/heaven/view/HeavenView.h"

void registerHeavenFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeavenDupCfg, ConfigManager::getHeavenShopCfg, ConfigManager::getHeavenPrayCfg);
    auto heaven = modules.addController<HeavenController>(ModuleID::Heaven);
    heaven.addFullScreen(UI::HeavenView);
    heaven.addFullScreen(UI::HeavenDuplistView);
    heaven.addScreen(UI::HeavenStarawardView, {.touchClose = true});
    heaven.addScreen(UI::HeavenRankView, {.touchClose = true});
    heaven.addScreen(UI::HeavenShopView);

    // Belongs to the fight, so it takes the order of the battle scene's UI and is marked as
    // covering nothing.
    heaven.addScreen(UI::HeavenBattleInfoView,
                     {.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI, .coversNothing = true});
    heaven.addScreen(UI::BattleHeavenSuccView, {.touchClose = true, .maskColor = {0, 0, 0, 210}});

    heaven.addScreen(UI::HeavenPrayView);
    heaven.addScreen(UI::HeavenPrayRecordView, {.touchClose = true});
    heaven.addScreen(UI::HeavenPrayResultView);
    heaven.addScreen(UI::HeavenPrayAwardView, {.touchClose = true});
}
