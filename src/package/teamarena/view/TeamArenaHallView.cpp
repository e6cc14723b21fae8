/*
 * Runs the hall where players look for a team, answer invitations and manage their own team, one
 * page for each tab. Choosing a tab shows its page, and the page with teams asks the server for a
 * fresh list. Requests go through the controller, and their answers come back as events that
 * redraw lists, own team or red dots from the model or the packet. Tabs and pages count from 0
 * while TeamHallTab counts from 1, so each change between them adds or takes away 1.
 */
#include "package/teamarena/view/TeamArenaHallView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/tips/TipsController.h"

using namespace TeamArenaDefine;

namespace {

constexpr TextId kNoTeams{54067}, kNoInvitations{54068};
constexpr TextId kLevelNeeded{178}, kFightNeeded{11072}, kApply{54037}, kFull{54038};
constexpr TextId kHasTeam{54039}, kTeamIsFull{54040}, kLevelTooLow{13472}, kFightTooLow{21533}, kApplied{54041};
constexpr TextId kNameMissing{54031}, kNeedsThree{54046}, kSignIsFinal{54047};
constexpr TextId kAskToTransfer{54043}, kAskToLeave{54045};
TeamArenaController& controller() {
    return TeamArenaController::get();
}

TeamArenaModel& arena() {
    return controller().getModel();
}

/// Those with a free place first, and the strongest of them.
void sortTeams(std::vector<TeamArenaVo>& teams) {
    // The tuple sorts upwards, so false for a free place comes first and the powers are negated to
    // put the strongest on top. Free teams of 500 and 700 and a full one of 900 end up as 700,
    // 500, 900. On equal team power the stronger leader wins, and a team without leader data
    // counts as 0.
    sortBy(teams, [](const TeamArenaVo& team) {
        const TeamArenaPlayerInfoVo* leader = team.getLeaderInfo();
        return std::tuple(team.getIsFull(), -team.getTotleFight(), leader ? -leader->fight : 0);
    });
}

void showTeam(Widget& row, const TeamArenaVo& team) {
    showTeamHeads(row, team, {.opensCards = true});
    row.find<Label>("lab_teamName")->setText(team.getTeamName());
    row.find<Label>("lab_fight")->setText(team.getTotleFight());
}

void showTerm(Label& label, const std::string& text, bool isMet) {
    label.setText(text);
    label.setTextColor(isMet ? ColorUtil::GREEN : ColorUtil::RED);
}

/// Whoever leads the team may do it; all others are told so.
template <class Function>
auto forLeader(Function function) {
    // The wrapper tests for the leader at each click and not when the handler is bound, because
    // the lead can pass to somebody else while the hall is open.
    return [function] {
        if (checkIsTeamLeader()) function();
    };
}

void ask(TextId question, Callback<> onOk) {
    TipsController::get().openCustomTipsMessageView(lang(question), std::move(onOk),
                                                    {.okLabel = lang(CommonText::kConfirm)});
}

void signUp() {
    // A team signs up only when full; otherwise a message appears and nothing is sent.
    if (!arena().getMyTeamVo().getIsFull()) return TipsController::get().showTips(kNeedsThree);
    controller().reqSignBattle();
}

void withdraw() {
    // Signing can be taken back only during the team stage. The request is the same one that signs
    // up, so the two buttons differ just in what they check first.
    if (arena().getStage() != Stage::Team) return TipsController::get().showTips(kSignIsFinal);
    controller().reqSignBattle();
}

}  // namespace

void TeamArenaHallView::bindAllEvents() {
    onClick("btn_refresh", [this] {
        controller().reqTeamArenaInfo(TeamArena_Info_Type::TeamHell);
        // Keeps the button from sending the request again right away; opening the hall releases
        // it.
        _refresh->lock();
    });
    onClick("btn_search", &TeamArenaHallView::search);
    onClick("btn_create", [] { Game().UI.openUI(UI::TeamArenaCreateView); });
    onClick("btn_clear", [] { controller().reqClearInvite(); });

    onClick("btn_changeName", forLeader([] { Game().UI.openUI(UI::TeamArenaChangeNameView); }));
    onClick("btn_adjustment", forLeader([] { Game().UI.openUI(UI::TeamArenaChangeConditionView); }));
    onClick("btn_sign", forLeader(&signUp));
    onClick("btn_cancelSign", forLeader(&withdraw));
    // Leaving is open to every member, so it has no leader check, but it asks first.
    onClick("btn_leave", [] { ask(kAskToLeave, detached([] { controller().reqLeaveTeam(); })); });
    for (const Ref<Widget>& member : _members)
        onClick(member->find("wt_add"), forLeader([] { Game().UI.openUI(UI::TeamArenaInviteView); }));
}

void TeamArenaHallView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_List, &TeamArenaHallView::onTeams);
    addGlobalEventHandler(Event::Update_TeamArena_ReceiveInvite, &TeamArenaHallView::showInvitations);
    addGlobalEventHandler(Event::Update_TeamArena_MyTeam, &TeamArenaHallView::onMyTeam);
    addGlobalEventHandler(Event::Update_TeamArena_Attr, &TeamArenaHallView::refreshMyTeam);
    // Only a success moves the player to the page of the own team. The create dialog handles the
    // same event itself and deals with its own button.
    addGlobalEventHandler(Event::TeamArena_Create_Result, [this](int result) {
        if (result == kSuccess) _tabs->choose(static_cast<int>(TeamHallTab::MyTeam) - 1);
    });
    addGlobalEventHandler(Event::TeamArena_JoinTeam_Succ, [this] {
        // The page is filled before its tab is chosen, so it does not first appear with the state
        // from before joining.
        refreshMyTeam();
        _tabs->choose(static_cast<int>(TeamHallTab::MyTeam) - 1);
    });
    addGlobalEventHandler(Event::Update_TeamArena_Red, &TeamArenaHallView::refreshRedDots);
}

// Own team and invitations are drawn from the model before the tabs are set up. The list of teams
// is not drawn here, as choosePage requests it when its tab is chosen.
void TeamArenaHallView::active(const TeamArenaHallArgs& args) {
    _refresh->release();
    refreshMyTeam();
    showInvitations();
    _tabs->show({.start = static_cast<int>(args.tab) - 1,
                 .onChosen = whileAlive([this](int tab) { choosePage(static_cast<TeamHallTab>(tab + 1)); })});
    refreshRedDots();
}

bool TeamArenaHallView::isShown(TeamHallTab tab) const {
    return _tabs->getChosen() == static_cast<int>(tab) - 1;
}

// Exactly the page whose index fits the tab stays visible: a tab with value 2 shows page 1 and
// hides the others. The list of teams is requested on each visit, since it can be out of date.
void TeamArenaHallView::choosePage(TeamHallTab tab) {
    for (int page = 0; page < std::ssize(_pages); ++page) _pages[page]->setVisible(page == static_cast<int>(tab) - 1);
    if (tab == TeamHallTab::Teams) controller().reqTeamArenaInfo(TeamArena_Info_Type::TeamHell);
    clearInviteRed();
}

// Invitations count as seen once their tab is the chosen one. On other tabs the mark in the model
// stays.
void TeamArenaHallView::clearInviteRed() {
    if (isShown(TeamHallTab::Invitations)) arena().setReceiveInviteRed(false);
}

// Open applications mark both the tab of the own team and the add buttons on its places, so the
// dot leads from the tab to the place to click.
void TeamArenaHallView::refreshRedDots() {
    _tabs->setRedDot(static_cast<int>(TeamHallTab::Invitations) - 1, arena().getReceiveInviteRed());
    _tabs->setRedDot(static_cast<int>(TeamHallTab::MyTeam) - 1, arena().getApplyRed());
    for (const Ref<Widget>& member : _members) UIUtil::setRedDocVisible(member->find("wt_add"), arena().getApplyRed());
}

void TeamArenaHallView::onTeams(const SC_GET_TEAM_ARENA_INFO& packet) {
    // Other windows' lists arrive through the same event, for example the opponents to challenge,
    // and must not replace the teams here. A search result goes into the same list as the normal
    // one.
    if (packet.type == TeamArena_Info_Type::TeamHell || packet.type == TeamArena_Info_Type::SearchTeam)
        showTeams(packet.team_list);
    clearInviteRed();
}

// Takes the teams by value, because sorting must not touch the packet and the vector is then moved
// into the list.
void TeamArenaHallView::showTeams(std::vector<TeamArenaVo> teams) {
    sortTeams(teams);
    const auto fill = [this](Widget& row, const TeamArenaVo& team) { fillTeam(row, team); };
    setItemsOrNotice(*find<List>("pgv1"), std::move(teams), fill, kNoTeams, ScrollPosition::Reset);
}

void TeamArenaHallView::fillTeam(Widget& row, const TeamArenaVo& team) {
    showTeam(row, team);
    const bool isLevelEnough = team.getIsLvEnought(), isFightEnough = team.getIsFightEnough();
    showTerm(*row.find<Label>("lab_limitLevel"), lang(kLevelNeeded) + team.getLimitLevelStr(), isLevelEnough);
    showTerm(*row.find<Label>("lab_limitFight"), lang(kFightNeeded) + team.getLimitFightStr(), isFightEnough);
    const auto button = row.find<Button>("btn_apply");
    button->setText(lang(team.getIsFull() ? kFull : kApply));
    // Grey covers all that speaks against this team: a missed limit, no free place, or an
    // application already made. Whether the player has a team already is tested only in apply.
    button->setGray(!isLevelEnough || !isFightEnough || team.getIsFull() || arena().getIsApplyTeam(team.team_id));
    // The team is copied into the handler, so the click does not depend on the list's own data.
    onClick(button, [this, team, &button = *button] { apply(team, button); });
}

// Goes through the obstacles one by one and shows a message for the first, so a full team with a
// level limit too high is reported as full. The limits are tested again at the click, as the
// player may have changed since the row was filled.
void TeamArenaHallView::apply(const TeamArenaVo& team, Widget& button) {
    TipsController& tips = TipsController::get();
    if (arena().getHasTeam()) return tips.showTips(kHasTeam);
    if (team.getIsFull()) return tips.showTips(kTeamIsFull);
    if (!team.getIsLvEnought()) return tips.showTips(kLevelTooLow);
    if (!team.getIsFightEnough()) return tips.showTips(kFightTooLow);
    if (arena().getIsApplyTeam(team.team_id)) return tips.showTips(kApplied);
    // The application is noted in the model before the request goes out. A second click then stops
    // at the check above, and rows filled later turn grey without waiting for the server.
    arena().setApplyTeam(team.team_id);
    button.setGray(true);
    controller().reqApplyTeam(team.team_id);
}

void TeamArenaHallView::search() {
    // Without a usable name nothing is sent. The result comes back through onTeams as a list of
    // its own type.
    if (const auto name = _search.take(*this, kNameMissing)) controller().reqSearchTeam(*name);
}

void TeamArenaHallView::showInvitations() {
    const auto fill = [this](Widget& row, const TeamArenaVo& team) {
        showTeam(row, team);
        // Both buttons send the same request and differ in the flag. Only the team's id is
        // captured, as nothing else is needed for the answer.
        onClick(row.find("btn_ok"), [id = team.team_id] { controller().reqAgreeInvite(true, id); });
        onClick(row.find("btn_cancel"), [id = team.team_id] { controller().reqAgreeInvite(false, id); });
    };
    setItemsOrNotice(*find<List>("pgv2"), std::vector<TeamArenaVo>(arena().getInviteList()), fill, kNoInvitations);
}

void TeamArenaHallView::onMyTeam() {
    // Once battles have begun, a team that has signed up has no more business in the hall, so the
    // view closes instead of being redrawn. Changes of mere attributes go straight to
    // refreshMyTeam and do not close it.
    if (arena().getIsBattleStage() && arena().getIsSign()) return close();
    refreshMyTeam();
}

void TeamArenaHallView::refreshMyTeam() {
    const bool hasTeam = arena().getHasTeam();
    find("wt_team")->setVisible(hasTeam);
    showEmptyNotice(*find("wt_page3"), !hasTeam, kNoTeams);
    // Without a team only the notice is shown. The labels below keep their old content, which is
    // out of sight with the hidden panel.
    if (!hasTeam) return;

    const TeamArenaVo& team = arena().getMyTeamVo();
    find<Label>("lab_myName")->setText(team.getTeamName());
    find<Label>("lab_myFight")->setText(team.getTotleFight());
    find<Label>("lab_needFight")->setText(team.getLimitFightStr());
    find<Label>("lab_needLevel")->setText(team.getLimitLevelStr());
    find("btn_sign")->setVisible(!team.getIsSign());
    find("btn_cancelSign")->setVisible(team.getIsSign());
    // Just one of the two sign buttons is visible, so the row is laid out again after the switch.
    find("wt_buttons")->restack();
    for (int place = 0; place < std::ssize(_members); ++place) showMember(place);
}

// Places are filled in the order of the sorted player list. With 2 players, places 0 and 1 show
// them and place 2 offers the free slot.
void TeamArenaHallView::showMember(int place) {
    const TeamArenaVo& team = arena().getMyTeamVo();
    const std::vector<TeamArenaPlayerInfoVo> players = team.getSortPlayerList();
    const bool isTaken = place < std::ssize(players);
    const Ref<Widget> slot = _members[place], panel = slot->find("wt_player");
    panel->setVisible(isTaken);
    slot->find("wt_free")->setVisible(!isTaken);
    if (!isTaken) return;

    const TeamArenaPlayerInfoVo& player = players[place];
    showTeamPlayer(*panel, player, {.isLeader = player.player_id == team.team_leader_id, .opensCard = true});
    // Handing over the lead and removing a member are offered to the leader alone, and not on the
    // first place. The panel is laid out again because the options may have come or gone.
    panel->find("wt_options")->setVisible(arena().getIsLeader() && place > 0);
    panel->restack();
    onClick(panel->find("btn_transfer"),
            [id = player.player_id] { ask(kAskToTransfer, detached([id] { controller().reqTransferLeader(id); })); });
    // The player is captured by value, since the list of players is local to this call and gone by
    // the time of the click.
    onClick(panel->find("btn_kick"), [player] { Game().UI.openUI(UI::TeamArenaKickView, player); });
}
