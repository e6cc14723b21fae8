/*
 * Holds what the server last told about the season, the king tier and the course, and answers
 * questions about it with the help of config tables. Setters compare values before and after
 * storing, so that some events go out only on a real change. The matched fight has a life of its
 * own: beginSearch starts a countdown, setMatchPlayerInfo brings the opponent and corrects the
 * time left, and tickFightEnd asks for the battle at zero if an opponent is there. Both timer and
 * opponent are dropped through clearMatchPlayerInfo.
 */
#include "package/uncommonstep/model/UncommonStepModel.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/global/KingData.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepParams.h"
#include "platform/device/KeyValueStore.h"

using namespace UncommonStepDefine;
using TimeUtil::kDay;

namespace {

constexpr TextId kUpDaysLeft{31003}, kSeasonLeft{31010};
/// The course's goals, and the two lists of season tasks.
constexpr int kCourseTasks = 1;
constexpr std::array kSeasonTasks{2, 3};

// The player's id is part of the key, so two accounts on one device keep separate choices.
std::string skipKey() {
    return KingData::get().getPlayerId().value + "uncommonmatchState";
}

// Levels above the table use its last row: with 5 rows, level 9 is looked up as 4. This relies on
// rows numbered from 0 without gaps. An empty table looks for -1, finds nothing and gives 0.
int limitOf(const std::vector<VipPurchases>& rows, int vip) {
    const VipPurchases* row = findBy(rows, &VipPurchases::vip, std::min<int>(vip, static_cast<int>(rows.size()) - 1));
    return row ? row->limit : 0;
}

std::vector<TaskVo> tasksOf(int list) {
    return TaskController::get().getModel().getSpecificTaskList(TaskType::UncommonHistory, list);
}

// Completed means done but not yet claimed; a claimed task is Committed and does not count.
bool hasCompleted(const std::vector<TaskVo>& tasks) {
    return findBy(tasks, &TaskVo::state, TaskState::Completed) != nullptr;
}

}  // namespace

void UncommonStepModel::initeDataWithoutChampion() {
    _season = {};
    _king = {};
    _timeWait = 0;
    // Also stops the countdown, which could otherwise ask for a battle after the season's data is
    // gone.
    clearMatchPlayerInfo();
}

// The regular season.

void UncommonStepModel::uncommonStepSeasonInfo(const SC_GET_CFDWS_REGULAR_SEASON_INFO& info) {
    // Both old values must be read before _season is replaced. The red event then fires only if
    // the count passed between zero and more, or the reward state changed: from 3 challenges to 2
    // it stays quiet, from 1 to 0 it fires.
    const bool wasRed = getChllangeCount() > 0;
    const DanRewardState reward = getRewardState();
    _season = info;
    fireGlobalEvent(Event::UpdateSeasonData);
    if (reward != getRewardState() || wasRed != getChllangeCount() > 0) fireGlobalEvent(Event::UpdateUncommonStepRed);
}

void UncommonStepModel::updateBuyCount(int challenges, int bought) {
    const bool wasRed = getChllangeCount() > 0;
    _season.challenge_count = challenges;
    _season.buy_count = bought;
    fireGlobalEvent(Event::UpdateUncommonStepBuyCount);
    if (wasRed != challenges > 0) fireGlobalEvent(Event::UpdateUncommonStepRed);
}

// Without an argument the player's own area is meant; an area missing from the table gives an
// empty name.
std::string UncommonStepModel::getAreaName(std::optional<int> area) const {
    const auto row = ConfigManager::getDanAreaCfg(area.value_or(getArea()));
    return row ? lang(row->name) : "";
}

// The season has two parts: up to and including the end of SEASON_UP_DAY the first text counts to
// that moment, afterwards the second counts to the end of SEASON_TOTAL_DAY.
std::string UncommonStepModel::getOffTimeStr() const {
    const Timestamp upEnd = _season.begin_time + SEASON_UP_DAY * kDay;
    if (serverTime() <= upEnd) return lang(kUpDaysLeft, TimeUtil::getTimeInShow(upEnd - serverTime()));
    const Timestamp end = _season.begin_time + SEASON_TOTAL_DAY * kDay;
    return lang(kSeasonLeft, TimeUtil::getTimeInShow(secondsUntil(end)));
}

int UncommonStepModel::getMaxChllangeCount() const {
    return ConfigManager::getSystemParam(SeasonParam::kFreeChallenges);
}

int UncommonStepModel::getResidueBuyCount() const {
    return ConfigManager::getSystemParam(SeasonParam::kMostPurchases) - getBuyCount();
}

// Finds the row by the purchases already made, leaping over the third: 0 and 1 bought read rows 0
// and 1, while 2 and 3 read rows 3 and 4.
int UncommonStepModel::getBuyTimeNeedMoney() const {
    // The third row has the limit of the second, and so no price of its own.
    const int row = getBuyCount() < 2 ? getBuyCount() : getBuyCount() + 1;
    // The row's limit serves as the number of the purchase, counted from 1, while prices are
    // indexed from 0: a limit of 3 reads the price at index 2.
    const int purchase = atOr(ConfigManager::getSystemParam(SeasonParam::kPurchases), row).limit;
    return atOr(ConfigManager::getSystemParam(SeasonParam::kPrices), purchase - 1);
}

// Takes the first row whose limit exceeds the purchases made, which is the lowest level only while
// the rows rise by VIP. With limits 1, 2, 2, 3 and 2 bought, the fourth row answers.
std::optional<int> UncommonStepModel::findBuyingVip() const {
    const auto rows = ConfigManager::getSystemParam(SeasonParam::kPurchases);
    const VipPurchases* row = findIf(rows, [this](const VipPurchases& entry) { return entry.limit > getBuyCount(); });
    return row ? std::optional(row->vip) : std::nullopt;
}

// uncommonStepSeasonInfo watches the same two conditions to announce a change, so a new one
// belongs in both places.
bool UncommonStepModel::isShowUncommonStepRed() const {
    return getChllangeCount() > 0 || getRewardState() == DanRewardState::Claimable;
}

// The matched fight.

void UncommonStepModel::beginSearch() {
    // Both resets must precede the start: startFightEndTimer goes on with any time left over, and
    // subtracts _timeWait when it works out a fresh one.
    clearMatchPlayerInfo();
    resetWaitTime();
    startFightEndTimer();
}

void UncommonStepModel::endSearch() {
    resetWaitTime();
    // With an opponent found, the countdown keeps running towards the fight; without one it stops
    // here.
    if (!_matchPlayer) clearMatchPlayerInfo();
}

void UncommonStepModel::setMatchPlayerInfo(const SC_CFDWS_REGULAR_SEASON_MATCH& match) {
    _timeWait = match.wait;
    if (match.players.empty()) return clearMatchPlayerInfo();
    _matchPlayer = match.players.front();
    // The time already waited comes off the allowance: an allowance of 30 with a wait of 12 leaves
    // 18.
    _fightEndTime = getFightAllowance() - match.wait;
    // A running timer picks up the corrected time at its next tick.
    if (_fightEndTimerID) return;
    // The search has ended without him.
    startFightEndTimer();
    // startFightEndTimer ticks once at once, and that tick may already have used up the time and
    // removed the timer. The opponent is announced only if a countdown remains.
    if (_fightEndTimerID) fireGlobalEvent(Event::SeasonOpponentCame);
}

void UncommonStepModel::clearMatchPlayerInfo() {
    _matchPlayer.reset();
    _fightEndTime = 0;
    removeFightEndTimer();
}

// The choice is read afresh with each call, but a countdown under way keeps its time until the
// next match message or a fresh start.
int UncommonStepModel::getFightAllowance() const {
    return isSkipSetFormation() ? MATCHING_FIGHT_END_TIME : MATCHING_FIGHT_END_LONG_TIME;
}

void UncommonStepModel::startFightEndTimer() {
    // Keeps a single timer alive; two would count the same time down twice as fast.
    removeFightEndTimer();
    if (_fightEndTime <= 0) _fightEndTime = getFightAllowance() - _timeWait;
    _fightEndTimerID = TimerManager::get().addTimer(whileAlive([this] { tickFightEnd(); }), 1);
    // The first tick must follow the storing of the id, so that it can remove the timer when no
    // time is left. It also counts: a start at 18 reports 17 straight away.
    tickFightEnd();
}

void UncommonStepModel::removeFightEndTimer() {
    // The id is zeroed as it is handed over, so a repeated call does nothing.
    if (_fightEndTimerID) TimerManager::get().removeTimer(std::exchange(_fightEndTimerID, 0));
}

void UncommonStepModel::tickFightEnd() {
    const int left = --_fightEndTime;
    fireGlobalEvent(Event::UpdateFightEndTimer, {left});
    if (left > 0) return;
    _fightEndTime = 0;
    // The timer goes before the battle is requested, so one countdown asks for one battle at most.
    // Without an opponent it simply runs out.
    removeFightEndTimer();
    if (_matchPlayer) BattleController::get().reqStartBattle(BATTLE_TYPE::UncommonStep);
}

bool UncommonStepModel::isSkipSetFormation() const {
    return KeyValueStore::get().getIntegerForKey(skipKey()) == 1;
}

void UncommonStepModel::setSkilFormatoinState(bool skips) {
    KeyValueStore::get().setIntegerForKey(skipKey(), skips);
}

// The king tier.

void UncommonStepModel::parseKingUncommonData(const SC_GET_PLAYER_ZZDWS_INFO& info) {
    // The red dot for challenges may change only while the knockout is in State::Not and the
    // player's dan suffices.
    _king.parseServerData(info, isKingUncommonFinalClose() && checkStageStage());
}

void UncommonStepModel::updataKingUncommonPlayerList(const SC_ZZDWS_REFRESH_CHALLENGE& update) {
    _king.updatePlayerList(update.players);
}

void UncommonStepModel::updataKingUncommonCount(int challenges, int bought) {
    const int before = _king.getBuyCount();
    _king.updateBattleTimes(challenges, bought);
    // A change in the challenges alone is not announced; only a different purchase count is.
    if (before != bought) fireGlobalEvent(Event::KingUncommonBuyFightTime);
}

int UncommonStepModel::getKingBuyLimit() const {
    return limitOf(ConfigManager::getSystemParam(SeasonParam::kKingPurchases), KingData::get().getVipLevel());
}

int UncommonStepModel::getKingBuyPrice() const {
    // Indexed directly by the purchases made, so none bought reads the first price; the regular
    // season's row lookup does not apply.
    return atOr(ConfigManager::getSystemParam(SeasonParam::kKingPrices), _king.getBuyCount());
}

bool UncommonStepModel::checkStageStage() const {
    return getDan() >= ConfigManager::getSystemParam(SeasonParam::kKingDan);
}

// The king days run from kKingDays before the season's end until one day before it; with 7 days,
// that is from 7 days to 1 day before. On the last day only getIsBattleState leads to KING, and it
// does so whatever the dan.
UncommonStepModel::MATCH_TYPE UncommonStepModel::getOpenUncommonState() const {
    const Timestamp end = _season.end_time, now = serverTime();
    const Timestamp opening = end - ConfigManager::getSystemParam(SeasonParam::kKingDays) * kDay;
    const bool isKingTime = opening < now && now <= end - kDay && checkStageStage();
    return isKingTime || getIsBattleState() ? MATCH_TYPE::KING : MATCH_TYPE::CONVENTION;
}

// Unlike getOpenUncommonState this ignores the dan and does not cut off the last day, as long as
// the knockout is in State::Not or getIsBattleState holds.
bool UncommonStepModel::isShowTask() const {
    const Timestamp opening = _season.end_time - ConfigManager::getSystemParam(SeasonParam::kKingDays) * kDay;
    return opening < serverTime() && (isKingUncommonFinalClose() || getIsBattleState());
}

// The paid course.

std::vector<TaskVo> UncommonStepModel::getCourseGoals() const {
    return sortedBy(tasksOf(kCourseTasks), &TaskVo::task_id);
}

std::vector<TaskVo> UncommonStepModel::getSeasonTasks() const {
    std::vector<TaskVo> tasks;
    for (const int list : kSeasonTasks)
        for (const TaskVo& task : tasksOf(list)) tasks.push_back(task);
    // False sorts before true: Completed gives (false, false), an unfinished task (true, false),
    // Committed (true, true), and the id settles ties. Tasks 5 Committed, 6 Incomplete and 7
    // Completed come out as 7, 6, 5.
    sortBy(tasks, [](const TaskVo& task) {
        return std::tuple(task.state != TaskState::Completed, task.state == TaskState::Committed, task.task_id);
    });
    return tasks;
}

bool UncommonStepModel::hasCourseAward() const {
    const std::vector<TaskVo> goals = tasksOf(kCourseTasks);
    // The paid award has a state of its own in the course, so it can still be open after the
    // task's own award was claimed. This reads _course unchecked and may run only behind the test
    // in the return below.
    const auto isPaidClaimable = [this](const TaskVo& task) {
        return task.state != TaskState::Incomplete && _course->getAwardState(task.task_id) == ITEM_AWARD_STATE::CanGet;
    };
    return hasCompleted(goals) || (_course && _course->is_bought && findIf(goals, isPaidClaimable));
}

bool UncommonStepModel::hasSeasonTaskAward() const {
    return findIf(kSeasonTasks, [](int list) { return hasCompleted(tasksOf(list)); }) != nullptr;
}
