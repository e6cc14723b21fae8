#include "core/mvc/ModuleDefine.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/doraduze/model/DorAduzeModel.h"

void registerDorAduzeFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHZHappyEncounterConfig, ConfigManager::getHZKillRewardConfig);
    modules.addController<DorAduzeController>(ModuleID::DorAduze);
}
