/*
 * Requests stored fights and plays the fights of a match one after another. A list is copied into
 * a queue, each step asks for the fight at its front, and an empty queue leads to the result that
 * suits the kind of list. The running flag and the match pointer together decide whether a call
 * from a finished fight still concerns the current list. Sharing, reports and hero details of
 * stored fights are separate requests.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/champion/ChampionController.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/tips/TipsController.h"
#include "package/video/model/vo/VideoVsRecord.h"

namespace {

constexpr TextId kBattleRunning{11662}, kShareNeedsGuild{17525}, kShared{17527}, kSharedTooSoon{17606};
constexpr Seconds kSharePause = 10;

}  // namespace

void BattleController::reqBattleVideo(const BattleId& battleId, const BattleVideoRequest& request) {
    // The test is whether the scene has a record, not whether a fight runs. Unless forced, the
    // player gets a tip and nothing is sent.
    if (_shownBattle && !request.force) return TipsController::get().showTips(kBattleRunning);
    sendMsg(CS_BATTLE_VIDEO{battleId, request.source, request.channel});
}

void BattleController::reqBattleVideoList(const Ref<VideoVsRecord>& record, BattleListType kind) {
    // The queue is a copy, so using it up leaves the record's own list whole for the result
    // screens.
    _videoIds.assign(record->video_id_list.begin(), record->video_id_list.end());
    _videoList = record;
    _videoListKind = kind;
    _isVideoListRunning = true;
    // A match without fights goes straight to its result.
    if (_videoIds.empty()) return endVideoList();
    reqNextOfList(false);
}

// The queue must not be empty; both callers check that first. The id stays at the front, since
// asking for a fight does not yet begin it.
void BattleController::reqNextOfList(bool force) {
    // This has to match the test in `reqBattleVideo`. With the scene open and `force` false, the
    // request is refused there, so the list is marked as waiting instead of asked for.
    _isNextOfListAsked = force || !_shownBattle;
    _isListWaiting = !_isNextOfListAsked;
    reqBattleVideo(_videoIds.front(), {.force = force});
}

void BattleController::reqBattleVideoListContinue(const Ref<VideoVsRecord>& match) {
    // A fight of another match may pass only while the new list waits for the scene: its end is
    // then the signal to begin that list.
    if (!_isVideoListRunning || (match != _videoList && !_isListWaiting)) return;
    if (_videoIds.empty()) return endVideoList();
    // Forced, because the scene may still hold the fight that has just finished.
    reqNextOfList(true);
}

void BattleController::leaveVideoList(const Ref<VideoVsRecord>& match) {
    if (!_isVideoListRunning || match != _videoList) return;
    // With the queue emptied and the flag down, a late call to continue or end this match returns
    // at its first check.
    _videoIds.clear();
    _videoList = nullptr;
    _isVideoListRunning = false;
}

void BattleController::reqBattleVidelistEnd(const Ref<VideoVsRecord>& match) {
    if (!_isVideoListRunning || match != _videoList) return;
    _videoIds.clear();
    // These two kinds have result screens of their own, reached through `endVideoList`. For the
    // others the list stays in `_videoList` after the result opens.
    if (_videoListKind == BattleListType::EquityPvp || _videoListKind == BattleListType::DragonDestiny)
        return endVideoList();
    _isVideoListRunning = false;
    openLshyBattleResultView(_videoList);
}

void BattleController::endVideoList() {
    _isVideoListRunning = false;
    // Hands the list over and clears the member in one step. Kinds that do not call it leave the
    // list readable through `getCurBattleVideoListData`.
    const auto dropList = [this] { return std::exchange(_videoList, nullptr); };
    switch (_videoListKind) {
        case BattleListType::UncommonStep: return;
        case BattleListType::TeamArena: return openTeamArenaResultView(dropList());
        case BattleListType::JzArena: return openJzBattleResultView(dropList());
        // No screen opens yet: the result follows when the server answers the award request.
        case BattleListType::ActivityDragon: return reqBattleAward(BATTLE_TYPE::ActivityBlackDragonTrial);
        case BattleListType::Lshy: return openLshyBattleResultView(_videoList);
        case BattleListType::EquityPvp: return EquityPVPController::get().openEquityPvpBattleResult(dropList());
        case BattleListType::DragonDestiny:
            // The winner is read before `dropList` empties the member.
            if (_videoList->win_side == BATTLE_LEFT)
                return HeroController::get().openDragonDestinyBattleSuccView(dropList());
            // The result is empty, and the defeat screen gets the match in its place.
            return openBattleFailView({}, dropList());
    }
}

void BattleController::openJzBattleResultView(const Ref<VideoVsRecord>& record) {
    if (!record) return;
    constexpr int kStepUpFlag = 6;
    // Exactly 1 opens the step-up screen; other values open the ordinary one.
    const bool isStepUp = atOr(record->data_list, kStepUpFlag) == 1;
    if (isStepUp)
        Game().UI.openUI(UI::BattleJzArenaStepupView, {record});
    else
        Game().UI.openUI(UI::BattleJzArenaSuccView, {record});
}

void BattleController::openLshyBattleResultView(const Ref<VideoVsRecord>& record) {
    if (record) Game().UI.openUI(UI::BattleLshySuccView, {record});
}

void BattleController::openTeamArenaResultView(const Ref<VideoVsRecord>& record) {
    if (record) Game().UI.openUI(UI::BattleTeamArenaSuccView, {record});
}

void BattleController::reqBattleShare(ChatDefine::channelID channel, const BattleId& battleId) {
    TipsController& tips = TipsController::get();
    if (channel == ChatDefine::channelID::guild && !KingData::get().getHasGuild())
        return tips.showTips(kShareNeedsGuild);
    // The pause is shared by all channels and includes its last second: after a share at 100, one
    // at 110 is refused and one at 111 goes through. Refused attempts do not prolong it.
    if (_lastShareTime && deviceTime() - *_lastShareTime <= kSharePause) return tips.showTips(kSharedTooSoon);
    sendMsg(CS_BATTLE_SHARE{channel, battleId});
    tips.showTips(kShared);
    _lastShareTime = deviceTime();
}

void BattleController::reqBattleElement(int reportType, const BattleId& battleId) {
    sendMsg(CS_BATTLE_ELEMENT{reportType, battleId});
}

void BattleController::onSCBattleElement(const SC_BATTLE_ELEMENT& packet) {
    // One comparison below serves both report types because their values are equal. Should they
    // ever differ, the build stops here.
    static_assert(BattleDefine::Battle_Report_Type1 == BattleDefine::Battle_Report_Type2);
    if (packet.reportType != BattleDefine::Battle_Report_Type1) return;
    ChampionController::get().openChampionReportView({packet.battle_id, packet.atk_player_name, packet.def_player_name,
                                                      packet.win_side, packet.battle_element_info});
}

void BattleController::reqBattleVideoHeroInfo(const BattleId& battleId, int source, const HeroId& heroId, int channel) {
    sendMsg(CS_BATTLE_VIDEO_HERO{battleId, source, heroId, channel});
}
