#include "core/mvc/ModuleDefine.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaTables.h"
#include "package/arena/model/ArenaModel.h"

void registerArenaFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArenaAwardCfg);
    modules.addController<ArenaController>(ModuleID::Arena);
}
