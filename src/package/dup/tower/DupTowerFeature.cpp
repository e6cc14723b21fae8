#include "core/mvc/ModuleDefine.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/tower/view/TowerAwardViews.h"

void registerDupTowerFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTowerCfg, ConfigManager::getHightTowerCfg, ConfigManager::getTowerCourseCfg,
                      ConfigManager::getHightTowerCourseCfg);
    auto towers = modules.addController<DupTowerController>(ModuleID::DupTower);
    towers.addScreen(UI::UnlockTowerCourseView);
    towers.addScreen(UI::TowerPassAwrdView);
    towers.addScreen(UI::HightTowerStarAward);
}
