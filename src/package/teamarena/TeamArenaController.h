#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class TeamArenaModel;

/// The entry point of the team league.
class TeamArenaController : public Controller<TeamArenaController, TeamArenaModel> {
public:
    void openTeamArenaView();

    std::optional<FeatureState> getTeamArenaState() const;

private:
    void addAllGlobalEventHandler() override;
};
