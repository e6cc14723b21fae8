/*
 * Wires the team league into the program: its two award tables, its controller with the module id,
 * and its screens. The screens are added through the handle that registering the controller
 * returns, so the controller comes first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaTables.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/teamarena/view/TeamArenaAwardViews.h"
#include "package/teamarena/view/TeamArenaChallengeViews.h"
#include "package/teamarena/view/TeamArenaDialogs.h"
#include "package/teamarena/view/TeamArenaFormView.h"
#include "package/teamarena/view/TeamArenaHallView.h"
#include "package/teamarena/view/TeamArenaInviteView.h"
#include "package/teamarena/view/TeamArenaView.h"

void registerTeamArenaFeature(ModuleDefine& modules) {
    // The getters themselves are passed, not called, so no row is read at this point.
    modules.addTables(ConfigManager::getTeamArenaAwardConfig, ConfigManager::getTeamArenaRankAwardConfig);
    auto arena = modules.addController<TeamArenaController>(ModuleID::TeamArena);
    // The main view alone is a full screen; the eleven below are added as ordinary screens.
    arena.addFullScreen(UI::TeamArenaView);
    arena.addScreen(UI::TeamArenaHallView);
    arena.addScreen(UI::TeamArenaCreateView);
    arena.addScreen(UI::TeamArenaChangeNameView);
    arena.addScreen(UI::TeamArenaChangeConditionView);
    arena.addScreen(UI::TeamArenaKickView);
    arena.addScreen(UI::TeamArenaInviteView);
    arena.addScreen(UI::TeamArenaFormView);
    arena.addScreen(UI::TeamArenaChallengeView);
    arena.addScreen(UI::TeamArenaChallengeInfoView);
    arena.addScreen(UI::TeamArenaAwardView);
    arena.addScreen(UI::TeamArenaRankAwardView);
}
