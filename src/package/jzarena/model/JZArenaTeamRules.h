#pragma once

#include "package/formation/model/TeamDraft.h"
#include "package/jzarena/JZArenaRecords.h"

// What the screens that arrange the arena's teams have in common.

/// Which teams of a defence opponents cannot see.
using HiddenTeams = std::array<bool, FormationDefine::kMaxTeams>;

/// The saved line-up of that type, with its companions.
TeamDraft loadJZArenaTeam(Formation_Type type);
JZArenaTeam toJZArenaTeam(const TeamDraft& team, bool isHidden);

/// What a tap on a team's box does. The place of a single hidden team moves; of two, the first makes room for a third.
void chooseHiddenTeam(HiddenTeams& hidden, int team, int hideNum);
