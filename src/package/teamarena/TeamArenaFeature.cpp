#include "core/mvc/ModuleDefine.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"

void registerTeamArenaFeature(ModuleDefine& modules) {
    modules.addController<TeamArenaController>(ModuleID::TeamArena);
}
