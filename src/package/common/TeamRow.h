#pragma once

#include <string>

#include "package/common/LineUp.h"

// Rows of teams, one below another, that can change places.

struct TeamLine {
    /// "Team 1", or whose team it is.
    std::string name;
    /// Or what stands there in its place.
    std::string fight;
    /// Has an icon when it is given.
    std::optional<int> formationId;
    /// Shown in the order of their cells.
    std::vector<TeamHero> heroes;
    /// Five covered cards stand in place of the heroes.
    bool isHidden = false;
};

/// Fills a row of "ui/teamRow.ui".
void showTeam(Widget& row, const TeamLine& team);
/// "Team 1" for team 0.
std::string teamName(int team);
/// A team of the player's own.
TeamLine toTeamLine(int team, const TeamDraft& content);

/// Gives a dialog with rows for three teams the height that `teams` need. `panels` hold such rows, "wt_team1" to
/// "wt_team3".
void fitToTeams(Widget& form, const std::vector<Ref<Widget>>& panels, int teams);

/// The rows glide to each other's place. Then they stand where they were, and `onDone` exchanges what they show.
void glideToSwap(const Ref<Widget>& first, const Ref<Widget>& second, Callback<> onDone);
