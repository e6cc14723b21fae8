#include "core/mvc/ModuleDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenTables.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/view/HeavenPrayPopups.h"
#include "package/heaven/view/HeavenShopView.h"

void registerHeavenFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeavenShopCfg);
    auto heaven = modules.addController<HeavenController>(ModuleID::Heaven);
    heaven.addScreen(UI::HeavenPrayResultView);
    heaven.addScreen(UI::HeavenPrayAwardView, {.touchClose = true});
    heaven.addScreen(UI::HeavenShopView);
}
