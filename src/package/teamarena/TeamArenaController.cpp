/*
 * Links the team arena's packets, model and screens. Server packets update the model first and
 * then fire events, so that views read the new state. Requests are mostly sent as they are, and
 * their effect shows when a reply or a new info packet arrives; answers to applications and
 * invitations are the exception, as they leave the model's lists at once. The controller also
 * opens the arena's screens and sums up the player's standing there as a `FeatureState`.
 */
#include "package/teamarena/TeamArenaController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "core/ui/InFront.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleDefine.h"
#include "package/chat/ChatController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/shop/ShopScreens.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/tips/TipsController.h"
#include "package/video/VideoController.h"

using namespace TeamArenaDefine;

namespace {

constexpr TextId kHasTeam{54039};
constexpr TextId kSignUp{614406}, kSignedUp{52029}, kFighting{614403}, kCanFight{614401}, kWaiting{614407};
}  // namespace

void TeamArenaController::registerSocketHandler() {
    handle<SC_PUSH_ZHLS_STAGE>(
        [this](const SC_PUSH_ZHLS_STAGE& packet) { getModel().updateStage(packet.stage, packet.timestamp); });
    handle(&TeamArenaController::onSCGetTeamArenaInfo);
    handle<SC_TEAM_ARENA_UPDATE_ATTR_VALUE>(
        [this](const SC_TEAM_ARENA_UPDATE_ATTR_VALUE& packet) { getModel().updateAttrValue(packet.attrs); });
    handle<SC_GET_ZHLS_AWARD_STATE>(
        [this](const SC_GET_ZHLS_AWARD_STATE& packet) { getModel().updateAwardData(packet.state_list); });
    handle<SC_TEAM_ARENA_JOIN_TEAM>([this](const SC_TEAM_ARENA_JOIN_TEAM&) { onSCTeamArenaJoinTeam(); });
    handle<SC_TEAM_ARENA_LEAVE_TEAM>([this](const SC_TEAM_ARENA_LEAVE_TEAM& packet) {
        // A refused request leaves the team in place. On success the model drops the team before
        // the event, so listeners already find none.
        if (packet.result != kSuccess) return;
        getModel().leaveTeam();
        fireGlobalEvent(Event::TeamArena_LeaveTeam);
    });

    // This result and the next two are passed on whether they succeeded or not, so the listening
    // view has to tell them apart.
    handle<SC_TEAM_ARENA_CREATE_TEAM>([](const SC_TEAM_ARENA_CREATE_TEAM& packet) {
        fireGlobalEvent(Event::TeamArena_Create_Result, packet.result);
    });
    handle<SC_TEAM_ARENA_MODIFY_TEAM_NAME>([](const SC_TEAM_ARENA_MODIFY_TEAM_NAME& packet) {
        fireGlobalEvent(Event::TeamArena_ChangeName, packet.result);
    });
    handle<SC_TEAM_ARENA_MODIFY_TEAM_CONDITION>([](const SC_TEAM_ARENA_MODIFY_TEAM_CONDITION& packet) {
        fireGlobalEvent(Event::TeamArena_ChangeCondition, packet.result);
    });

    // These replies have no effect here. For answers to applications and invitations, the model
    // was already changed when the request was sent.
    ignore<SC_TEAM_ARENA_TRANSFER_LEADER, SC_TEAM_ARENA_KICK_OFF_TEAM, SC_TEAM_ARENA_SIGN_BATTLE,
           SC_TEAM_ARENA_AGREE_TEAM, SC_TEAM_ARENA_INVITE_PLAYER, SC_TEAM_ARENA_INVITE_WORLD,
           SC_TEAM_ARENA_INVITE_GUILD, SC_TEAM_ARENA_INVITE_DISPOSE>();
}

void TeamArenaController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GoToTeamArenaShop, &TeamArenaController::goToShop);
    addGlobalEventHandler(Event::BE_CHALLENGE, [](const BattleTypeNotice& notice) {
        // Challenges in other battle types do not touch the arena's red dot.
        if (notice.battleType == BATTLE_TYPE::TeamArena) fireGlobalEvent(Event::Update_TeamArena_Red);
    });
}

void TeamArenaController::onSCGetTeamArenaInfo(const SC_GET_TEAM_ARENA_INFO& packet) {
    const std::vector<TeamArenaVo>& teams = packet.team_list;
    switch (packet.type) {
        case TeamArena_Info_Type::My:
            // An empty list does not remove the player's team; that is done by the reply to
            // leaving.
            if (!teams.empty()) getModel().updateMyTeam(teams.front());
            break;
        case TeamArena_Info_Type::ReceiveInvite: getModel().updateReceiveInviteList(teams); break;
        // The applicants come as the players of the first team. With no team in the packet the
        // list becomes empty, which clears old applications.
        case TeamArena_Info_Type::Apply: getModel().updateApplyList(atOr(teams, 0).player_list); break;
        // Other types are not stored. Their teams reach the views through the event below, which
        // carries the whole packet.
        default: break;
    }
    fireGlobalEvent(Event::Update_TeamArena_List, packet);
}

void TeamArenaController::onSCTeamArenaJoinTeam() {
    // Once in a team, the player has no use for invitations, and applications listed earlier do
    // not belong to this team.
    getModel().clearInviteList();
    getModel().clearApplyList();
    ChatController::get().closeChatView();
    // Screens that are open already are left alone, so a join made from the hall does not open it
    // twice. The arena is opened before the hall.
    if (!Game().UI.getIsOpenUI(UI::TeamArenaView)) openTeamArenaView();
    if (!Game().UI.getIsOpenUI(UI::TeamArenaHallView)) openTeamHallView(TeamHallTab::MyTeam);
    fireGlobalEvent(Event::TeamArena_JoinTeam_Succ);
}

void TeamArenaController::goToShop() {
    const auto openArena = [] {
        InFront::get().open([] {
            // Asked when the callback runs rather than when it is queued, so it sees whether the
            // function is open at that moment.
            if (FuncOpenController::get().isFuncOpen(Fuic_ID_TeamArena, true))
                InFront::get().openOnce(UI::TeamArenaView);
        });
    };
    const auto openShop = [] { Game().UI.openUI(UI::TeamArenaShopView); };
    // The arena is listed before the shop and each gets a step of its own, so the two screens are
    // not built in the same frame.
    TimerManager::get().splitToFrames({detached(openArena), detached(openShop)}, 1);
}

void TeamArenaController::openTeamArenaView() {
    if (FuncOpenController::get().isFuncOpen(Fuic_ID_TeamArena, true)) Game().UI.openUI(UI::TeamArenaView);
}

void TeamArenaController::openTeamHallView(TeamHallTab tab) {
    Game().UI.openUI(UI::TeamArenaHallView, {tab});
}

void TeamArenaController::openWarReportView() {
    VideoController::get().openTeamArenaVideo();
}

// Works through the cases in order: no signed team, still in the team stage, then the battle
// stage. There, a battle time left decides whether the player can act, while a running fight
// changes just the notice. With no battle time left during a fight, the state is Waiting and the
// notice is `kFighting`.
std::optional<FeatureState> TeamArenaController::getTeamArenaState() const {
    using enum FeatureState::Stage;
    const TeamArenaModel& model = getModel();
    const bool isSigned = model.getHasTeam() && model.getIsSign();
    // Signing counts only together with a team. The stage keeps its default here, and the notice
    // invites the player to sign up.
    if (!isSigned) return FeatureState{.notice = kSignUp};
    if (model.getStage() == Stage::Team) return FeatureState{.state = Waiting, .notice = kSignedUp};
    // Greater than zero means that the team still has a battle to use.
    const bool canFight = model.getMyTeamVo().getBattleTime() > 0;
    const bool isFighting = BattleController::get().getIsInBattleTime(BATTLE_TYPE::TeamArena) != nullptr;
    return FeatureState{.state = canFight ? CanAct : Waiting,
                        .notice = isFighting ? kFighting
                                  : canFight ? kCanFight
                                             : kWaiting};
}

// The type is of the same enum by which `onSCGetTeamArenaInfo` sorts the teams it receives.
void TeamArenaController::reqTeamArenaInfo(TeamArena_Info_Type type) {
    sendMsg(CS_GET_TEAM_ARENA_INFO{type});
}

void TeamArenaController::reqTeamArenaPageInfo(TeamArena_Info_Type type, int page) {
    sendMsg(CS_TEAM_ARENA_PAGE_INFO{type, page});
}

void TeamArenaController::reqCreateTeam(const std::string& name, const TeamConditions& conditions) {
    // The order of the values is that of the packet's fields: fight, level, then whether
    // applications are verified. `reqModifyTeamCondition` uses the same order.
    sendMsg(CS_TEAM_ARENA_CREATE_TEAM{name, conditions.fightIndex, conditions.levelIndex, conditions.verify});
}

// The model is not touched; the result goes to the views through `TeamArena_ChangeName`.
void TeamArenaController::reqModifyTeamName(const std::string& name) {
    sendMsg(CS_TEAM_ARENA_MODIFY_TEAM_NAME{name});
}

void TeamArenaController::reqModifyTeamCondition(const TeamConditions& conditions) {
    sendMsg(CS_TEAM_ARENA_MODIFY_TEAM_CONDITION{conditions.fightIndex, conditions.levelIndex, conditions.verify});
}

void TeamArenaController::reqTransferLeader(const PlayerId& playerId) {
    sendMsg(CS_TEAM_ARENA_TRANSFER_LEADER{playerId});
}

void TeamArenaController::reqKickOffTeam(const PlayerId& playerId) {
    sendMsg(CS_TEAM_ARENA_KICK_OFF_TEAM{playerId});
}

// The team stays in the model until a reply reports success.
void TeamArenaController::reqLeaveTeam() {
    sendMsg(CS_TEAM_ARENA_LEAVE_TEAM{});
}

// Its reply is ignored, so nothing in this controller marks the team as signed.
void TeamArenaController::reqSignBattle() {
    sendMsg(CS_TEAM_ARENA_SIGN_BATTLE{});
}

void TeamArenaController::reqSearchTeam(const std::string& name) {
    sendMsg(CS_TEAM_ARENA_SEARCH_TEAM{name});
}

// Sends without any check. `reqJoinTeam` is the way in for callers that have not made sure that
// the arena is open and the player has no team.
void TeamArenaController::reqApplyTeam(const ArenaTeamId& team) {
    sendMsg(CS_TEAM_ARENA_APPLY_TEAM{team});
}

void TeamArenaController::reqJoinTeam(const ArenaTeamId& team) {
    if (!FuncOpenController::get().isFuncOpen(Fuic_ID_TeamArena, true)) return;
    // A player who has a team gets a tip and no request is sent.
    if (getModel().getHasTeam()) return TipsController::get().showTips(kHasTeam);
    reqApplyTeam(team);
}

void TeamArenaController::reqAgreeTeam(bool agrees, const PlayerId& playerId) {
    sendMsg(CS_TEAM_ARENA_AGREE_TEAM{agrees, playerId});
    // Removed at once for a yes as well as a no, because the reply is ignored and would not do it.
    getModel().removeApplyPlayer(playerId);
}

void TeamArenaController::reqSearchPlayer(const std::string& name) {
    sendMsg(CS_TEAM_ARENA_SEARCH_PLAYER{name});
}

void TeamArenaController::reqInvitePlayer(const PlayerId& playerId) {
    sendMsg(CS_TEAM_ARENA_INVITE_PLAYER{playerId});
}

void TeamArenaController::reqInviteWorld() {
    sendMsg(CS_TEAM_ARENA_INVITE_WORLD{});
}

void TeamArenaController::reqInviteGuild() {
    sendMsg(CS_TEAM_ARENA_INVITE_GUILD{});
}

void TeamArenaController::reqAgreeInvite(bool agrees, const ArenaTeamId& team) {
    sendMsg(CS_TEAM_ARENA_INVITE_DISPOSE{agrees, team});
    // As with applications, the answered invitation goes without waiting for the server.
    getModel().removeInviteTeamId(team);
}

void TeamArenaController::reqClearInvite() {
    sendMsg(CS_TEAM_ARENA_CLEAR_INVITE{});
}

// Sends the three places in order and then the hidden player. An empty place goes out as the id
// "0": players A, none and C with nobody hidden become A, 0, C, 0. The places are written out one
// by one, so a change of `kTeamSize` needs a change here and in the packet.
void TeamArenaController::reqFormationPos(const std::array<PlayerId, kTeamSize>& order, const PlayerId& hidden) {
    const auto idOf = [](const PlayerId& player) { return player ? player : PlayerId("0"); };
    sendMsg(CS_TEAM_ARENA_FORMATION_POS{idOf(order[0]), idOf(order[1]), idOf(order[2]), idOf(hidden)});
}

void TeamArenaController::reqReqBattle(const ArenaTeamId& opponent) {
    sendMsg(CS_TEAM_ARENA_REQ_BATTLE{opponent});
}

void TeamArenaController::reqGetZhlsAward(int challengeNum) {
    sendMsg(CS_GET_ZHLS_AWARD{challengeNum});
}
