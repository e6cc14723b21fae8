/*
 * Links the server's messages about the merge battle to the model and the screens. Requests go out
 * without waiting, and a reply comes back later through what `registerSocketHandler` has set up.
 * Handlers of lasting data put it into the model first and may then fire an event, while replies
 * with a rank, a log or a defence record open their screen with the packet's own data. The state
 * message can start the chain by asking for the list of servers.
 */
#include "package/mergeserver/MergeServerController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/MergeServerScreens.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kTakeThePreviousFirst{601018};
}

void MergeServerController::registerSocketHandler() {
    using Self = MergeServerController;
    handle(&Self::onSCGetMergeBattleState, &Self::onSCGetMergeBattleServerList,
           &Self::onSCGetMergeBattleLineInfoByServer, &Self::onSCUpdateMergeBattlePosState,
           &Self::onSCGetMergeBattlePlayerBase, &Self::onSCMergeBattleRedList, &Self::onSCGetMergeBattlePosInfo);
    relay(Event::MergeEnmeyDetailInfo);
    relay(Event::MergeServerOvervview);
    // These screens open when the reply arrives, not when it is asked for, so a request without a
    // reply opens nothing.
    handle<SC_GET_MERGE_BATTLE_RANK>([](const auto& packet) { Game().UI.openUI(UI::MergeServerRankView, packet); });
    handle<SC_GET_MERGE_BATTLE_LOG>([](const auto& packet) {
        Game().UI.openUI(UI::MergeServerLogView, {packet.type, packet.list});
    });
    handle<SC_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO>([](const auto& packet) {
        Game().UI.openUI(UI::MergeServerDefRecrodView,
                         {packet.id, packet.formation, packet.hero_mapping_list, packet.record_list});
    });
}

void MergeServerController::openMergeView() {
    if (!getModel().isOpen()) return TipsController::get().showTips(CommonText::kActivityNotRunning);
    // True ends the tap here, without opening the merge screen.
    if (BattleController::get().tryReBattle(BATTLE_TYPE::MergeServer)) return;
    InFront::get().openOnce(UI::MergeServerView);
}

void MergeServerController::openMergeShop() {
    if (!getModel().isOpen()) return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::MergeServiewShopView);
}

void MergeServerController::openBattleMergeServerSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::BattleMergeServerSuccView, result);
}

int MergeServerController::getServerId() const {
    return LoginController::get().getModel().getServerId();
}

void MergeServerController::reqMergeServerList() {
    sendMsg(CS_GET_MERGE_BATTLE_SERVER_LIST{});
}

void MergeServerController::reqMergeServerLineInfo(int partnerId) {
    sendMsg(CS_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER{partnerId});
}

void MergeServerController::reqGetMergeServerBaseInfo() {
    sendMsg(CS_GET_MERGE_BATTLE_PLAYER_BASE{});
}

void MergeServerController::reqMergeBattlePosInfo(int partnerId, int city) {
    const MergeServerLineVo* line = getModel().getOwnLine(partnerId);
    // The test needs the player's own line for this partner. While the model has none, the request
    // goes out and the answer is left to the server.
    if (line && !line->isReachable(city)) return TipsController::get().showTips(kTakeThePreviousFirst);
    sendMsg(CS_GET_MERGE_BATTLE_POS_INFO{getServerId(), partnerId, city});
}

void MergeServerController::reqGetMergeBattleLog(GuildWarLogType type) {
    sendMsg(CS_GET_MERGE_BATTLE_LOG{type});
}

void MergeServerController::reqMergeServerRank() {
    sendMsg(CS_GET_MERGE_BATTLE_RANK{});
}

void MergeServerController::reqGetMergeBattlePlayerDefenceInfo(int recordServerId, int city, int place) {
    sendMsg(CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO{getServerId(), recordServerId, city, place});
}

void MergeServerController::reqGetMergeBattlePlayerInfo(const MergeDefender& defender, int city) {
    sendMsg(CS_GET_MERGE_BATTLE_PLAYER_INFO{getServerId(), defender.serverId, city, defender.pos});
}

void MergeServerController::reqGetMergeBattleLinkRank() {
    sendMsg(CS_GET_MERGE_BATTLE_LINK_RANK{});
}

void MergeServerController::onSCGetMergeBattleState(const SC_GET_MERGE_BATTLE_STATE& packet) {
    // The model changes before the event, because listeners read it: the city's building asks
    // `isOpen` to show or hide itself.
    getModel().updateMergeState(packet.state, packet.endTime);
    fireGlobalEvent(Event::MergeServerStateUpdate);
    // Asked for only before the end time and while the list is still empty, so repeated state
    // messages do not fetch a list that is already held.
    if (serverTime() < packet.endTime && getModel().getServerList().empty()) reqMergeServerList();
}

void MergeServerController::onSCGetMergeBattleServerList(const SC_GET_MERGE_BATTLE_SERVER_LIST& packet) {
    getModel().updateServerList(packet.servers);
    fireGlobalEvent(Event::MergeServerListUpdate);
}

void MergeServerController::onSCGetMergeBattleLineInfoByServer(const SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER& packet) {
    getModel().updateMergeServerInfo(packet);
    // The lines of other servers go to the model without this event.
    if (packet.serverId == getServerId()) fireGlobalEvent(Event::MergeServerLineInfoUpdate);
}

void MergeServerController::onSCUpdateMergeBattlePosState(const SC_UPDATE_MERGE_BATTLE_POS_STATE& packet) {
    // Only the model is told; this handler fires no event itself.
    getModel().updateLineInfo(packet.changes);
}

void MergeServerController::onSCGetMergeBattlePlayerBase(const SC_GET_MERGE_BATTLE_PLAYER_BASE& packet) {
    getModel().updateBaseInfo(packet.fightCount, packet.score, packet.serverScore);
    fireGlobalEvent(Event::MergeServerScoreInfo);
}

void MergeServerController::onSCMergeBattleRedList(const SC_MERGE_BATTLE_RED_LIST& packet) {
    getModel().updateRedList(packet.ids);
    // The city listens to this and asks the model again for its building's dot.
    fireGlobalEvent(Event::MergeServerRedDoc);
}

/// The screen is not opened anew: that would lift it above the defender whom the player is looking at.
void MergeServerController::onSCGetMergeBattlePosInfo(const SC_GET_MERGE_BATTLE_POS_INFO& packet) {
    // The packet is constant, so a copy is sorted. Both ways out, the event and the new screen,
    // then give the defenders in the order of their `pos`.
    SC_GET_MERGE_BATTLE_POS_INFO sorted = packet;
    sortBy(sorted.defenders, &MergeDefender::pos);
    if (Game().UI.getIsOpenUI(UI::MergeServerPointView)) return fireGlobalEvent(Event::MergeServerPointInfo, sorted);
    Game().UI.openUI(UI::MergeServerPointView, sorted);
}
