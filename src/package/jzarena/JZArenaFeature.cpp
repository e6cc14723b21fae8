#include "core/mvc/ModuleDefine.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaTables.h"
#include "package/jzarena/model/JZArenaModel.h"

void registerJZArenaFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getJZArenaConfig, ConfigManager::getJZArenaDanAwardConfig);
    modules.addController<JZArenaController>(ModuleID::JZArena);
}
