/*
 * Declares a screen made of numbered pages, with a tab strip for choosing between them. Team lists
 * arrive as packets through onTeams and are drawn row by row, while the player's own team is
 * redrawn through a separate pair of methods. The tab strip, the refresh lock and the name search
 * are helpers owned by the view.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RefreshLock.h"
#include "package/common/TabStrip.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "platform/qx/Button.h"

struct SC_GET_TEAM_ARENA_INFO;

/// Where a player finds a team, answers invitations, and leads his own.
class TeamArenaHallView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_hall.ui";
    using BaseView::BaseView;
    void active(const TeamArenaHallArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    bool isShown(TeamHallTab tab) const;
    void choosePage(TeamHallTab tab);
    /// Its red dot has done its work once the list is on show.
    void clearInviteRed();
    void refreshRedDots();

    void onTeams(const SC_GET_TEAM_ARENA_INFO& packet);
    void showTeams(std::vector<TeamArenaVo> teams);
    void fillTeam(Widget& row, const TeamArenaVo& team);
    void apply(const TeamArenaVo& team, Widget& button);
    void search();
    void showInvitations();

    void onMyTeam();
    void refreshMyTeam();
    void showMember(int place);

    // Member initialisers run after the BaseView constructor and in order of declaration, so the
    // widgets must already be findable then.
    std::vector<Ref<Widget>> _pages = findNumbered("wt_page"), _members = findNumbered("wt_member");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<RefreshLock> _refresh = RefreshLock::create(find<Button>("btn_refresh"));
    NameSearch _search;
};
