/*
 * Makes the treasure known to the module list: its table of chances, the controller under its
 * module id and the controller's full-screen view.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/LuckyTreasureTables.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "package/shop/treasure/view/LuckyTreasureView.h"

void registerLuckyTreasureFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTreasureLanguageCfg);
    modules.addController<LuckyTreasureController>(ModuleID::LuckyTreasure).addFullScreen(UI::LuckyTreasureView);
}
