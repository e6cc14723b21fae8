/*
 * Registers the daily dungeons as a module of their own, with one table, one controller and the
 * single screen it opens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/daily/view/DailyDupView.h"

void registerDupDailyFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDailyDupCfg);
    modules.addController<DupDailyController>(ModuleID::DupDaily).addScreen(UI::DailyDupView);
}
