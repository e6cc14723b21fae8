/*
 * Connects the championship's screens with the server. Requests go out as small messages, and the
 * answers come back through the handlers set up in registerSocketHandler. Lasting state goes into
 * the model, while match details, lists and groups are passed on as global events for whichever
 * screen listens, and some results open a screen directly. A screen therefore has to be listening
 * before it sends its request, as those event payloads are not kept here.
 */
#include "package/champion/ChampionController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/ui/InFront.h"
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideController.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

using namespace ChampionDefine;

namespace {

constexpr TextId kFighting{614405};
constexpr TextId kInvitation{37087}, kGoThere{37010};
constexpr TextId kBetPaid{37068}, kRoundNumber{37028};
constexpr TextId kWorshipRefused{37069}, kWorshipFailed{37070};
constexpr TextId kNoLikesLeft{13018};
constexpr ParamId<ItemCounts> kGuessAwards{131};
constexpr ParamId<RuleSections> kRules{138};

void onSCWorshipPlayer(const SC_WORSHIP_PLAYER& packet) {
    switch (packet.result) {
        case SC_WORSHIP_PLAYER::Done:
            // The model is updated before the event, so that listeners who read it find the new
            // count.
            ChampionController::get().getModel().setWorshipCount(packet.player_id, packet.worship_count);
            return fireGlobalEvent(Event::Champion_Update_Worship, {packet.player_id, packet.worship_count});
        case SC_WORSHIP_PLAYER::Refused: return TipsController::get().showTips(kWorshipRefused);
        case SC_WORSHIP_PLAYER::Unknown: return TipsController::get().showTips(kWorshipFailed);
        // Any other result is passed over without a word.
        default: break;
    }
}

void onSCGetTop32GroupInfo(const SC_GET_TOP_32_GROUP_INFO& packet) {
    // Each group comes in a list of its own, of which only the first element is used. The vector
    // always has four entries, which is why front() below needs no check.
    const std::vector<ChampionGroup> groups{atOr(packet.group1, 0), atOr(packet.group2, 0), atOr(packet.group3, 0),
                                            atOr(packet.group4, 0)};
    // The last value tells listeners that the first group has no matches in it; the other three
    // are not looked at.
    fireGlobalEvent(Event::Champion_Update_top32Info,
                    {packet.type, packet.guess_battle_num, groups, groups.front().group_vs_info.empty()});
}

void onSCGetTop4GroupInfo(const SC_GET_TOP_4_GROUP_INFO& packet) {
    fireGlobalEvent(Event::Champion_Update_top4Info, {packet.type, packet.guess_battle_num, atOr(packet.groups, 0)});
}

}  // namespace

// Must run before the first request, or its answer finds no handler. The first four packets change
// the model; the next three go through toMatchAnswer and out as events, each under its own name,
// so that a screen can tell which question was answered.
void ChampionController::registerSocketHandler() {
    handle<SC_GET_CHAMPION_BASE_INFO>([this](const auto& packet) { getModel().paraseChampionBaseInfo(packet); });
    handle<SC_UPDATE_CHAMPION_STATE>([this](const auto& packet) { getModel().updateChampionState(packet); });
    handle<SC_UPDATE_CHAMPION_STAGE>([this](const auto& packet) { getModel().udateChampionStage(packet); });
    handle<SC_GET_MY_GUESS_COIN>([this](const auto& packet) { getModel().updateMyGuessCoin(packet); });
    handle<SC_GET_MY_COMPETITION_INFO>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Update_MyMatchInfo, toMatchAnswer(packet)); });
    handle<SC_GET_MY_GUESS_VS_INFO>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Update_MyGuessInfo, toMatchAnswer(packet)); });
    handle<SC_GET_CHAMPION_VS_INFO>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Watch_Match, toMatchAnswer(packet)); });
    handle<SC_MY_CHAMPION_RESULT>([](const auto& packet) { Game().UI.openUI(UI::ChampionResultView, packet); });
    handle(&ChampionController::onSCGetChampionCoin, &ChampionController::onSCChampionTop3Result);
    handleWith(onSCWorshipPlayer, onSCGetTop32GroupInfo, onSCGetTop4GroupInfo);
    registerListHandlers();
    // The coins and the side come in a packet of their own.
    ignore<SC_CHAMPION_PLAYER_GUESS>();
}

// These lists are handed on just as they came, and the model keeps no copy.
void ChampionController::registerListHandlers() {
    handle<SC_GET_MY_CHAMPION_VS_LOG>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Match_Log, packet.log_list); });
    handle<SC_GET_MY_CHAMPION_GUESS_LOG>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Guess_Log, packet.log_list); });
    handle<SC_GET_CHAMPION_RANK>(
        [](const auto& packet) { fireGlobalEvent(Event::Champion_Rank_List, packet.rank_list); });
}

// Shows the coins that a bet has paid as a received item, under a title that names the round.
void ChampionController::onSCGetChampionCoin(const SC_GET_CHAMPION_COIN& packet) {
    std::string round = getModel().getRoundName(getModel().getRound());
    // Rounds up to and including kFirstKnockoutRound have their number added; later ones go by
    // name alone.
    if (packet.round <= kFirstKnockoutRound) round += lang(kRoundNumber, packet.round);
    PropsController::get().openGetItemView(0, ItemCounts{{Guess_Coin_Icon, packet.amount}},
                                           {.titleDes = lang(kBetPaid, round)});
}

void ChampionController::onSCChampionTop3Result(const SC_CHAMPION_TOP3_RESULT& packet) {
    // The guide keeps the screen from opening over it, but the event below is fired either way.
    if (!GuideController::get().isGuiding()) Game().UI.openUI(UI::ChampionTop3View, packet);
    // Only this kind of ranking is announced to listeners.
    if (packet.rankType == InfoType::UncommonStep) fireGlobalEvent(Event::Champion_Top3_Result);
}

// Empty outside the battle state, which tells the caller that there is nothing to report.
std::optional<FeatureState> ChampionController::getChampionState() const {
    if (!getModel().getIsBattleState()) return {};
    return FeatureState{FeatureState::Stage::CanAct, "", kFighting};
}

// Offers a way to the match hall, unless the feature is locked or the guide is running.
void ChampionController::inviteToGuess() {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_Champion) || GuideController::get().isGuiding()) return;
    // Someone already in the hall needs no invitation, but a battle scene open at the same time
    // means that they are not looking at it, so they are still asked.
    if (Game().UI.getIsOpenUI(UI::ChampionMatchView) && !Game().UI.getIsOpenUI(UI::BattleScene)) return;
    openActivitySignView({.content = lang(kInvitation),
                          .rewardList = ConfigManager::getSystemParam(kGuessAwards),
                          .okBtnStr = lang(kGoThere),
                          .okFunc = detached([] {
                              // The battle is closed first, then the dialogs, and the hall is
                              // opened last. The hall and the barrage are spared, so a hall that
                              // is already open is kept.
                              BattleController::get().closeBattleScene();
                              // Dialogs would cover the hall.
                              Game().UI.closeAllDialogOpenUI({UI::ChampionMatchView, UI::BarrageView});
                              // Goes through get() because the callback captures nothing, not even
                              // this controller.
                              ChampionController::get().openArenaChampionMatchView();
                          })});
}

// Unlike the plain openers below, this one goes through InFront, as it can be called while the
// hall is already open.
void ChampionController::openArenaChampionMatchView() {
    InFront::get().openOnce(UI::ChampionMatchView);
}

void ChampionController::openRules() {
    TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules);
}

void ChampionController::openChampionRankAwardView() {
    Game().UI.openUI(UI::ChampionRankAwardView);
}

void ChampionController::openArenaChanpionRankView() {
    Game().UI.openUI(UI::ArenaChampionRankView);
}

void ChampionController::openChampionMatchLogView() {
    Game().UI.openUI(UI::ChampionMatchLogView);
}

void ChampionController::openBarrageView() {
    Game().UI.openUI(UI::BarrageView);
}

void ChampionController::closeBarrageView() {
    Game().UI.closeUI(UI::BarrageView);
}

// The report travels with the call as the screen's argument, so the caller must have it at hand;
// nothing is requested here.
void ChampionController::openChampionReportView(const ChampionReport& report) {
    Game().UI.openUI(UI::ChampionReportView, report);
}

void ChampionController::openChampionGuessBetView(const ChampionGuessBetArgs& args) {
    Game().UI.openUI(UI::ChampionGuessBetView, args);
}

void ChampionController::openChampionGuessLogView(InfoType infoType) {
    Game().UI.openUI(UI::ChampionGuessLogView, infoType);
}

void ChampionController::openActivitySignView(const ActivitySignArgs& args) {
    Game().UI.openUI(UI::ActivitySignView, args);
}

void ChampionController::openBarrageEditView(InfoType infoType) {
    Game().UI.openUI(UI::BarrageEditView, infoType);
}

// As with the other requests, this returns at once; the result reaches the model through the
// handler for SC_GET_CHAMPION_BASE_INFO.
void ChampionController::reqChampionBaseInfo() {
    sendMsg(CS_GET_CHAMPION_BASE_INFO{});
}

// The answer is fired as Champion_Update_MyMatchInfo.
void ChampionController::reqMyCompetitionInfo(RequestType type) {
    sendMsg(CS_GET_MY_COMPETITION_INFO{type});
}

void ChampionController::reqMyGuessInfo(RequestType type) {
    sendMsg(CS_GET_MY_GUESS_VS_INFO{type});
}

void ChampionController::reqMyGuessCoin() {
    sendMsg(CS_GET_MY_GUESS_COIN{});
}

void ChampionController::reqTop32Info(RequestType type) {
    sendMsg(CS_GET_TOP_32_GROUP_INFO{type});
}

void ChampionController::reqTop4Info(RequestType type) {
    sendMsg(CS_GET_TOP_4_GROUP_INFO{type});
}

// The answer is fired as Champion_Watch_Match, apart from the player's own matches and guesses.
void ChampionController::reqChampionVsInfo(RequestType type, int battleNumber) {
    sendMsg(CS_GET_CHAMPION_VS_INFO{type, battleNumber});
}

void ChampionController::reqChampionVsLog() {
    sendMsg(CS_GET_MY_CHAMPION_VS_LOG{});
}

void ChampionController::reqChampionGuessLog() {
    sendMsg(CS_GET_MY_CHAMPION_GUESS_LOG{});
}

// Sends the bet as given, with no check of the amount or of the coins held, so callers must do
// that first. The direct reply is ignored by registerSocketHandler.
void ChampionController::reqChampionPlayGuess(int battleNumber, Amount amount, const PlayerId& playerId) {
    sendMsg(CS_CHAMPION_PLAYER_GUESS{battleNumber, amount, playerId});
}

void ChampionController::reqChampionRank() {
    sendMsg(CS_GET_CHAMPION_RANK{});
}

// Worship draws on the arena's likes. When their number is not known, nothing happens; at 0 a
// toast explains; from 1 up the request is sent. The number is not lowered here, and the new
// worship count comes with onSCWorshipPlayer.
void ChampionController::reqWorshipPlayer(const PlayerId& playerId) {
    const std::optional<int> likesLeft = ArenaController::get().getModel().getRemainLikeTimes();
    if (!likesLeft) return;
    if (*likesLeft <= 0) return TipsController::get().showTips(kNoLikesLeft);
    sendMsg(CS_WORSHIP_PLAYER{playerId});
}

void ChampionController::reqGetGuessPlayerHeroInfo(const PlayerId& playerId, int heroTid) {
    sendMsg(CS_GET_GUESS_PLAYER_HERO_INFO{playerId, heroTid});
}

// Reports are fetched by the battle controller, so no championship message is sent.
void ChampionController::reqChampionReport(const BattleId& battleId) {
    BattleController::get().reqBattleElement(BattleDefine::Battle_Report_Type1, battleId);
}
