/*
 * Declares the league's screens and the arguments that some of them take when opened.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/teamarena/model/vo/TeamArenaVo.h"

/* Must keep int as its underlying type, because TeamArenaController.h declares it ahead without
   naming one. */
enum class TeamHallTab { Teams = 1, Invitations, MyTeam };

struct TeamArenaHallArgs {
    TeamHallTab tab = TeamHallTab::Teams;
};

SCREEN(TeamArenaView)
SCREEN(TeamArenaHallView, TeamArenaHallArgs)
SCREEN(TeamArenaCreateView)
SCREEN(TeamArenaChangeNameView)
SCREEN(TeamArenaChangeConditionView)
SCREEN(TeamArenaKickView, TeamArenaPlayerInfoVo)
SCREEN(TeamArenaInviteView)
SCREEN(TeamArenaFormView)
SCREEN(TeamArenaChallengeView)
SCREEN(TeamArenaChallengeInfoView, TeamArenaVo)
SCREEN(TeamArenaAwardView)
SCREEN(TeamArenaRankAwardView)
