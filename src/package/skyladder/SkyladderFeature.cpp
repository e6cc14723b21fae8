#include "core/mvc/ModuleDefine.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderTables.h"
#include "package/skyladder/model/SkyladderModel.h"

void registerSkyladderFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getSkyladderAwardCfg);
    modules.addController<SkyladderController>(ModuleID::Skyladder);
}
