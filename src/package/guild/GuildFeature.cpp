#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/model/GuildModel.h"

void registerGuildFeature(ModuleDefine& modules) {
    modules.addController<GuildController>(ModuleID::Guild);
}
