#include "core/mvc/ModuleDefine.h"
#include "package/teamarena/TeamArenaController.h"

void registerTeamArenaFeature(ModuleDefine& modules) {
    modules.addController<TeamArenaController>(ModuleID::TeamArena);
}
