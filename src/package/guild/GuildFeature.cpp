#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"

void registerGuildFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGuildConfig);
    modules.addController<GuildController>(ModuleID::Guild);
}
