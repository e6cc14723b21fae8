/*
 * Makes the temple known to the module system: its two config tables, its controller, and three
 * screens hung on that controller. The seat view takes the full screen, and the record view is the
 * one given touchClose.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/temple/DupTempleScreens.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/dup/temple/model/DupTempleModel.h"
#include "package/dup/temple/view/StarRiverChallengeView.h"
#include "package/dup/temple/view/StarRiverInfoView.h"
#include "package/dup/temple/view/StarRiverRecordView.h"

void registerDupTempleFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTempleBossCfg, ConfigManager::getTempleSkillCfg);
    auto temple = modules.addController<DupTempleController>(ModuleID::DupTemple);
    temple.addFullScreen(UI::StarRiverInfoView);
    temple.addScreen(UI::StarRiverChallengeView);
    temple.addScreen(UI::StarRiverRecordView, {.touchClose = true});
}
