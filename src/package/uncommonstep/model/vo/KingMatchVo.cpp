/*
 * Stores the king tier's data with its opponents sorted by rank, and keeps the set of reasons for
 * a red dot. Updates of a count add or remove the matching reason through updateRedDoc.
 */
#include "package/uncommonstep/model/vo/KingMatchVo.h"

#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"
#include "package/uncommonstep/model/UncommonStepParams.h"

Timestamp KingMatchVo::getOpenTime() const {
    return _info.end_time - ConfigManager::getSystemParam(SeasonParam::kKingDays) * TimeUtil::kDay;
}

// Both ends are exclusive.
bool KingMatchVo::isChallengeTime() const {
    return getOpenTime() < serverTime() && serverTime() < getEndTimeStamp();
}

void KingMatchVo::parseServerData(const SC_GET_PLAYER_ZZDWS_INFO& info, bool mayChallenge) {
    _info = info;
    sortBy(_info.players, &KingPlayerVo::rank);
    // When this is skipped, an existing Challenge mark stays as it was.
    if (mayChallenge && isChallengeTime()) updateRedDoc(info.challenge_count, KingRedKind::Challenge);
}

void KingMatchVo::updatePlayerList(std::vector<KingPlayerVo> players) {
    _info.players = std::move(players);
    sortBy(_info.players, &KingPlayerVo::rank);
}

void KingMatchVo::updateBattleTimes(int challenges, int bought) {
    _info.challenge_count = challenges;
    _info.buy_count = bought;
    if (isChallengeTime()) updateRedDoc(challenges, KingRedKind::Challenge);
}

void KingMatchVo::updateThumbsRed(int left) {
    _thumbsUps = left;
    updateRedDoc(left, KingRedKind::ThumbsUp);
}

bool KingMatchVo::getGiveThumbsRedDoc() const {
    // The count starts at the daily three, so a ThumbsUp mark from the server shows even before
    // updateThumbsRed was called.
    return _thumbsUps > 0 && contains(_redKinds, KingRedKind::ThumbsUp);
}

// Zero removes the kind; other counts add it, once at most.
void KingMatchVo::updateRedDoc(int count, KingRedKind kind) {
    if (count == 0)
        std::erase(_redKinds, kind);
    else
        insertUnique(_redKinds, kind);
}
