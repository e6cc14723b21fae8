/*
 * Registers the guide's table, its controller, its one screen and the pages shown inside it.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/strengthen/StrengthenController.h"
#include "package/strengthen/StrengthenTables.h"
#include "package/strengthen/view/FoldOutPages.h"
#include "package/strengthen/view/StrengthenView.h"
#include "package/strengthen/view/ToBeStrengthenView.h"

void registerStrengthenFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getStrengthenCfg);
    auto guide = modules.addController<StrengthenController>(ModuleID::Strengthen);
    guide.addScreen(UI::StrengthenView);
    // The same four that `StrengthenView::getTabList` names as tabs, so the two lists change
    // together.
    guide.addPages(UI::RecommendFormatView, UI::ToBeStrengthenView, UI::GetResourceView, UI::QAView);
}
