#pragma once

#include "package/common/PagedList.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

struct SC_GET_TEAM_ARENA_INFO;

/// The hall of the team league: its stage, the ranking, the player's own team and the ways to all else.
class TeamArenaView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void refreshAll();
    void refreshClock();
    void refreshMyTeam();
    void refreshSign();
    void refreshButtons();
    void refreshStagePicture();
    void refreshRedDots();
    void onTeams(const SC_GET_TEAM_ARENA_INFO& packet);

    Ref<PagedList<TeamArenaVo>> _ranking;
    /// Once the server has said so.
    bool _isEmpty = false;
};
