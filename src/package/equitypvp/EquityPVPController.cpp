/*
 * Connects the contest's server packets with its model, its screens and the red dot on the main
 * UI. Handlers put a packet into the model first and fire events afterwards, so listeners read the
 * new state. A challenge runs from the check of the defence teams, through a purchase if no free
 * attempt is left, to a match request, whose answer opens the opponent's screen and starts the
 * countdown. Two loop timers live here, one for that countdown and one that waits for the turn of
 * the day.
 */
#include "package/equitypvp/EquityPVPController.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPProtocol.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

namespace {

using namespace EquityPVPDefine;

constexpr TextId kTeamIsEmpty{609076}, kNoChallengesLeft{56002};
constexpr TextId kAskToBuy{774}, kBought{612023};
constexpr int kDiamondIcon = 3;
constexpr int kRunning = 1, kFound = 1, kCountsOnly = 2;
// The hour of server time at which refreshStateTimer stops waiting.
constexpr int kDayTurn = 5;

void refreshRedDot() {
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_EquityPvp});
}

}  // namespace

void EquityPVPController::registerSocketHandler() {
    handle<SC_GET_ALL_PEOPLE_COMPETITION_STATE>([this](const SC_GET_ALL_PEOPLE_COMPETITION_STATE& packet) {
        logInfo("onSCGetAllPeopleCompetitionState{}", packet.state);
        getModel().updateState(packet.state, packet.endTime);
        fireGlobalEvent(Event::MainUI_Update_Func);
    });
    handle<SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO>([this](const SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO& info) {
        logInfo("onSCGetPlayerAllPeopleCompetitionInfo");
        // The model reports whether the player has risen while it takes in the packet, and onInfo
        // passes that on to the listeners.
        onInfo(getModel().updatePanelInfo(info));
        refreshRedDot();
    });
    handle<SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO>(
        [this](const SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO& info) { onInfo(getModel().updateScoreInfo(info)); });
    handle<SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO>(
        [](const SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO& packet) { Game().UI.openUI(UI::EquityPvpStepRank, packet); });
    handle<SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE>([](const SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE& packet) {
        // An unchanged score opens no screen.
        if (packet.newScore != packet.oldScore) Game().UI.openUI(UI::EquityPvpScoreChangeView, packet);
    });
    handle<SC_PLAYER_ALL_PEOPLE_COMPETITION_LOG>([](const SC_PLAYER_ALL_PEOPLE_COMPETITION_LOG& packet) {
        // The packet is const, so a copy is sorted.
        std::vector<EquityBattleRecord> records = packet.records;
        sortByDescending(records, [](const EquityBattleRecord& record) {
            // The ids are digits in a string, so the length is compared first. By text alone \"9\"
            // would rank above \"10\"; with the sizes 1 and 2 in front, \"10\" comes first in the
            // descending order.
            return std::pair(record.battle_id.value.size(), record.battle_id.value);
        });
        Game().UI.openUI(UI::EquityPvpRecrod, {records});
    });
    handle<SC_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD>(
        [this](const SC_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD& packet) {
            // A refusal leaves the model as it is, yet the event and the red dot below follow in
            // either case.
            if (packet.result == kSuccess) getModel().updateAwardInfo(packet.dan);
            fireGlobalEvent(Event::UpdateEquityAwardInfo);
            refreshRedDot();
        });
    handle<SC_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO>([this](const SC_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO& packet) {
        logInfo("onSCGetPeopelCompetitionDanAwardInfo");
        getModel().updateDanAwardIndex(packet.dans);
    });
    handle<SC_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE>(
        [this](const SC_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE& packet) {
            getModel().setMyRank(packet.rank);
            fireGlobalEvent(Event::UpdateEquityRankInfo);
        });
    handle<SC_PLAYER_PEOPLE_COMPETITION_BATTLE_RED>(
        [this](const SC_PLAYER_PEOPLE_COMPETITION_BATTLE_RED&) { getModel().setNewRecord(true); });
    ignore<SC_ALL_PEOPLE_COMPETITION_CHALLENGE>();
    handle(&EquityPVPController::onSCAllPeopleCompetitionMatch, &EquityPVPController::onSCPeopleCompetitionBuyCount);
}

void EquityPVPController::reconnect() {
    getModel().reset();
}

void EquityPVPController::backLogin() {
    BaseController::backLogin();
    _isSearching = false;
    _matchTime = 0;
    _matchTimer = _dayTimer = 0;
}

void EquityPVPController::openEquityPvpView() {
    if (getModel().getState() != kRunning) return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::EquityPvpView);
}

void EquityPVPController::openEquityPvpBattleResult(const Ref<VideoVsRecord>& record) {
    // A null record opens nothing.
    if (record) Game().UI.openUI(UI::EquityPvpBattleResult, {record});
}

EquityArtifactLevels EquityPVPController::getCupEquityArtifactInfo() const {
    const auto dan = getModel().getDanCfg();
    // Without a dan row both levels are 0.
    return dan ? EquityArtifactLevels{dan->artifact_lvl, dan->artifact_refine_lv} : EquityArtifactLevels{};
}

int EquityPVPController::getArtifactLv() const {
    return getCupEquityArtifactInfo().level;
}

int EquityPVPController::getCurEquityArtifactSkillLv() const {
    const auto dan = getModel().getDanCfg();
    return dan ? dan->artifact_skill_lv : 0;
}

std::vector<Formation_Type> EquityPVPController::getFormationList(FormatType kind) const {
    using enum Formation_Tab_Type;
    // Any kind other than Atk gets the defence teams. The number of teams comes from the model.
    return FormationDefine::getTeamList(kind == FormatType::Atk ? EquityPVPAtk : EquityPVPDef, getModel().getTeamNum());
}

bool EquityPVPController::checkFormatNum() const {
    const std::vector<Formation_Type> teams = getFormationList(FormatType::Def);
    // A team that was never set up counts as empty, just like one without heroes. The check stops
    // at the first such team, and the toast names the number of teams required.
    const bool areSet = std::ranges::all_of(teams, [](Formation_Type type) {
        const Ref<FormationVo> team = FormationController::get().getModel().getFormationByType(type);
        return team && !team->getIsEmpty();
    });
    if (!areSet) TipsController::get().showTips(kTeamIsEmpty, teams.size());
    return areSet;
}

// Challenges.

bool EquityPVPController::challenge() {
    // True without sending anything, since false is kept for an empty defence team. Running out of
    // challenges also ends in true, after a toast.
    if (!getModel().hasInfo()) return true;
    if (!checkFormatNum()) return false;
    if (getModel().getChallengeCount() > 0)
        reqEquityCompetitionMatch(MatchType::New);
    else if (getModel().getBuyCount() > 0)
        offerPurchase(whileAlive([this] {
            // The teams are checked again, because they may have changed while the purchase was
            // under way.
            if (checkFormatNum()) reqEquityCompetitionMatch(MatchType::New);
        }));
    else
        TipsController::get().showTips(kNoChallengesLeft);
    return true;
}

void EquityPVPController::buyChallenge() {
    offerPurchase({});
}

void EquityPVPController::offerPurchase(const Callback<>& next) {
    const Amount price = getModel().getBuyPrice();
    // Holds a copy of next, because the question is answered after this method has returned.
    const auto buy = [this, next] {
        // The purchase begins before the message leaves, so the answer finds it with its
        // continuation in place.
        _purchase.begin(next);
        sendMsg(CS_PEOPLE_COMPETITION_BUY_COUNT{});
    };
    // The callback uses this controller, hence the guard for its lifetime. The price in the
    // question and the price checked are the same value, read once.
    askForDiamonds(price, whileAlive(buy),
                   {.question = lang(kAskToBuy, PathUtil::getItemIconPath(kDiamondIcon), price),
                    .onShort = CommonText::kNotEnoughDiamonds});
}

void EquityPVPController::onSCPeopleCompetitionBuyCount(const SC_PEOPLE_COMPETITION_BUY_COUNT& packet) {
    const bool hasBought = packet.result == kSuccess;
    if (hasBought) TipsController::get().showTips(kBought);
    // An answer can bring new counts without a purchase. They are stored then too, but the
    // purchase below ends as not made and no toast appears.
    if (hasBought || packet.result == kCountsOnly) {
        getModel().updateChallengeTimes(packet.challengeCount, packet.buyCount);
        refreshStateTimer();
    }
    // Runs for every result, so a refused purchase does not stay open. The counts are already in
    // the model at this point.
    _purchase.end(hasBought);
    fireGlobalEvent(Event::UpdateEquityChallengeInfo);
    refreshRedDot();
}

void EquityPVPController::onInfo(bool hasRisen) {
    fireGlobalEvent(Event::UpdateEquityPvpInfo, {hasRisen});
}

void EquityPVPController::onSCAllPeopleCompetitionMatch(const SC_ALL_PEOPLE_COMPETITION_MATCH& packet) {
    // The opponent's screen attacks by itself in the end, so nobody comes to it without a search.
    if (!std::exchange(_isSearching, false)) return;
    EquityMatch match{.isFound = packet.result == kFound,
                      .rematches = packet.count,
                      .candidates = packet.candidates,
                      .enemyScore = packet.enemyScore,
                      .enemyId = packet.enemyid,
                      .teams = {{packet.power1, packet.type1, packet.heroes1}}};
    // The first team is always listed, the others only with a power above 0. A third team without
    // a second one would move up to the second place.
    if (packet.power2 > 0) match.teams.push_back({packet.power2, packet.type2, packet.heroes2});
    if (packet.power3 > 0) match.teams.push_back({packet.power3, packet.type3, packet.heroes3});
    // The count goes on from the time the server gives. This is set before the timer starts, and a
    // timer that already runs continues from the new value.
    _matchTime = packet.matchTime;
    // Has to read the match before it is moved into the model on the next line.
    if (_matchTime < MatchTime && match.isFound) starBattleCount();
    getModel().setMatchInfo(std::move(match));
    Game().UI.openUI(UI::EquityPvpMatchView);
    fireGlobalEvent(Event::EquityPvpMatchBegin);
}

void EquityPVPController::starBattleCount() {
    // A second timer would raise the same counter twice per tick.
    if (_matchTimer != 0) return;
    _matchTimer = TimerManager::get().addLoopTimer(whileAlive([this] { countMatchTime(); }), 1);
}

void EquityPVPController::countMatchTime() {
    // The event still fires on the tick that stops the timer, so listeners see one value above the
    // limit. With a limit of 10 they get 10 and then 11, and nothing after it.
    if (++_matchTime > MatchTime) killBattleCount();
    fireGlobalEvent(Event::EquityPvpBattleBeginCount, _matchTime);
}

void EquityPVPController::killBattleCount() {
    // Setting the id back to 0 is what allows starBattleCount to start a new timer.
    TimerManager::get().removeLoopTimer(std::exchange(_matchTimer, 0));
}

void EquityPVPController::refreshStateTimer() {
    // Before the turn a timer calls this method again on each tick. At 4:59 it keeps waiting; from
    // 5:00 on the timer is removed and the red dot refreshed. A call later in the day goes
    // straight to the refresh.
    if (TimeUtil::getTimeYMDHM(serverTime()).hour >= kDayTurn) {
        TimerManager::get().removeLoopTimer(std::exchange(_dayTimer, 0));
        return refreshRedDot();
    }
    // Each tick comes through here as well, so the check for 0 keeps the ticks from adding further
    // timers.
    if (_dayTimer == 0) _dayTimer = TimerManager::get().addLoopTimer(whileAlive([this] { refreshStateTimer(); }), 1);
}

// Requests.

void EquityPVPController::reqEquityCompetitionInfo() {
    logInfo("reqEquityCompetitionInfo");
    sendMsg(CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO{});
}

// The answer opens the rank screen of that dan directly, without passing through the model.
void EquityPVPController::reqEquityCompetitionDanInfo(int dan) {
    sendMsg(CS_GET_ALL_PEOPLE_COMPETITION_DAN_INFO{dan});
}

void EquityPVPController::reqEquityCompetitionMatch(MatchType matchType) {
    logInfo("reqEquityCompetitionMatch");
    // Set before sending, because onSCAllPeopleCompetitionMatch drops an answer that finds no
    // search.
    _isSearching = true;
    sendMsg(CS_ALL_PEOPLE_COMPETITION_MATCH{matchType});
}

// The answer opens the list of records, newest id first.
void EquityPVPController::reqEquityCompetitionLog() {
    sendMsg(CS_PLAYER_ALL_PEOPLE_COMPETITION_LOG{});
}

// The award is marked in the model when the server confirms it, not here.
void EquityPVPController::reqEquityCompetitionDanAward(int dan) {
    sendMsg(CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD{dan});
}

void EquityPVPController::reqPeopleAwardInfo() {
    sendMsg(CS_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO{.awardInfoKind = 1, .awardInfoValue = 0});
}

// The answer stores the rank in the model and then fires UpdateEquityRankInfo.
void EquityPVPController::reqPeopleRankRate() {
    logInfo("reqPeopleRankRate--------->");
    sendMsg(CS_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE{});
}

void EquityPVPController::reqEquityPvpVideoDetail(const BattleId& battleNum) {
    sendMsg(CS_GET_PEOPLE_COMPETITION_VIDEO_DETAILS{battleNum});
}
