/*
 * Registers the expedition with the module system: its two config tables, its controller and the
 * five screens that the controller and the views open by name.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionScreens.h"
#include "package/dup/expedition/DupExpeditionTables.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/view/ExpeditionReViveView.h"
#include "package/dup/expedition/view/ExpeditionSupportView.h"
#include "package/dup/expedition/view/HeroExpeditionEnemyView.h"
#include "package/dup/expedition/view/HeroExpeditionEnterView.h"
#include "package/dup/expedition/view/HeroExpeditionInfoView.h"

void registerDupExpeditionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExpeditionCfg, ConfigManager::getExpeditionBoxCfg);
    auto expedition = modules.addController<DupExpeditionController>(ModuleID::DupExpedition);
    expedition.addScreen(UI::HeroExpeditionEnterView);
    // The main screen is the one registered as a full screen.
    expedition.addFullScreen(UI::HeroExpeditionInfoView);
    // The enemy and support screens are registered with touchClose; the selection and revive
    // screens are not.
    expedition.addScreen(UI::HeroExpeditionEnemyView, {.touchClose = true});
    expedition.addScreen(UI::ExpeditionSupportView, {.touchClose = true});
    expedition.addScreen(UI::ExpeditionReViveView);
}
