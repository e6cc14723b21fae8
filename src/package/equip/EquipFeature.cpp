/*
 * Registers the equipment feature: its config tables, its controller and its screens. Every screen
 * declared in `EquipScreens.h` has its entry here, and the entry also sets whether it has
 * `touchClose`.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipTables.h"
#include "package/equip/HolyEquipTables.h"
#include "package/equip/model/EquipModel.h"
#include "package/equip/view/EquipChangeView.h"
#include "package/equip/view/EquipTipsView.h"
#include "package/equip/view/HolyEquipCatalogueViews.h"
#include "package/equip/view/HolyEquipManageDialogs.h"
#include "package/equip/view/HolyEquipManageView.h"
#include "package/equip/view/HolyEquipPickers.h"
#include "package/equip/view/HolyEquipSellViews.h"
#include "package/equip/view/HolyEquipSwitchViews.h"
#include "package/equip/view/HolyEquipTipsView.h"
#include "package/equip/view/HolyEquipWashView.h"

void registerEquipFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEquipConfig, ConfigManager::getEquipSuitConfig, ConfigManager::getHolyEquipCfg,
                      ConfigManager::getHolyEquipSuitCfg);
    // The screens below are added through the result of this call, which ties them to the
    // equipment controller.
    auto equip = modules.addController<EquipController>(ModuleID::Equip);
    equip.addScreen(UI::EquipTipsView, {.touchClose = true});
    equip.addScreen(UI::EquipChangeView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipTipsView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipChangeView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipLibraryView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipAllAttrTipsView, {.touchClose = true});
    // Recasting, switching and selling are registered without `touchClose`, unlike the tips and
    // pickers around them.
    equip.addScreen(UI::HolyEquipWashView);
    equip.addScreen(UI::HolyEquipSwitchView);
    equip.addScreen(UI::HolyEquipSwitchChooseView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipSellChooseView);
    equip.addScreen(UI::HolyEquipSellView);

    equip.addScreen(UI::HolyEquipManageView);
    equip.addScreen(UI::HolyEquipManageChangeView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipManageChooseView, {.touchClose = true});
    equip.addScreen(UI::HolyEquipPlanChangeNameView);
    // Also without `touchClose`: this screen holds a change that waits for the player's answer.
    // The renaming dialog above is registered the same way.
    equip.addScreen(UI::HolyEquipManageChangeTipsView);
}
