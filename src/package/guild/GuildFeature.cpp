#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildSkillTables.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"

void registerGuildFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGuildConfig, ConfigManager::getGuildActiveCfg,
                      ConfigManager::getGuildActiveTaskCfg, ConfigManager::getGuildDupCfg,
                      ConfigManager::getGuildRedPacketCfg);
    modules.addTables(ConfigManager::getGuildSkillAttrCfg, ConfigManager::getGuildSkillAttrAddCfg,
                      ConfigManager::getGuildSkillUpLvlCfg);
    modules.addController<GuildController>(ModuleID::Guild);
}
