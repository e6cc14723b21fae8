#pragma once

#include "package/teamarena/TeamArenaProtocol.h"
#include "standin/People.h"

// The team league of an account, which its files share: the other teams and players, the own team, and its matches.
namespace standin {

class Session;

namespace teamarena {

using TeamArenaDefine::Attribute;
using TeamArenaDefine::Stage;
using TeamArenaDefine::TeamArena_Info_Type;

constexpr Amount kStartScore = 1500;

struct League {
    Stage stage = Stage::Team;
    std::int64_t stageEnd = 0;
    TeamArenaVo team;
    std::vector<TeamArenaVo> invitations;
    std::vector<TeamArenaPlayerInfoVo> applicants;
    std::vector<int> claimed;
    int offers = 0, matches = 0;
    /// Who has been asked, and when.
    std::optional<std::pair<ArenaTeamId, std::int64_t>> application;
    std::optional<std::pair<PlayerId, std::int64_t>> invited;
};

League& leagueOf(Session& session);

TeamArenaPlayerInfoVo playerOf(const Person& person, int pos);
std::vector<TeamArenaPlayerInfoVo> freePlayers(std::size_t from, std::size_t count);
/// A team that still looks for players.
TeamArenaVo openTeam(int number);
std::optional<TeamArenaVo> findTeam(const ArenaTeamId& id);
/// With the player's own team at its place, once it takes part.
std::vector<TeamArenaVo> rankingOf(Session& session);
/// There; 0 for a team that it does not list.
int rankOf(Session& session, const ArenaTeamId& id);

void sendList(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaVo> teams);
void sendPlayers(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaPlayerInfoVo> players);
void sendTeam(Session& session);
void sendAwardStates(Session& session);

/// Changes the own team, and tells its player.
void setAttrs(Session& session, const std::vector<TeamArenaAttr>& attrs);
bool isLeader(Session& session);

}  // namespace teamarena
}  // namespace standin
