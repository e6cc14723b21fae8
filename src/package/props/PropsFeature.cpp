/*
 * Registers the item feature with the module list: four configuration tables, the controller, and
 * under it two screens that close at a touch. The reward display also darkens what lies behind it,
 * with black at an alpha of 210.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/props/GiftTables.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/model/PropsModel.h"
#include "package/props/view/GetItemView.h"
#include "package/props/view/ProItemSourceView.h"

void registerPropsFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getItemConfig, ConfigManager::getChipCompoundCfg);
    modules.addTables(ConfigManager::getGiftCfg, ConfigManager::getMagicStoneConfig);
    auto props = modules.addController<PropsController>(ModuleID::Props);
    props.addScreen(UI::GetItemView, {.touchClose = true, .maskColor = {0, 0, 0, 210}});
    props.addScreen(UI::ProItemSourceView, {.touchClose = true});
}
