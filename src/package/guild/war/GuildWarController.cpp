/*
 * Carries the guild war between server, model and screens. Requests are sent by the req methods;
 * the answers either update the model and fire an event, or open a screen with the packet's data.
 * Phase changes, news of attacks and the player's own challenges all lead back to
 * reqGetGuildBattleInfo, whose answer is what refreshes the map. The phase held in the model also
 * decides locally whether a challenge or a request for boxes is sent at all.
 */
#include "package/guild/war/GuildWarController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guild/war/GuildWarEvents.h"
#include "package/guild/war/GuildWarScreens.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/guild/war/view/GuildWarListViews.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNotFighting{48135}, kReady{614401}, kInBattle{614403}, kDoneForToday{614409};
constexpr int kChallenges = 2;

// By result, from 2.
constexpr std::array kChallengeRefusals{TextId{17095}, TextId{17096}, TextId{17085}};
constexpr std::array kBoxRefusals{TextId{17091}, TextId{17092}, TextId{17093}, TextId{17094}};

template <std::size_t Count>
void showRefusal(const std::array<TextId, Count>& refusals, int result) {
    // Result 2 takes the first text and result 4 the third. Smaller results give a negative index,
    // so this counts on tryAt returning null for anything outside the array, in which case no
    // toast appears.
    if (const TextId* refusal = tryAt(refusals, result - 2)) TipsController::get().showTips(*refusal);
}

void updateIconRed() {
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_GuildWar});
}

}  // namespace

void GuildWarController::registerSocketHandler() {
    handle(&GuildWarController::onSCCrossGuildBattleState, &GuildWarController::onSCGetGuildBattleInfo,
           &GuildWarController::onSCGetMyGuildBattleInfo, &GuildWarController::onSCGetGuildBattleLog,
           &GuildWarController::onSCChallengeFoeGuild, &GuildWarController::onSCOpenGuildBattleBox,
           &GuildWarController::onSCRedList);
    // Carries no data and fetches none: whoever listens to GuildWarInfoChange has to ask for the
    // new state.
    handle<SC_UPDATE_GUILD_BATTLE_INFO>([](const auto&) { fireGlobalEvent(Event::GuildWarInfoChange); });
    handle<SC_GET_GUILD_BATTLE_MATCH_LIST>(
        [](const auto& packet) { Game().UI.openUI(UI::GuildWarBattleListView, packet); });
    handle<SC_GET_FOE_GUILD_BATTLE_INFO>(
        [](const auto& packet) { Game().UI.openUI(UI::GuildWarChallengeInfoView, packet); });
    handle<SC_GET_GUILD_BATTLE_RANK>([](const auto& packet) { Game().UI.openUI(UI::GuildWarRankView, packet); });
    // Also arrives after a box has been opened, since onSCOpenGuildBattleBox asks for the list
    // again.
    handle<SC_GET_GUILD_BATTLE_BOX>([](const auto& packet) {
        // A list that is open stays where it is: above it lies what the player's box has held.
        if (const auto boxes = Game().UI.getOpenUI(UI::GuildWarBoxListView)) return boxes->active(packet);
        Game().UI.openUI(UI::GuildWarBoxListView, packet);
    });
}

void GuildWarController::disconnect() {
    getModel().initGuildWarData();
}

void GuildWarController::openGuildWarView() {
    Game().UI.openUI(UI::GuildWarView);
}

void GuildWarController::openBattleGuildWarSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::BattleGuildWarSuccView, result);
}

std::optional<FeatureState> GuildWarController::getGuildWarState() const {
    using enum FeatureState::Stage;
    // The model counts the challenges left, the text those used: 2 left reads (0/2), 1 left (1/2).
    // While any are left the player can act, battle or not. With none left, (2/2), a running
    // battle gives Waiting and otherwise the day is Done.
    const int left = getModel().getGuildWarChallengeCount();
    const bool isFighting = static_cast<bool>(BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildWar));
    const std::string times = fmt::format("({}/{})", kChallenges - left, kChallenges);
    if (left > 0) return FeatureState{CanAct, times, isFighting ? kInBattle : kReady};
    return isFighting ? FeatureState{Waiting, times, kInBattle} : FeatureState{Done, times, kDoneForToday};
}

void GuildWarController::reqGetGuildBattleInfo() {
    sendMsg(CS_GET_GUILD_BATTLE_INFO{});
}

void GuildWarController::reqGetGuildBattleMatchList() {
    sendMsg(CS_GET_GUILD_BATTLE_MATCH_LIST{});
}

void GuildWarController::reqGetFoeGuildBattleInfo(const PlayerId& playerId) {
    sendMsg(CS_GET_FOE_GUILD_BATTLE_INFO{playerId});
}

void GuildWarController::reqGetMyGuildBattleInfo(const PlayerId& playerId) {
    sendMsg(CS_GET_MY_GUILD_BATTLE_INFO{playerId});
}

void GuildWarController::reqGetGuildBattleRank() {
    sendMsg(CS_GET_GUILD_BATTLE_RANK{});
}

void GuildWarController::reqGetGuildBattleLog(GuildWarLogType type) {
    sendMsg(CS_GET_GUILD_BATTLE_LOG{type});
    // Either type of log clears both marks, at once and without waiting for the answer.
    getModel().setGuildWarRed(GuildWarNews::OwnLog, false);
    getModel().setGuildWarRed(GuildWarNews::GuildLog, false);
}

void GuildWarController::reqGetGuildBattleBox() {
    const GuildWarStatus status = getModel().getGuildWarStatus();
    // Only in these two phases is the server asked. In the others the list opens with a default
    // packet, which holds no boxes.
    if (status == GuildWarStatus::Decided || status == GuildWarStatus::Closing)
        return sendMsg(CS_GET_GUILD_BATTLE_BOX{});
    Game().UI.openUI(UI::GuildWarBoxListView, {});
}

void GuildWarController::reqOpenGuildBattleBox(int boxId) {
    sendMsg(CS_OPEN_GUILD_BATTLE_BOX{boxId});
}

void GuildWarController::reqChallengeFoeGuild(const PlayerId& playerId, int level) {
    // Spares a request that the phase rules out. The level is passed on as given, so callers keep
    // it within 0 to 3.
    if (getModel().getGuildWarStatus() != GuildWarStatus::Fighting) return TipsController::get().showTips(kNotFighting);
    sendMsg(CS_CHALLENGE_FOE_GUILD{playerId, level});
}

void GuildWarController::onSCCrossGuildBattleState(const SC_CROSS_GUILD_BATTLE_STATE& packet) {
    // The battle info is fetched only if the model reports true for the new phase and time; the
    // red dot event is fired either way.
    if (getModel().updateGuildWarStateData(packet.state, packet.time)) reqGetGuildBattleInfo();
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

void GuildWarController::onSCGetGuildBattleInfo(const SC_GET_GUILD_BATTLE_INFO& packet) {
    // The model comes first, because listeners to the event read their data from it.
    getModel().updateGuildWarBattleInfo(packet);
    fireGlobalEvent(Event::GuildWarUpdateInfo);
    updateIconRed();
}

void GuildWarController::onSCGetMyGuildBattleInfo(const SC_GET_MY_GUILD_BATTLE_INFO& packet) {
    // Filled by position, so this order must match the fields of GuildWarRecordArgs.
    Game().UI.openUI(UI::GuildWarRecordView,
                     {packet.id, packet.formation, packet.hero_mapping_list, packet.record_list});
}

void GuildWarController::onSCGetGuildBattleLog(const SC_GET_GUILD_BATTLE_LOG& packet) {
    Game().UI.openUI(UI::GuildWarLogView, {packet.type, packet.list});
}

void GuildWarController::onSCChallengeFoeGuild(const SC_CHALLENGE_FOE_GUILD& packet) {
    // Asked for whatever the result: even a refusal can mean that the map on show is out of date.
    reqGetGuildBattleInfo();
    showRefusal(kChallengeRefusals, packet.result);
}

void GuildWarController::onSCOpenGuildBattleBox(const SC_OPEN_GUILD_BATTLE_BOX& packet) {
    // Refreshes the list after success and refusal alike. If the phase has moved on meanwhile, the
    // empty list opens instead.
    reqGetGuildBattleBox();
    showRefusal(kBoxRefusals, packet.result);
}

void GuildWarController::onSCRedList(const SC_RED_LIST& packet) {
    enum Sign { NewInGuildLog = 1, NewInOwnLog, HasBoxes, HasNoBoxes };
    GuildWarModel& war = getModel();
    for (const int sign : packet.ids) {
        // The log signs only ever set a mark, and reqGetGuildBattleLog clears it. Boxes have a
        // sign for each direction: ids 1 and 4 mark the guild log and clear the boxes.
        if (sign == NewInGuildLog) war.setGuildWarRed(GuildWarNews::GuildLog, true);
        if (sign == NewInOwnLog) war.setGuildWarRed(GuildWarNews::OwnLog, true);
        if (sign == HasBoxes || sign == HasNoBoxes) war.setGuildWarRed(GuildWarNews::Boxes, sign == HasBoxes);
    }
    fireGlobalEvent(Event::GuildWarUpdateLogRed);
    updateIconRed();
    // A new log entry means that there was an attack, so towers and stars may have changed. One
    // request is enough, even if both signs came; box signs alone need none.
    if (contains(packet.ids, NewInGuildLog) || contains(packet.ids, NewInOwnLog)) reqGetGuildBattleInfo();
}
