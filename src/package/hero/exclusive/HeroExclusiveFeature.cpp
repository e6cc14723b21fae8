/*
 * Registers the treasure feature: its two config tables, its controller and the four screens that
 * belong to it.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/exclusive/view/EquipExclusiveResetView.h"
#include "package/hero/exclusive/view/ExclusiveEquipView.h"
#include "package/hero/exclusive/view/ExclusiveGemViews.h"

void registerHeroExclusiveFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExclusiveTreasureCfg, ConfigManager::getGemEquipCfg);
    auto exclusive = modules.addController<HeroExclusiveController>(ModuleID::HeroExclusive);
    exclusive.addScreen(UI::ExclusiveEquipView);
    // The gem chooser and the combination list are opened with `touchClose`; the treasure and
    // recast screens keep the default.
    exclusive.addScreen(UI::ExclusiveGemView, {.touchClose = true});
    exclusive.addScreen(UI::ExclusiveGemGroupView, {.touchClose = true});
    exclusive.addScreen(UI::EquipExclusiveResetView);
}
