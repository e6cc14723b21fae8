#include "core/mvc/ModuleDefine.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/crossboss/view/CrossBossEntranceView.h"

void registerCrossBossFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getCrossCfg);
    auto boss = modules.addController<CrossBossController>(ModuleID::CrossBoss);
    boss.addFullScreen(UI::CrossBossEntranceView);
}
