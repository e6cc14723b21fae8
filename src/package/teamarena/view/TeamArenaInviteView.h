/*
 * Declares the screen with its applicants' and players' pages, and the state which spans several
 * server answers. That state decides when players are requested and which invite buttons are grey.
 */
#pragma once

#include <set>

#include "core/mvc/BaseView.h"
#include "package/common/RefreshLock.h"
#include "package/common/TabStrip.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "platform/qx/Button.h"

struct SC_GET_TEAM_ARENA_INFO;

/// Where the leader fills his team: with those who applied, and with players whom he invites.
class TeamArenaInviteView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_invite.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void choosePage(int page);
    void requestPlayers();
    void onTeams(const SC_GET_TEAM_ARENA_INFO& packet);
    void clearApplyRed();
    void showApplicants();
    void showPlayers(std::vector<TeamArenaPlayerInfoVo> players);
    void invite(const PlayerId& player, Widget& button);
    void search();

    std::vector<Ref<Widget>> _pages = findNumbered("wt_page");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<RefreshLock> _refresh = RefreshLock::create(find<Button>("btn_refresh"));
    // Ids invited since the last refresh; showPlayers reads it to grey the buttons of a redrawn
    // list.
    std::set<PlayerId> _invited;
    NameSearch _search;
    // True once the players have been requested, which is before any have arrived.
    bool _hasPlayers = false;
};
