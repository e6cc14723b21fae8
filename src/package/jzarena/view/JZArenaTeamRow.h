#pragma once

#include "package/formation/model/TeamDraft.h"
#include "package/jzarena/JZArenaRecords.h"
#include "platform/qx/Fwd.h"

// Both fill "ui/jzArenaTeam.ui". Teams count from 0.

void showOpponentTeam(Widget& row, int team, const JZArenaOpponentTeam& content);
void showOwnTeam(Widget& row, int team, const TeamDraft& content);

/// Gives a dialog with rows for three teams the height that `teams` need. `panels` hold such rows, "wt_team1" to
/// "wt_team3".
void fitToTeams(Widget& form, const std::vector<Ref<Widget>>& panels, int teams);
