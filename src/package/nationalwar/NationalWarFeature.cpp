#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarTables.h"
#include "package/nationalwar/model/NationalWarModel.h"

void registerNationalWarFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEventWarConfig, ConfigManager::getNationalWarConfig);
    modules.addController<NationalWarController>(ModuleID::NationalWar);
}
