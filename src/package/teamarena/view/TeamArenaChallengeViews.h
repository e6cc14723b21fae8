#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RefreshLock.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/view/TeamOrder.h"
#include "platform/qx/Button.h"

struct SC_GET_TEAM_ARENA_INFO;

/// The teams that the player's own may challenge, the weakest first.
class TeamArenaChallengeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_challenge.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showSkipBox();
    void showOwnTeam();
    void onTeams(const SC_GET_TEAM_ARENA_INFO& packet);

    Ref<RefreshLock> _refresh = RefreshLock::create(find<Button>("btn_refresh"));
};

/// The last step before a match: both teams, and the order of the player's own.
class TeamArenaChallengeInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_challenge_info.ui";
    using BaseView::BaseView;
    void active(const TeamArenaVo& opponent);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void loadOwnTeam();
    void showOwnMembers();
    void swapMembers(int upper);
    void startBattle();

    TeamArenaVo _opponent;
    TeamOrder _order;
};
