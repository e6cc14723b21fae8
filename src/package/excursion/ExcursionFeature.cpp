#include "core/mvc/ModuleDefine.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionTables.h"
#include "package/excursion/model/ExcursionModel.h"

void registerExcursionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExcursionCfg);
    modules.addController<ExcursionController>(ModuleID::Excursion);
}
