/*
 * Runs two lists behind tabs: applicants, read from the shared model, and players to invite, which
 * are requested from the server. Answers come back as global events: a team list packet feeds the
 * player list, and an apply list event redraws the applicants. Button taps only send requests
 * through the controller. The set of invited ids outlives each redraw of the list, so a player who
 * scrolls back into view keeps a grey button.
 */
#include "package/teamarena/view/TeamArenaInviteView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/tips/TipsController.h"

using namespace TeamArenaDefine;

namespace {

constexpr TextId kNoApplicants{54069}, kNoPlayers{54070}, kInvited{54058}, kNameMissing{11014};
enum Page { kApplicants, kPlayers };

TeamArenaController& controller() {
    return TeamArenaController::get();
}

TeamArenaModel& arena() {
    return controller().getModel();
}

}  // namespace

void TeamArenaInviteView::bindAllEvents() {
    onClick("btn_search", &TeamArenaInviteView::search);
    onClick("btn_refresh", [this] {
        // Forgetting the invitations lets the rows of the next answer start with active buttons,
        // so a player can be invited again after a refresh.
        _invited.clear();
        requestPlayers();
        _refresh->lock();
    });
}

void TeamArenaInviteView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_List, &TeamArenaInviteView::onTeams);
    addGlobalEventHandler(Event::Update_TeamArena_ApplyList, &TeamArenaInviteView::showApplicants);
    addGlobalEventHandler(Event::Update_TeamArena_Red,
                          [this] { _tabs->setRedDot(kApplicants, arena().getApplyRed()); });
    addGlobalEventHandler(Event::Update_TeamArena_MyTeam, [this] {
        // A full team has no place left to offer, so the screen closes itself.
        if (arena().getMyTeamVo().getIsFull()) close();
    });
}

void TeamArenaInviteView::active() {
    _refresh->release();
    _hasPlayers = false;
    showApplicants();
    _tabs->show({.onChosen = whileAlive([this](int page) { choosePage(page); })});
}

void TeamArenaInviteView::choosePage(int page) {
    for (int each = 0; each < std::ssize(_pages); ++each) _pages[each]->setVisible(each == page);
    // The exchange sets the flag and yields its old value, so the first visit to the players page
    // sends a request and later visits reuse the list.
    if (page == kPlayers && !std::exchange(_hasPlayers, true)) requestPlayers();
    clearApplyRed();
}

void TeamArenaInviteView::requestPlayers() {
    controller().reqTeamArenaInfo(TeamArena_Info_Type::Invite);
}

void TeamArenaInviteView::clearApplyRed() {
    // The dot goes out only while the applicants' tab is chosen; on the other page new
    // applications stay marked.
    if (_tabs->getChosen() == kApplicants) arena().setApplyRed(false);
}

void TeamArenaInviteView::onTeams(const SC_GET_TEAM_ARENA_INFO& packet) {
    if (packet.type == TeamArena_Info_Type::Invite || packet.type == TeamArena_Info_Type::SearchPlayer)
        showPlayers(atOr(packet.team_list, 0).player_list);
    clearApplyRed();
}

void TeamArenaInviteView::showApplicants() {
    const auto fill = [this](Widget& row, const TeamArenaPlayerInfoVo& player) {
        showTeamPlayer(row, player);
        onClick(row.find("btn_agree"), [id = player.player_id] { controller().reqAgreeTeam(true, id); });
        onClick(row.find("btn_refuse"), [id = player.player_id] { controller().reqAgreeTeam(false, id); });
    };
    setItemsOrNotice(*find<List>("pgv1"), std::vector<TeamArenaPlayerInfoVo>(arena().getApplyList()), fill,
                     kNoApplicants);
}

void TeamArenaInviteView::showPlayers(std::vector<TeamArenaPlayerInfoVo> players) {
    const auto fill = [this](Widget& row, const TeamArenaPlayerInfoVo& player) {
        showTeamPlayer(row, player);
        const auto button = row.find("btn_invite");
        button->setGray(_invited.contains(player.player_id));
        // The id is copied because the tap comes long after the row was filled from player.
        onClick(button, [this, id = player.player_id, &button = *button] { invite(id, button); });
    };
    setItemsOrNotice(*find<List>("pgv2"), std::move(players), fill, kNoPlayers, ScrollPosition::Reset);
}

void TeamArenaInviteView::invite(const PlayerId& player, Widget& button) {
    // The insert fails for an id already in the set, so a second tap shows a toast and sends
    // nothing.
    if (!_invited.insert(player).second) return TipsController::get().showTips(kInvited);
    button.setGray(true);
    controller().reqInvitePlayer(player);
}

void TeamArenaInviteView::search() {
    if (const auto name = _search.take(*this, kNameMissing)) controller().reqSearchPlayer(*name);
}
