/*
 * Holds the player's view of the team league and derives from it what the screens and the red dot
 * show. Server data enters through the update methods, which store it first and then fire events
 * without arguments, so listeners read the new state through the getters. The red dot is not
 * stored but worked out from the team, the list flags, the awards and the battle model. The choice
 * to skip battles lives in the device's key-value store instead.
 */
#include "package/teamarena/model/TeamArenaModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaTables.h"
#include "platform/device/KeyValueStore.h"

using TeamArenaDefine::Stage;

namespace {

constexpr TextId kTeamTime{54082}, kChallengeTime{54083};

// The player id in the key keeps the choices of several players on one device apart.
std::string skipKey() {
    return fmt::format("{}TeamArenaSkipBattle", KingData::get().getPlayerId());
}

}  // namespace

void TeamArenaModel::updateStage(Stage stage, Timestamp end) {
    _stage = stage;
    _timestamp = end;
    fireGlobalEvent(Event::Update_TeamArena_Stage);
    fireGlobalEvent(Event::Update_TeamArena_Red);
    // The main screen shows the entry by the stage, so it has to look again.
    fireGlobalEvent(Event::MainUI_Update_Func);
}

void TeamArenaModel::updateMyTeam(const TeamArenaVo& team) {
    // Has to come before the check below, which reads the new team's leader.
    _myTeam = team;
    // All but a leader lose both lists, whether they have a team or not.
    if (!getIsLeader()) {
        clearApplyList();
        clearInviteList();
    }
    fireGlobalEvent(Event::Update_TeamArena_MyTeam);
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void TeamArenaModel::updateReceiveInviteList(std::vector<TeamArenaVo> teams) {
    _inviteList = std::move(teams);
    // A new list that is not empty raises the flag again, even if the player has looked at the one
    // before; an empty list lowers it.
    _inviteRed = !_inviteList.empty();
    fireGlobalEvent(Event::Update_TeamArena_ReceiveInvite);
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void TeamArenaModel::updateApplyList(std::vector<TeamArenaPlayerInfoVo> players) {
    _applyList = std::move(players);
    _applyRed = !_applyList.empty();
    fireGlobalEvent(Event::Update_TeamArena_ApplyList);
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void TeamArenaModel::leaveTeam() {
    // Emptied first, so that listeners already find no team. The two clears below also fire the
    // red dot's event, which is why it isn't fired here.
    _myTeam = {};
    fireGlobalEvent(Event::Update_TeamArena_MyTeam);
    clearApplyList();
    clearInviteList();
}

void TeamArenaModel::updateAttrValue(const std::vector<TeamArenaAttr>& attrs) {
    // Without a team there is nothing to merge into, and attributes alone would leave a team
    // without an id.
    if (!getHasTeam()) return;
    _myTeam.updateAttrValue(attrs);
    fireGlobalEvent(Event::Update_TeamArena_Attr);
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void TeamArenaModel::updateAwardData(const std::vector<ITEM_AWARD_STATE>& states) {
    _awardList.clear();
    // The list's size before each push is the index of the current row. With three rows and two
    // states, the third row gets the default state.
    for (const auto award : ConfigManager::getTeamArenaAwardConfig())
        _awardList.push_back(
            {award.key(), award->challenge_num, award->awards, atOr(states, _awardList.size(), ITEM_AWARD_STATE())});
    const bool hasAward = findBy(_awardList, &TeamArenaAward::state, ITEM_AWARD_STATE::CanGet) != nullptr;
    // The flag starts out empty, which differs from both true and false, so the first data fires
    // the event even if nothing can be claimed. After that, false to false stays quiet and false
    // to true fires.
    if (std::exchange(_hasAward, hasAward) != hasAward) fireGlobalEvent(Event::Update_TeamArena_Red);
    fireGlobalEvent(Event::Update_TeamArena_AwardState);
}

void TeamArenaModel::removeInviteTeamId(const ArenaTeamId& teamId) {
    // The red flag stays as it is; the screen that shows the list clears it.
    eraseFirstIf(_inviteList, [&](const TeamArenaVo& team) { return team.team_id == teamId; });
    fireGlobalEvent(Event::Update_TeamArena_ReceiveInvite);
}

void TeamArenaModel::removeApplyPlayer(const PlayerId& playerId) {
    eraseFirstIf(_applyList, [&](const TeamArenaPlayerInfoVo& player) { return player.player_id == playerId; });
    fireGlobalEvent(Event::Update_TeamArena_ApplyList);
}

void TeamArenaModel::setReceiveInviteRed(bool isRed) {
    _inviteRed = isRed;
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void TeamArenaModel::setApplyRed(bool isRed) {
    _applyRed = isRed;
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

Seconds TeamArenaModel::getTimeLeft() const {
    return secondsUntil(_timestamp);
}

bool TeamArenaModel::getIsLeader() const {
    // The team check comes first, so the empty leader id of a missing team is never compared.
    return getHasTeam() && _myTeam.team_leader_id == KingData::get().getPlayerId();
}

std::vector<TeamArenaAward> TeamArenaModel::getAwardList() const {
    return sortedBy(_awardList, [](const TeamArenaAward& award) {
        // False sorts before true, so claimable awards lead; the rest follow the order of the
        // state enum, and equal states go by row id.
        return std::tuple(award.state != ITEM_AWARD_STATE::CanGet, award.state, award.id);
    });
}

std::vector<RankAwardCfg> TeamArenaModel::getAwardCfgList() {
    // Copies the rows out of the table and sorts the copies, so the band with the best ranks comes
    // first.
    return sortedBy(mapped(ConfigManager::getTeamArenaRankAwardConfig(), [](auto band) { return *band; }),
                    &RankAwardCfg::min);
}

ItemCounts TeamArenaModel::getRankAwardList(int rank) {
    const auto band = findRankBand(ConfigManager::getTeamArenaRankAwardConfig(), rank, 0);
    // A rank outside the bands earns nothing and gives an empty list.
    return band ? band->rank_awards : ItemCounts();
}

bool TeamArenaModel::getHasNewVideo() {
    return BattleController::get().getModel().getHasBeChallenge(BATTLE_TYPE::TeamArena);
}

bool TeamArenaModel::getTeamArenaRed() const {
    // A locked feature shows no dot, whatever the state says.
    if (!FuncOpenController::get().isFuncOpen(Fuic_ID_TeamArena)) return false;
    // Battles left count for the leader alone; other members get no dot for them.
    return getNotTeamRed() || (getIsLeader() && _myTeam.getBattleTime() > 0) || _inviteRed || _applyRed ||
           getHasNewVideo() || getHasAward();
}

std::string TeamArenaModel::getUITimeStr() const {
    if (_stage == Stage::End) return "";
    return lang(_stage == Stage::Team ? kTeamTime : kChallengeTime, TimeUtil::getUITimeStr(getTimeLeft()));
}

bool TeamArenaModel::getIsSkipBattle() {
    // Anything but a stored 1 means that battles are shown.
    return KeyValueStore::get().getIntegerForKey(skipKey()) == 1;
}

void TeamArenaModel::updateSkipState(bool skips) {
    KeyValueStore::get().setIntegerForKey(skipKey(), skips ? 1 : 0);
    fireGlobalEvent(Event::TeamArena_SkipBattle_Change);
}
