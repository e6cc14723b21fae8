#pragma once

#include "core/mvc/BaseView.h"
#include "core/utils/ServerClock.h"
#include "package/common/LineUp.h"
#include "package/teamarena/model/vo/TeamArenaVo.h"

// What the screens of the team league show of a player and of a team.

struct TeamMemberOptions {
    bool isLeader = false;
    /// A tap on the head asks for the player's card.
    bool opensCard = false;
};

/// Fills "ui/teamArenaHead.ui"; without a player it is a free place.
void showTeamHead(const Widget& place, const TeamArenaPlayerInfoVo* player, const TeamMemberOptions& options = {});
struct TeamHeadsOptions {
    bool opensCards = false, hidesFree = false;
};
/// The places "wt_head1" to "wt_head3" of a row, with the leader first.
void showTeamHeads(const Widget& row, const TeamArenaVo& team, const TeamHeadsOptions& options = {});

std::vector<TeamHero> heroesOf(const TeamArenaPlayerInfoVo& player);
/// Fills "ui/teamArenaPlayer.ui": a player with his power and his heroes.
void showTeamPlayer(const Widget& row, const TeamArenaPlayerInfoVo& player, const TeamMemberOptions& options = {});

/// "[S1]Name".
std::string nameWithServer(const TeamArenaVo& team);

/// The search field "hedit_name" of a screen.
class NameSearch {
public:
    /// The name to search for. Nothing when there is none, which a toast says, or right after another search.
    std::optional<std::string> take(const BaseView& screen, TextId whenEmpty);

private:
    Timestamp _lastTime = 0;
};

/// Toasts that only the leader can do this, unless the player is the leader.
bool checkIsTeamLeader();
