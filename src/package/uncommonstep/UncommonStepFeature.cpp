#include "core/mvc/ModuleDefine.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

void registerUncommonStepFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArenaEliteCfg, ConfigManager::getDanAreaCfg, ConfigManager::getDanCourseCfg,
                      ConfigManager::getDanRankCfg);
    modules.addController<UncommonStepController>(ModuleID::UncommonStep);
}
