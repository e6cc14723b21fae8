#include "core/mvc/ModuleDefine.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/model/GuildWarModel.h"

void registerGuildWarFeature(ModuleDefine& modules) {
    modules.addController<GuildWarController>(ModuleID::GuildWar);
}
