#include "core/mvc/ModuleDefine.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/UnLockUncommonRiseView.h"

void registerUncommonStepFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArenaEliteCfg, ConfigManager::getDanAreaCfg, ConfigManager::getDanCourseCfg,
                      ConfigManager::getDanRankCfg);
    auto season = modules.addController<UncommonStepController>(ModuleID::UncommonStep);
    season.addScreen(UI::UnLockUncommonRiseView);
}
