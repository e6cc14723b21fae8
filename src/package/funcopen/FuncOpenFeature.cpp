/*
 * Registers the table of feature rows, the controller and its full-screen view, so that lookups by
 * function id have their table loaded.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/model/FuncOpenModel.h"
#include "package/funcopen/view/FuncOpenView.h"

void registerFuncOpenFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getModuleOpenCfg);
    // Nothing opens its screen.
    modules.addController<FuncOpenController>(ModuleID::FuncOpen)
        .addScreen(UI::FuncOpenView, {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_1});
}
