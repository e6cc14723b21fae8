/*
 * Keeps what the server reports about the score arena and answers the views' questions about it.
 * Each parse method changes the state first and then fires its event, so that listeners read the
 * new values. Whatever hasn't been reported yet is an empty optional or an empty list. The red dot
 * is derived on demand from the records, the awards and the free challenges, and isn't stored.
 */
#include "package/arena/model/ArenaModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/arena/ArenaEvents.h"
#include "package/battle/model/BattleDefine.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/HeroOtherVo.h"

using ArenaDefine::ChallengeResult;

void ArenaModel::parseArenaInfo(const SC_ARENA_INFO& info) {
    _info = info;
    // Ascending by fight, which puts the weakest opponent first. A later list update replaces the
    // opponents and has to sort them again.
    sortBy(_info->challengeList, &ArenaPlayerInfoVo::player_fight);
    fireGlobalEvent(Event::ARENA_INFO_UPDATE);
}

void ArenaModel::parseArenaTimesUpdate(const SC_ARENA_TIMES_UPDATE& times) {
    if (!_info) return;
    _info->freeChallengeTimes = times.freeChallengeTimes;
    _info->challengeTimes = times.challengeTimes;
    fireGlobalEvent(Event::ARENA_TIMES_UPDATE);
}

void ArenaModel::parseArenaChallengeListUpdate(const std::vector<ArenaPlayerInfoVo>& opponents) {
    if (!_info) return;
    _info->challengeList = opponents;
    sortBy(_info->challengeList, &ArenaPlayerInfoVo::player_fight);
    fireGlobalEvent(Event::ARENA_CHALLENGE_LIST_UPDATE);
}

std::optional<Timestamp> ArenaModel::getBeginTime() const {
    if (!_info) return std::nullopt;
    return _info->beginTime;
}

void ArenaModel::parseArenaPlayerHeroList(const SC_ARENA_PLAYER_HERO_LIST& lineUp) {
    _playerHeroList = makeHeroes(lineUp.heroes);
    _reinforceList = lineUp.reinforceList;
    fireGlobalEvent(Event::ARENA_PLAYER_HERO_LIST);
}

void ArenaModel::forgetPlayerHeroList() {
    _playerHeroList.clear();
    _reinforceList.clear();
}

bool ArenaModel::isReinforce(int tid) const {
    return contains(_reinforceList, tid);
}

void ArenaModel::parseArenaLikeInfo(const SC_ARENA_LIKE_INFO& likes) {
    _likeInfo = likes;
    fireGlobalEvent(Event::ARENA_LIKE_INFO_UPDATE);
}

std::optional<int> ArenaModel::getRemainLikeTimes() const {
    if (!_likeInfo) return std::nullopt;
    return _likeInfo->remainLikeTimes;
}

bool ArenaModel::hasLiked(const PlayerId& playerId) const {
    // Until the like info arrives the answer is false for everyone, even for the player himself.
    if (!_likeInfo) return false;
    return playerId == KingData::get().getPlayerId() || contains(_likeInfo->playerIdList, playerId);
}

void ArenaModel::parseArenaChallengeRecord(const std::vector<ArenaRecordVo>& records) {
    for (const ArenaRecordVo& record : records) {
        // Matching by id keeps a record that is sent again from being listed twice.
        if (ArenaRecordVo* known = findBy(_recordList, &ArenaRecordVo::record_id, record.record_id))
            known->is_read = record.is_read;
        else
            _recordList.push_back(record);
    }
    // A single read record in the packet marks the whole stored list. If three defences are unread
    // and one comes back as read, all three are read and the tip disappears.
    if (findBy(records, &ArenaRecordVo::is_read, true))
        for (ArenaRecordVo& record : _recordList) record.is_read = true;
    // The negated time turns the ascending sort around: times 100 and 200 become -100 and -200, so
    // 200 comes first.
    sortBy(_recordList, [](const ArenaRecordVo& record) { return -record.record_time; });
    fireGlobalEvent(Event::ARENA_RECORD_LIST_UPDATE);
}

bool ArenaModel::isShowRecordTip() const {
    return std::ranges::any_of(_recordList, [](const ArenaRecordVo& record) {
        // Relies on the order of the enum: the attacks are 1 and 2, the defences 3 and 4. A new
        // result has to keep the defences last, or attacks would raise the tip.
        return !record.is_read && record.result >= ChallengeResult::DefenseSucc;
    });
}

void ArenaModel::parseArenaAwardState(const std::vector<ServerAwardState>& awards) {
    updateAwardStates(_awardStateList, awards);
    fireGlobalEvent(Event::ARENA_AWARD_STATE_UPDATE);
}

void ArenaModel::stopAlertFreeTimes() {
    // Only the first call gets past this line, since the flag is never set again. The times event
    // then serves to update the red dot, although no count has changed.
    if (!std::exchange(_isAlertFreeTimes, false)) return;
    fireGlobalEvent(Event::ARENA_TIMES_UPDATE);
}

bool ArenaModel::hasArenaRedPt() const {
    return FuncOpenController::get().isFuncOpen(Func_ID_Arena) && hasNews();
}

bool ArenaModel::getSkipBattle() const {
    // Worked out at the first question and then kept, so a later change in the open days has no
    // effect. If setSkipBattle ran before, its choice stands and the days aren't consulted.
    if (!_skipBattle) _skipBattle = GameData::get().getOpenDays() >= BattleDefine::ArenaSkipOpenDay;
    return *_skipBattle;
}
