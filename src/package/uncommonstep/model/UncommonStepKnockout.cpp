/*
 * Keeps the knockout's stage, round and times, and words them for the screens. A server update
 * enters through updateChampionStage, which stores it and has refreshActivityState turn the stage
 * into a State with a begin, an end and a timestamp. The two title methods read only what was
 * derived there, so they are right only after that step. Events tell the screens to read again,
 * and an invitation dialog follows when a new round opens for guessing.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

// The knockout of the king tier's best, on the last day of a season.

using namespace ChampionDefine;
using TimeUtil::kDay, TimeUtil::kHour, TimeUtil::kMinute;

namespace {

constexpr TextId kRound{608620}, kRoundNumber{37028};
constexpr TextId kNextOn{608614}, kIsOver{608613}, kIsDrawn{608631}, kBeginsIn{608605};
constexpr TextId kInvitation{608608}, kGoThere{37010};
constexpr ParamId<ItemCounts> kGuessAwards{406};

/// Later rounds have no number.
constexpr int kLastNumberedRound = 6;
/// From here on the bracket has its second kind of groups.
constexpr int kFirstRoundOfTop32 = 4;

// Times of the knockout's day.
constexpr Seconds kDrawn = 30 * kMinute;
// Both are offsets from the start of the day; refreshActivityState adds them to _beginTime.
constexpr Seconds kBegin = 20 * kHour + 5 * kMinute, kEnd = 20 * kHour + 40 * kMinute;
// Repeats kBegin as text, 20 hours and 5 minutes, so the two have to be changed together.
constexpr auto kBeginText = "20:05";

}  // namespace

// The stage is stored with each update, but the round and its timestamp only when hasNewRound
// reports news.
void UncommonStepModel::updateChampionStage(const SC_ZZ_CHAMPION_STAGE_INFO& update) {
    using enum UncommonChampionGroupType;
    _stage.stage = update.stage;
    const bool isNews = hasNewRound(update);
    if (isNews) {
        if (update.round != _stage.round) {
            UncommonStepController& controller = UncommonStepController::get();
            // An id of 0 means the group is still unknown, so it is asked for only then. A new
            // round 3 asks for the Top128 group at most, a new round 4 for the Top32 group as
            // well.
            if (getMyGroupId(Top128) == 0) controller.reqGetSelfGroup(Top128);
            if (getMyGroupId(Top32) == 0 && update.round >= kFirstRoundOfTop32) controller.reqGetSelfGroup(Top32);
        }
        _stage.round = update.round;
        _stage.stage_timestamp = update.stage_timestamp;
    }
    // Goes out before the state and times are derived. refreshActivityState sends the same event
    // again once they are set, that time without the invite sign.
    fireGlobalEvent(Event::KingUncommon_Champion_Update_Info, {.isInviteSign = isNews});
    refreshActivityState(update.stage, update.timestamp);
    // Comes last, and only for news: a further update within the same guessing round must not open
    // the dialog again.
    if (isNews && update.stage == Stage::GUESS) inviteToGuess();
}

// dayEnd closes the knockout's day, so the day begins one kDay earlier and the fixed hours count
// from there. Prepare points at 20:05, Match at 00:30 and Doing at 20:40 of that day.
void UncommonStepModel::refreshActivityState(Stage stage, Timestamp dayEnd) {
    _beginTime = dayEnd - kDay;
    // Both times start as the day's end; a case below overrides only what differs, and
    // ACTIVITY_END keeps both.
    _timestamp = _endTime = dayEnd;
    switch (stage) {
        case Stage::ACTIVITY_PREPARE:
            _state = State::Prepare;
            _timestamp = _beginTime + kBegin;
            break;
        case Stage::ACTIVITY_END: _state = State::Close; break;
        // The names cross here: Stage::Close becomes State::Not, while State::Close stands for
        // ACTIVITY_END.
        case Stage::Close:
            _state = State::Not;
            _endTime = _beginTime + kBegin;
            break;
        case Stage::ACTIVITY_MATCH:
            _state = State::Match;
            _timestamp = _beginTime + kDrawn;
            break;
        // Every stage not named above lands here, GUESS among them.
        default:
            _state = State::Doing;
            _timestamp = _beginTime + kEnd;
            break;
    }
    fireGlobalEvent(Event::KingUncommon_Champion_Update_Info);
    fireGlobalEvent(Event::MainUI_Update_Func);
}

// Gives up silently while the function is locked, a guide runs, or the match view or a battle is
// open. Nothing is queued, so that round's invitation is then dropped.
void UncommonStepModel::inviteToGuess() const {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_Champion) || GuideController::get().isGuiding()) return;
    if (Game().UI.getIsOpenUI(UI::UncommonChamptionMatchView) || Game().UI.getIsOpenUI(UI::BattleScene)) return;
    ChampionController::get().openActivitySignView(
        {.content = lang(kInvitation),
         .rewardList = ConfigManager::getSystemParam(kGuessAwards),
         .okBtnStr = lang(kGoThere),
         .okFunc = detached([] {
             BattleController::get().closeBattleScene();
             // Dialogs would cover the hall.
             Game().UI.closeAllDialogOpenUI({UI::UncommonChamptionMatchView, UI::UncommonBarrageView});
             UncommonStepController::get().openKingUncommonStep();
         })});
}

void UncommonStepModel::updateMyGuessCoin(const SC_GET_MY_ZZ_GUESS_COIN& coins) {
    _coins = coins;
    fireGlobalEvent(Event::KingUncommon_Champion_Update_Coin);
}

int UncommonStepModel::getMyGroupId(UncommonChampionGroupType type) const {
    return getOr(_myGroupId, type);
}

// Ignores the round and gives the same text for each; getMatchTitle appends the number.
std::string UncommonStepModel::getRoundName(int) const {
    return lang(kRound);
}

// Doing leaves the switch and gets the round's name: round 6 is shown with its number, round 7
// without.
std::string UncommonStepModel::getMatchTitle() const {
    switch (getState()) {
        case State::Not:
        case State::Prepare: return lang(kNextOn, TimeUtil::getMDByTime11(getBeginTime()));
        case State::Close: return lang(kIsOver);
        case State::Match: return lang(kIsDrawn);
        default: break;
    }
    const std::string name = getRoundName(getRound());
    return getRound() <= kLastNumberedRound ? name + lang(kRoundNumber, getRound()) : name;
}

// Match counts down to the state's change, while Doing counts down the current stage instead.
// Close has no second line, hence the empty string.
std::string UncommonStepModel::getStageTitle() const {
    switch (getState()) {
        case State::Not:
        case State::Prepare: return lang(kBeginsIn, getStateCountdown(), kBeginText);
        case State::Close: return "";
        case State::Match: return getStateCountdown();
        default: return getStageCountdown();
    }
}
