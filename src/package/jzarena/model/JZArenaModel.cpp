/*
 * Keeps the arena's state as the server last reported it and answers the questions that screens
 * and red dots ask. The update methods store new data first and then fire events, so listeners
 * that read the model see the new values. The rules combine that state with the config tables, and
 * getIsRed joins the single reasons for a red dot. The choice to skip battles lives in the
 * device's key-value store, not in the model.
 */
#include "package/jzarena/model/JZArenaModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "platform/device/KeyValueStore.h"

namespace {

/// The last rank that hides a second team.
constexpr ParamId<int> kRankOfSecondHidden{420};

// The player's id leads the key, so two players on one device do not share the setting.
std::string skipKey() {
    return fmt::format("{}JZArenaSkipBattle", KingData::get().getPlayerId());
}

}  // namespace

// Replaces the claimed lists as well, so the server's lists take the place of claims added one by
// one. Honours and hidden flags come in other packets and stay. Events wait until the last field
// is set, or a listener could see a half-updated state.
void JZArenaModel::updateInfo(const SC_JZ_ARENA_INFO& info) {
    _vsList = info.opponents;
    _dan = info.dan;
    _rank = info.rank;
    _end_time = info.endTime;
    _box_cur_progress = info.boxProgress;
    _boxList = info.claimedBoxes;
    _cd_time = info.cdTime;
    _cur_integral = info.integral;
    _dan_award_id = info.claimedDanAwards;
    _boxDan = info.boxDan;
    fireGlobalEvent(Event::JZArena_UpdateInfo);
    fireGlobalEvent(Event::JZArena_UpdateRed);
}

// Needs no red dot event, because the offered opponents play no part in getIsRed.
void JZArenaModel::updateVsList(std::vector<JZArenaOpponent> opponents) {
    _vsList = std::move(opponents);
    fireGlobalEvent(Event::JZArena_Update_VsList);
}

void JZArenaModel::updateHonourInfo(std::vector<JZArenaHonour> honours) {
    _honourList = std::move(honours);
    fireGlobalEvent(Event::JZArena_Update_HonourInfo);
}

void JZArenaModel::updateHonourState(const PlayerId& playerId, int count, int state) {
    // A player who is not among the honours changes nothing, though the events still fire.
    if (JZArenaHonour* honour = findBy(_honourList, &JZArenaHonour::player_id, playerId)) {
        honour->count = count;
        honour->state = state;
    }
    fireGlobalEvent(Event::JZArena_Update_HonourInfo);
    fireGlobalEvent(Event::JZArena_UpdateRed);
}

void JZArenaModel::updateBoxInfo(int index) {
    // A number added twice would do no harm, as the list is only searched.
    _boxList.push_back(index);
    fireGlobalEvent(Event::JZArena_Update_BoxInfo);
    fireGlobalEvent(Event::JZArena_UpdateRed);
}

void JZArenaModel::updateCdTime(Timestamp end) {
    _cd_time = end;
    fireGlobalEvent(Event::JZArena_UpdateCDTime);
}

void JZArenaModel::updateFormationHide(const std::vector<Formation_Type>& types, const std::vector<int>& flags) {
    constexpr int kHidden = 1;
    for (std::size_t i = 0; i < types.size(); ++i) _hideStateDic[types[i]] = atOr(flags, i) == kHidden;
}

void JZArenaModel::updateDanAward(int id) {
    _dan_award_id.push_back(id);
    fireGlobalEvent(Event::JZArena_Update_AwardState);
    fireGlobalEvent(Event::JZArena_UpdateRed);
}

bool JZArenaModel::isTopDan() const {
    // Takes the row count as the highest dan, which holds while dans are numbered from 1 without
    // gaps: with 9 rows, dan 9 is the top.
    return _dan >= std::ssize(ConfigManager::getJZArenaConfig().rows());
}

ConfigRow<JZArenaCfg> JZArenaModel::getJZArenaCfg() const {
    return ConfigManager::getJZArenaConfig(_dan);
}

std::vector<JZArenaCfg::Box> JZArenaModel::getBoxCfgList() const {
    // Goes by the dan of the boxes, not the current one, as the progress counts for those; a
    // missing row gives no boxes.
    const auto dan = ConfigManager::getJZArenaConfig(_boxDan);
    return dan ? dan->box_list : std::vector<JZArenaCfg::Box>();
}

bool JZArenaModel::getIsReceive(int index) const {
    return contains(_boxList, index);
}

bool JZArenaModel::getIsReward(int id) const {
    return contains(_dan_award_id, id);
}

std::vector<RankAwardCfg> JZArenaModel::getRankBands(int dan) {
    const auto row = ConfigManager::getJZArenaConfig(dan);
    return row ? sortedBy(row->rank_list, &RankAwardCfg::min) : std::vector<RankAwardCfg>();
}

ItemCounts JZArenaModel::getRankAwardList(int dan, int rank) {
    const std::vector<RankAwardCfg> bands = getRankBands(dan);
    const RankAwardCfg* band = findRankBand(bands, rank, 0);
    // A dan without a row has no bands, so it ends here with no awards too.
    return band ? band->rank_awards : ItemCounts();
}

bool JZArenaModel::getIsHide(Formation_Type type) const {
    return getOr(_hideStateDic, type);
}

int JZArenaModel::getHideNum(int teamNum) const {
    if (teamNum < FormationDefine::kMaxTeams) return 0;
    // Rank 0 means unranked and must not pass as a top rank. If the parameter were 100, ranks 1 to
    // 100 would hide two teams, and rank 101 or 0 just one.
    return _rank > 0 && _rank <= ConfigManager::getSystemParam(kRankOfSecondHidden) ? 2 : 1;
}

bool JZArenaModel::getIsBoxCanReward() const {
    int index = 0;
    return std::ranges::any_of(getBoxCfgList(), [&](const JZArenaCfg::Box& box) {
        // The count must go up for each box, so it stands in the first operand; after the target
        // test, a box out of reach would not be counted. With targets 3, 5 and 8, progress 5 and
        // box 1 claimed, box 2 gives true.
        return !getIsReceive(++index) && box.target <= _box_cur_progress;
    });
}

bool JZArenaModel::getIsHaveLike() const {
    return std::ranges::any_of(_honourList, &JZArenaHonour::canBeLiked);
}

bool JZArenaModel::getIsCanUpBattle() const {
    const auto dan = getJZArenaCfg();
    // The top dan has no next one, so points open nothing there.
    return !isTopDan() && dan && _cur_integral >= dan->need_integral;
}

bool JZArenaModel::getIsBeChallenge() const {
    // The battle model holds this mark; the arena keeps none of its own.
    return BattleController::get().getModel().getHasBeChallenge(BATTLE_TYPE::JZ_Arena1);
}

bool JZArenaModel::getDanAwardCanReceive() const {
    return std::ranges::any_of(ConfigManager::getJZArenaDanAwardConfig(), [this](ConfigRow<JZArenaDanAwardCfg> award) {
        // The dan decides whether an award is earned, the row key whether it is claimed: at dan 3,
        // an unclaimed award of dan 2 still counts.
        return award->dan <= _dan && !getIsReward(award.key());
    });
}

bool JZArenaModel::getIsRed() const {
    // Tested first, so a locked arena shows no dot whatever its state.
    return FuncOpenController::get().isFuncOpen(Func_ID_JZArena) &&
           (getIsBoxCanReward() || getIsHaveLike() || getIsCanUpBattle() || getIsBeChallenge() ||
            getDanAwardCanReceive());
}

bool JZArenaModel::getIsSkipBattle() {
    return KeyValueStore::get().getIntegerForKey(skipKey()) == 1;
}

void JZArenaModel::updateSkipState(bool skips) {
    KeyValueStore::get().setIntegerForKey(skipKey(), skips ? 1 : 0);
}
