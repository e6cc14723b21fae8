/*
 * Registers the menu with the game: its table, and its controller under ModuleID::Crosswar with
 * the view as a full screen.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/crosswar/CrossWarTables.h"
#include "package/crosswar/CrosswarController.h"
#include "package/crosswar/model/CrosswarModel.h"
#include "package/crosswar/view/CrosswarView.h"

void registerCrosswarFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getCrossWarList);
    modules.addController<CrosswarController>(ModuleID::Crosswar).addFullScreen(UI::CrosswarView);
}
