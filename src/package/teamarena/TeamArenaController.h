#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class TeamArenaModel;

using ArenaTeamId = Id<"arena team">;

/// The entry point of the team league.
class TeamArenaController : public Controller<TeamArenaController, TeamArenaModel> {
public:
    void openTeamArenaView();
    /// Applies for a place in a team that has invited players in the chat.
    void reqJoinTeam(const ArenaTeamId& team);

    std::optional<FeatureState> getTeamArenaState() const;

private:
    void addAllGlobalEventHandler() override;
};
