#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"

void registerGuildFeature(ModuleDefine& modules) {
    modules.addController<GuildController>(ModuleID::Guild);
}
