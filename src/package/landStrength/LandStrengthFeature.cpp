/*
 * Registers the feature's two config tables and its controller, then attaches both screens to that
 * controller's entry. A further table or screen of the feature has to be added here as well.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/LandStrengthTables.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/landStrength/view/LandStrengthView.h"
#include "package/landStrength/view/RestartTipsView.h"

void registerLandStrengthFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDishaSkillCfg, ConfigManager::getDishaCampCfg);
    auto land = modules.addController<LandStrengthController>(ModuleID::LandStrength);
    land.addScreen(UI::LandStrengthView);
    land.addScreen(UI::RestartTipsView);
}
