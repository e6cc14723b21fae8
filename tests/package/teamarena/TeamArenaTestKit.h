#pragma once

#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace teamarenatest {

using namespace TeamArenaDefine;

inline TeamArenaController& controller() {
    return TeamArenaController::get();
}
inline TeamArenaModel& arena() {
    return controller().getModel();
}

/// The player leads a team of three that has signed up.
inline void leadTeam(TestGame& game) {
    runCommand(game, "team_arena team");
    game.advance(3);  // the console's answer fades
}
/// The same, and its challenges have begun.
inline void beginChallenges(TestGame& game) {
    runCommand(game, "team_arena 1");
    leadTeam(game);
}

inline TeamArenaVo teamNamed(const std::string& name, std::vector<TeamArenaAttr> attrs = {}) {
    TeamArenaVo team{.player_list = {{.player_id = PlayerId("7002"), .player_name = "Ada", .fight = 100, .pos = 1}},
                     .team_id = ArenaTeamId(name),
                     .team_leader_id = PlayerId("7002")};
    attrs.push_back({Attribute::TeamName, name});
    team.updateAttrValue(attrs);
    return team;
}

}  // namespace teamarenatest
