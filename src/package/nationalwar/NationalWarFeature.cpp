#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarTables.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalWarView.h"

void registerNationalWarFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEventWarConfig, ConfigManager::getNationalWarConfig,
                      ConfigManager::getNationalWarRankAwardConfig);
    auto war = modules.addController<NationalWarController>(ModuleID::NationalWar);
    war.addFullScreen(UI::NationalWarView);
}
