/*
 * Registers the dungeon hub with the module system: its table, its controller and the screens that
 * belong to it. DupView is added as a full screen, the battle result views as ordinary screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/DupController.h"
#include "package/dup/DupScreens.h"
#include "package/dup/DupTables.h"
#include "package/dup/view/DupView.h"
#include "package/dup/view/result/DupResultViews.h"
#include "package/dup/view/result/EndlessBattleSuccView.h"

void registerDupFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDuplicateListCfg);
    auto dup = modules.addController<DupController>(ModuleID::Dup);
    dup.addFullScreen(UI::DupView);
    dup.addScreen(UI::EndlessBattleSuccView);
    dup.addScreen(UI::TowerBattleSuccView);
    dup.addScreen(UI::DamageBattleSuccView);
    dup.addScreen(UI::JzFightBattleSuccView);
    dup.addScreen(UI::TempleBattleSuccView);
}
