/*
 * Keeps the last schedule and coins that the server sent and turns them into the titles shown in
 * the hall. Each packet is written into the stored copy first and announced by a global event
 * afterwards, so listeners that read the model back see the new values. The titles are worked out
 * from that copy at each call.
 */
#include "package/champion/model/ChampionModel.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/mainUI/MainUIEvents.h"

using namespace ChampionDefine;

namespace {

constexpr TextId kScoredRound{37081};
constexpr std::array kKnockoutRounds{TextId{37082}, TextId{37083}, TextId{37084}, TextId{37085}, TextId{37086}};
constexpr TextId kRoundNumber{37028};
constexpr TextId kNextOn{37080}, kIsOver{37079}, kBeginsIn{37078};
constexpr TextId kStateNot{37077}, kStatePrepare{37076}, kStateClose{37075}, kStateDoing{37074};

}  // namespace

void ChampionModel::paraseChampionBaseInfo(const SC_GET_CHAMPION_BASE_INFO& info) {
    _info = info;
    fireGlobalEvent(Event::Champion_Update_Info);
    fireGlobalEvent(Event::MainUI_Update_Func);
}

void ChampionModel::updateChampionState(const SC_UPDATE_CHAMPION_STATE& update) {
    _info.state = update.state;
    _info.timestamp = update.timestamp;
    _info.begin_time = update.begin_time;
    _info.end_time = update.end_time;
    fireGlobalEvent(Event::Champion_Update_Info);
    // The state decides whether the main screen shows the entry, so that screen is told as well. A
    // change of stage leaves the state alone and does without this.
    fireGlobalEvent(Event::MainUI_Update_Func);
}

void ChampionModel::udateChampionStage(const SC_UPDATE_CHAMPION_STAGE& update) {
    _info.stage = update.stage;
    // GUESS with round 0 and time 0 is no news; copying those zeros would wipe out the running
    // round and its countdown.
    const bool isNews = hasNewRound(update);
    if (isNews) {
        _info.round = update.round;
        _info.stage_timestamp = update.stage_timestamp;
    }
    fireGlobalEvent(Event::Champion_Update_Info, {.isInviteSign = isNews});
    // Comes after the event, so the pages have been told of the new stage before the player is led
    // to them.
    if (isNews && update.stage == Stage::GUESS) ChampionController::get().inviteToGuess();
}

void ChampionModel::updateMyGuessCoin(const SC_GET_MY_GUESS_COIN& coins) {
    _coins = coins;
    fireGlobalEvent(Event::Champion_Update_Coin);
}

void ChampionModel::setWorshipCount(const PlayerId& playerId, Amount count) {
    // A player outside the hall is not found, and the count is dropped.
    if (ChampionHallEntry* entry = findBy(_info.rank_list, &ChampionHallEntry::player_id, playerId))
        entry->worship_count = count;
}

std::string ChampionModel::getRoundName(int round) const {
    if (round > kLastRound) return "";
    // Round 9 takes index 9 - 7 = 2, the third knockout name. Five names cover rounds 7 to 11, and
    // the check above keeps the index within them.
    return lang(round < kFirstKnockoutRound ? kScoredRound : kKnockoutRounds.at(round - kFirstKnockoutRound));
}

std::string ChampionModel::getMatchTitle() const {
    switch (getState()) {
        case State::Not:
        case State::Prepare: return lang(kNextOn, TimeUtil::getMDByTime11(getEndTime()));
        case State::Close: return lang(kIsOver);
        default: break;
    }
    const std::string name = getRoundName(getRound());
    // The scored rounds share one name, so the number is added to tell them apart.
    return getRound() < kFirstKnockoutRound ? name + lang(kRoundNumber, getRound()) : name;
}

std::string ChampionModel::getStageTitle() const {
    switch (getState()) {
        case State::Not:
        case State::Prepare: return lang(kBeginsIn, getStateCountdown());
        case State::Close: return "";
        default: return getStageCountdown();
    }
}

std::string ChampionModel::getStateTitle() const {
    switch (getState()) {
        case State::Not: return lang(kStateNot);
        case State::Prepare: return lang(kStatePrepare, getRoundName(getRound()));
        case State::Close: return lang(kStateClose);
        default: return lang(kStateDoing, getRoundName(getRound()));
    }
}
