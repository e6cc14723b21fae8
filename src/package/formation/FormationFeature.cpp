#include "core/mvc/ModuleDefine.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationModel.h"

void registerFormationFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getAlternateCfg);
    modules.addController<FormationController>(ModuleID::Formation);
}
