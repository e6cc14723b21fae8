#include "core/mvc/ModuleDefine.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/seerplace/SeerPlaceTables.h"
#include "package/seerplace/model/SeerPlaceModel.h"
#include "package/seerplace/view/SeerPlaceView.h"
#include "package/seerplace/view/SeerRewardPreview.h"

void registerSeerPlaceFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroChangeCfg, ConfigManager::getSeerTempleCfg);
    auto seer = modules.addController<SeerPlaceController>(ModuleID::SeerPlace);
    seer.addFullScreen(UI::SeerPlaceView);
    seer.addScreen(UI::SeerRewardPreview, {.touchClose = true});
}
