/*
 * Sends the requests of the king tier and its knockout and takes in the server's packets. A
 * request returns nothing; what the server says arrives later through the handlers registered
 * here. Packets with lasting state go to the model, while others are passed on in global events or
 * open a screen. Where an event tells listeners to read the model again, the model is updated
 * before the event is fired.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

// What the king tier and its knockout ask of the server, and what it says to them.

namespace {

constexpr TextId kThumbsUpGiven{541006};
constexpr ParamId<ItemCounts> kThumbsUpAward{346};
// Brings a king row into the ladder's form, so that the ladder's rank screen can show it. The
// designators have to keep the order in which `LadderRankRow` declares its fields.
LadderRankRow toRankRow(const KingRankRow& row) {
    return {.rank = row.rank,
            .player_id = row.player_id,
            .server_id = row.server_id,
            .player_name = row.player_name,
            .power = row.power,
            .guild_name = row.guild_name,
            .head = row.head,
            .head_bg = row.head_bg,
            .level = row.level};
}

}  // namespace

void UncommonStepController::registerKingHandlers() {
    handle(&UncommonStepController::onSCGetPlayerZzdwsInfo, &UncommonStepController::onSCGetZzdwsChallengePlayerInfo,
           &UncommonStepController::onSCGetZzdwsRankInfo, &UncommonStepController::onSCgetBuyZzdwsCount,
           &UncommonStepController::onSCZzdwsRed, &UncommonStepController::onSCZzdwsGiveThumbs,
           &UncommonStepController::onSCZzdwsRefreshChallenge);
    // The legends bypass the model: the packet goes straight to the listeners of the event.
    relay<SC_GET_ZZDWS_SEASON_LEGEND_INFO>(Event::KingSeasonLegendInfo);
}

// The stage, the coins and the player's group are kept in the model. The player's own match, the
// match to bet on and the watched match all pass through `toMatchAnswer` and differ only in their
// event.
void UncommonStepController::registerKnockoutHandlers() {
    handle<SC_ZZ_CHAMPION_STAGE_INFO>([this](const auto& packet) { getModel().updateChampionStage(packet); });
    handle<SC_GET_MY_ZZ_GUESS_COIN>([this](const auto& packet) { getModel().updateMyGuessCoin(packet); });
    handle<SC_GET_PLAYER_ZZ_TOP_GROUP>(
        [this](const auto& packet) { getModel().updateGroupInfo(packet.group_type, packet.group_id); });
    handle<SC_GET_MY_ZZ_CHAMPION_INFO>([](const auto& packet) {
        fireGlobalEvent(Event::KingUncommon_Champion_Update_MyMatchInfo, toMatchAnswer(packet));
    });
    handle<SC_GET_MY_ZZ_GUESS_VS_INFO>([](const auto& packet) {
        fireGlobalEvent(Event::KingUncommon_Champion_Update_MyGuessInfo, toMatchAnswer(packet));
    });
    handle<SC_GET_ZZ_CHAMPION_VS_INFO>(
        [](const auto& packet) { fireGlobalEvent(Event::KingUncommon_Champion_Watch_Match, toMatchAnswer(packet)); });
    handle<SC_GET_MY_ZZ_CHAMPION_GUESS_LOG>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Guess_Log, packet.log_list); });
    relay<SC_GET_ZZ_TOP_GROUP_INFO>(Event::KingUncommon_Champion_Update_Clash_Info);
    // The coins and the side come in a packet of their own.
    ignore<SC_ZZ_CHAMPION_PLAYER_GUESS>();
}

void UncommonStepController::onSCGetPlayerZzdwsInfo(const SC_GET_PLAYER_ZZDWS_INFO& packet) {
    getModel().parseKingUncommonData(packet);
    fireGlobalEvent(Event::King_UncommonStep);
}

void UncommonStepController::onSCGetZzdwsChallengePlayerInfo(const SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO& packet) {
    // While the enemy screen is open, a further answer is dropped and does not replace the
    // opponent on show.
    if (!Game().UI.getIsOpenUI(UI::KingUncommonEnemyView)) Game().UI.openUI(UI::KingUncommonEnemyView, packet);
}

void UncommonStepController::onSCGetZzdwsRankInfo(const SC_GET_ZZDWS_RANK_INFO& packet) {
    // Sorted here, so neither receiver depends on the order in the packet.
    const auto rows = sortedBy(mapped(packet.rank_list, &toRankRow), &LadderRankRow::rank);
    // One packet serves two places: the `Uncommon` type opens the ladder's rank screen, and other
    // types go as an event to whoever listens.
    if (packet.type != UncommonRankType::Uncommon) return fireGlobalEvent(Event::KingUncommon_Champion_Rank_List, rows);
    Game().UI.openUI(
        UI::SkyladderRankView,
        {.rankType = SkyladderDefine::RankListType::KingUncommonStepRank, .rank = packet.rank, .rankList = rows});
}

void UncommonStepController::onSCgetBuyZzdwsCount(const SC_GET_BUY_ZZDWS_COUNT& packet) {
    // A failed purchase leaves the counts alone, yet both events still fire, so listeners redraw
    // from the unchanged model.
    if (packet.result == kSuccess) getModel().updataKingUncommonCount(packet.challenge_count, packet.buy_count);
    fireGlobalEvent(Event::KingUncommonStepRedDoc);
    fireGlobalEvent(Event::KingUncommonStepFightTime);
}

void UncommonStepController::onSCZzdwsRed(const SC_ZZDWS_RED& packet) {
    getModel().refreshKingUncommonRed(packet.kinds);
    fireGlobalEvent(Event::KingUncommonStepRedDoc);
}

void UncommonStepController::onSCZzdwsGiveThumbs(const SC_ZZDWS_GIVE_THUMBS& packet) {
    // Fired for a failure too, and before the model changes, so listeners have to take the result
    // and the number left from the packet.
    fireGlobalEvent(Event::KingThumbsUp, packet);
    if (packet.result != kSuccess) return;
    // The amount in the message is the first entry of the system parameter, not a value from the
    // packet.
    TipsController::get().showTips(kThumbsUpGiven, atOr(ConfigManager::getSystemParam(kThumbsUpAward), 0).num);
    getModel().updateKingThumbsRed(packet.left);
    fireGlobalEvent(Event::KingUncommonStepRedDoc);
}

// This packet holds opponents only, without the rank, end time and counts of
// `onSCGetPlayerZzdwsInfo`, and so has its own event.
void UncommonStepController::onSCZzdwsRefreshChallenge(const SC_ZZDWS_REFRESH_CHALLENGE& packet) {
    getModel().updataKingUncommonPlayerList(packet);
    fireGlobalEvent(Event::RefreshKingUncommonStepPlayer);
}

// The king tier.

void UncommonStepController::reqGetZzdwsInfo() {
    sendMsg(CS_GET_PLAYER_ZZDWS_INFO{});
}

void UncommonStepController::reqGetZzdwsChallengePlayerInfo(const PlayerId& playerId, int rank) {
    sendMsg(CS_GET_ZZDWS_CHALLENGE_PLAYER_INFO{playerId, rank});
}

void UncommonStepController::reqGetZzdwsLog(int list) {
    sendMsg(CS_GET_ZZDWS_LOG{list});
}

// The answer's type decides in `onSCGetZzdwsRankInfo` whether a screen opens or an event fires.
void UncommonStepController::reqGetZzdwsRankInfo(UncommonRankType type, UncommonRankType showType) {
    sendMsg(CS_GET_ZZDWS_RANK_INFO{type, showType});
}

void UncommonStepController::reqGetZzdwsSeasonLegendInfo() {
    sendMsg(CS_GET_ZZDWS_SEASON_LEGEND_INFO{});
}

void UncommonStepController::reqBuyZzdwsCount() {
    sendMsg(CS_GET_BUY_ZZDWS_COUNT{});
}

void UncommonStepController::reqZzdwsGivethumbs(const PlayerId& playerId) {
    sendMsg(CS_ZZDWS_GIVE_THUMBS{playerId});
}

void UncommonStepController::reqZzdwsRefreshChallenge() {
    sendMsg(CS_ZZDWS_REFRESH_CHALLENGE{});
}

// Its knockout.

void UncommonStepController::reqMyZZChampionInfo(RequestType type) {
    sendMsg(CS_GET_MY_ZZ_CHAMPION_INFO{type});
}

void UncommonStepController::reqGetMyZZGuessVsInfo(RequestType type) {
    sendMsg(CS_GET_MY_ZZ_GUESS_VS_INFO{type});
}

// Group IDs count from 1. The request type is not set and so stays at its default, `Update`;
// naming the fields keeps `type` from landing in it.
void UncommonStepController::reqGetZZTopGroupInfo(UncommonChampionGroupType type, int groupId) {
    sendMsg(CS_GET_ZZ_TOP_GROUP_INFO{.group_type = type, .group_id = groupId});
}

void UncommonStepController::reqGetZZchampionVsInfo(UncommonChampionGroupType type, int battleNumber) {
    sendMsg(CS_GET_ZZ_CHAMPION_VS_INFO{type, battleNumber});
}

void UncommonStepController::reqGetMyZzChampionGuessLog() {
    sendMsg(CS_GET_MY_ZZ_CHAMPION_GUESS_LOG{});
}

// The direct answer is ignored, so a caller sees the bet through the model, once the coin packet
// has updated it.
void UncommonStepController::reqZZChampionPlayerGuess(int battleNumber, Amount amount, const PlayerId& playerId) {
    sendMsg(CS_ZZ_CHAMPION_PLAYER_GUESS{battleNumber, amount, playerId});
}

// The answer ends in `updateMyGuessCoin`, which brings the coins and the side up to date together.
void UncommonStepController::reqZZChampionResult() {
    sendMsg(CS_GET_MY_ZZ_GUESS_RESULT{});
}

// The answer goes into the model without an event from this handler; group 0 means that the player
// has none.
void UncommonStepController::reqGetSelfGroup(UncommonChampionGroupType type) {
    sendMsg(CS_GET_PLAYER_ZZ_TOP_GROUP{type});
}
