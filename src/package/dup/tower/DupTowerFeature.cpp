/*
 * Registers the towers with the module system: the config tables, then the controller, then the
 * screens of both towers on the handle that `addController` returns. A screen that the controller
 * opens by its `UI` name has its entry here.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/tower/view/HightTowerDialogs.h"
#include "package/dup/tower/view/HightTowerResultViews.h"
#include "package/dup/tower/view/HightTowerView.h"
#include "package/dup/tower/view/TowerAwardViews.h"
#include "package/dup/tower/view/TowerFloorViews.h"
#include "package/dup/tower/view/TowerVideoViews.h"
#include "package/dup/tower/view/TrialTowerView.h"

void registerDupTowerFeature(ModuleDefine& modules) {
    // `HightTowerVo` reads row 1 of the high tower course table in its constructor, so that table
    // has to be available before the model is built.
    modules.addTables(ConfigManager::getTowerCfg, ConfigManager::getHightTowerCfg, ConfigManager::getTowerCourseCfg,
                      ConfigManager::getHightTowerCourseCfg);
    auto towers = modules.addController<DupTowerController>(ModuleID::DupTower);
    // Only the main view of each tower is registered as a full screen; the others are ordinary
    // screens.
    towers.addFullScreen(UI::TrialTowerView);
    towers.addScreen(UI::TowerFloorInfoView);
    towers.addScreen(UI::TowerPassAwrdView);
    towers.addScreen(UI::TowerVideoView);
    towers.addScreen(UI::UnlockTowerCourseView);

    towers.addFullScreen(UI::HightTowerView);
    towers.addScreen(UI::HightTowerInfoView);
    towers.addScreen(UI::HightTowerScreenView);
    towers.addScreen(UI::HightTowerStarAward);
    towers.addScreen(UI::HightTowerShopView);
    towers.addScreen(UI::HightTowerUnlockView);
    towers.addScreen(UI::HightTowerVideoView);
    towers.addScreen(UI::HightTowerBattleSuccView);
    towers.addScreen(UI::HightTowerChallengeSuccView);
    towers.addScreen(UI::HightTowerChallengeFailView);
}
