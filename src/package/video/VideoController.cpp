/*
 * Sends the requests for recorded fights and passes on the answers. Lists are sorted by funType
 * and matches by listType, and go to a screen, to another feature's controller or out as a global
 * event; a match that is to be watched goes to the battle controller. Two things are remembered
 * between request and answer: the kind of the last like, collect or drop, which picks the tip, and
 * the match whose details were last asked for, which showMatchAgain uses.
 */
#include "package/video/VideoController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/skyladder/SkyladderController.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/video/VideoEvents.h"
#include "package/video/VideoProtocol.h"
#include "package/video/VideoScreens.h"
#include "package/video/model/VideoModel.h"
#include "package/video/view/VideoSubView.h"

namespace {

constexpr TextId kLiked{17604}, kCollected{17648}, kDropped{17649}, kCollectionFull{17650};
/// The second number is what a like earns.
constexpr ParamId<std::vector<int>> kLikeAward{115};
constexpr int kLikeAwardIcon = 1;

// The packet mode of an answer to a request for records. In other modes the packet brings a match
// the player has just had.
constexpr int kAnswersRequest = 1;
/// What a Nine Provinces match says whose battles are short, and how short those are.
constexpr int kShortMatch = 2, kShortMatchRounds = 10;

/// Newest first; the server sends them the other way.
std::vector<Ref<VideoVo>> recordsOf(const std::vector<VideoEntry>& entries) {
    // Entries A, B, C become records C, B, A. The entries themselves keep the server's order.
    auto records = mapped(entries, [](const VideoEntry& entry) { return VideoVo::create(entry); });
    return reverseTable(records);
}

/// Plays the fights of the match that the player has just had; its result follows them.
void playMatch(BattleListType kind, const Ref<VideoVsRecord>& match) {
    // A match without videos is passed over, as there is nothing to play.
    if (!match->video_id_list.empty()) BattleController::get().reqBattleVideoList(match, kind);
}

}  // namespace

void VideoController::registerSocketHandler() {
    handle(&VideoController::onSCVideoList, &VideoController::onSCGetPvpVideo, &VideoController::onSCVideoAction);
}

void VideoController::onSCVideoList(const SC_VIDEO_LIST& packet) {
    const auto value = [&packet](VideoListKey key) { return packet.valueOf(key); };
    // A copy, because some cases below write to the entries, and the event at the end sends them
    // with those changes.
    std::vector<VideoEntry> entries = packet.videoList;
    switch (packet.funType) {
        case TeamVideoFunType::VideoHouse:
            // The likes and their limit are stored even when the page is closed; the list itself
            // is then dropped.
            getModel().parseVideoServerData(value(VideoListKey::Likes), value(VideoListKey::LikeLimit));
            if (const auto page = Game().UI.getOpenUI(UI::VideoSubView))
                page->refreshView(VideoIndex{value(VideoListKey::ListNumber)}, recordsOf(entries));
            break;
        case TeamVideoFunType::Collect:
            Game().UI.openUI(UI::VideoCollectedView,
                             {recordsOf(entries), value(VideoListKey::Collected), value(VideoListKey::CollectLimit)});
            break;
        case TeamVideoFunType::SelfList: Game().UI.openUI(UI::VideoSelfLogView, recordsOf(entries)); break;
        case TeamVideoFunType::Uncommon: UncommonStepController::get().onSCGetCfdwsVideoDetails(entries); break;
        case TeamVideoFunType::Tianti:
        case TeamVideoFunType::Dianfeng:
            // The rank types travel beside the entries and are matched by position: entry 2 takes
            // extras[2]. atOr covers a list of extras that is shorter than the entries.
            for (std::size_t i = 0; i < entries.size(); ++i) entries[i].rank_type = atOr(packet.extras, i);
            SkyladderController::get().onSCReportList2(value(VideoListKey::LadderList), entries, packet.funType);
            break;
        case TeamVideoFunType::TeamArena: Game().UI.openUI(UI::TeamArenaDetailRecordView, {recordsOf(entries)}); break;
        case TeamVideoFunType::Jz:
            // No screen is opened here. When the first extra is 2, every entry gets a maxRound of
            // 10, and listeners see that through the event below.
            if (atOr(packet.extras, 0) == kShortMatch)
                for (VideoEntry& entry : entries) entry.maxRound = kShortMatchRounds;
            break;
        case TeamVideoFunType::Lshy:
            // The details open only over the record list, so an answer that comes after the player
            // has closed it opens nothing. showMatchAgain depends on this.
            if (Game().UI.getIsOpenUI(UI::LshyTeamRecordView))
                Game().UI.openUI(UI::LshyTeamDetailRecordView, {recordsOf(entries)});
            break;
        default: break;
    }
    // Reached from every case, the default included. Listeners get the server's order, not the
    // reversed one of the screens.
    fireGlobalEvent(Event::TEAM_VIDEO_DATALIST, {packet.funType, entries});
}

// Separates the two uses of the packet: record lists go to the feature that asked, while a match
// just fought is played or, if the player skips battles, shown by its result. ActivityDragon is
// played in both modes.
void VideoController::onSCGetPvpVideo(const SC_GET_PVP_VIDEO& packet) {
    using enum BattleListType;
    const bool isRecordList = packet.mode == kAnswersRequest;
    // Handed over whole in either mode, before the battle request is ended or an empty list is
    // turned away.
    if (packet.listType == UncommonStep) return UncommonStepController::get().onSCGetCfdwsVideo2(packet.matches);
    // Some fights are matches of several battles. A player who skips them gets no other answer than this.
    if (!isRecordList) BattleController::get().endRequest();
    // These three lists are passed on before the check for an empty one, so a page also learns
    // that there are no records.
    if (isRecordList && packet.listType == TeamArena)
        return fireGlobalEvent(Event::UpdateTeamArenaVideoList, packet.matches);
    if (isRecordList && packet.listType == JzArena) return JZArenaController::get().onSCGetVideo(packet.matches);
    if (isRecordList && packet.listType == Lshy) return fireGlobalEvent(Event::UpdateLshyVideoList, packet.matches);
    // A first match is needed from here on, because front() on an empty list is undefined. Of the
    // record lists only ActivityDragon goes further.
    if (packet.matches.empty() || (isRecordList && packet.listType != ActivityDragon)) return;

    const auto match = make<VideoVsRecord>(packet.matches.front());
    switch (packet.listType) {
        case TeamArena:
            // A skipped battle opens the result and returns, so playMatch is not reached;
            // otherwise the match is played below.
            if (TeamArenaController::get().getModel().getIsSkipBattle())
                return BattleController::get().openTeamArenaResultView(match);
            break;
        case JzArena:
            if (JZArenaController::get().getModel().getIsSkipBattle())
                return BattleController::get().openJzBattleResultView(match);
            break;
        case ActivityDragon:
            // The second fight of the trial comes as a match of its own.
            if (packet.matches.size() > 1 && !packet.matches[1].video_id_list.empty()) {
                // Makes room for index 1 without shortening a longer list. If the first match has
                // {A} and the second starts with B, the list becomes {A, B}; {A, C} would become
                // {A, B} as well.
                match->video_id_list.resize(std::max<std::size_t>(match->video_id_list.size(), 2));
                match->video_id_list[1] = packet.matches[1].video_id_list.front();
            }
            break;
        case Lshy:
        case EquityPvp:
        // The awards come beside the matches in the packet, and playMatch hands on only the match
        // and its kind, so they are stored in the match.
        case DragonDestiny: match->awardList = packet.awards; break;
        // Kinds without a case of their own are not played.
        default: return;
    }
    playMatch(packet.listType, match);
}

void VideoController::onSCVideoAction(const SC_VIDEO_ACTION& packet) {
    TipsController& tips = TipsController::get();
    // Of the failures only a refused collect gets a tip; the others end silently.
    if (packet.result != kSuccess) {
        if (_preOptType == VideoAction::Collect) tips.showTips(kCollectionFull);
        return;
    }
    switch (_preOptType) {
        case VideoAction::Collect: return tips.showTips(kCollected);
        case VideoAction::Drop: return tips.showTips(kDropped);
        // The tip names the amount at index 1 of the parameter: a value of {3, 50} would show 50.
        case VideoAction::Like:
            return tips.showTips(kLiked, PathUtil::getItemIconPath(kLikeAwardIcon),
                                 atOr(ConfigManager::getSystemParam(kLikeAward), 1));
    }
}

void VideoController::openVideoView(VideoIndex tab) {
    Game().UI.openUI(UI::VideoView, {.tabIndex = tab});
}

void VideoController::openTeamArenaVideo() {
    Game().UI.openUI(UI::TeamArenaRecordView);
    // The challenges count as seen once the records are opened. The event follows the change, so
    // that listeners read the new state.
    BattleController::get().getModel().setBeChallengeChecked(BATTLE_TYPE::TeamArena);
    fireGlobalEvent(Event::Update_TeamArena_Red);
}

void VideoController::openLshyTeamVideo() {
    Game().UI.openUI(UI::LshyTeamRecordView);
}

void VideoController::openTeamHarmListView(TeamVideoFunType funType, const BattleId& battleNumber) {
    Game().UI.openUI(UI::BattleHarmListView, {funType, battleNumber});
}

void VideoController::reqVideoData(VideoIndex listNumber) {
    sendMsg(CS_VIDEO_LIST{listNumber});
}

void VideoController::reqCollectList() {
    sendMsg(CS_COLLECT_LIST{});
}

void VideoController::reqSelfList() {
    sendMsg(CS_HISTORY_LIST{});
}

void VideoController::reqVideoOpt(const BattleId& battleId, VideoAction action) {
    // Set before sending, because onSCVideoAction tells the actions apart by this field alone.
    _preOptType = action;
    sendMsg(CS_VIDEO_ACTION{battleId, action});
}

void VideoController::reqGetPvpVideo(BattleListType listType, int param) {
    sendMsg(CS_GET_PVP_VIDEO{listType, param});
}

void VideoController::reqTeamArenaVideoDetailList(const BattleId& battleNumber) {
    // Kept for showMatchAgain, which asks for this match again.
    getModel().setCurVideoListId(TeamVideoFunType::TeamArena, battleNumber);
    sendMsg(CS_GET_ZHLS_VIDEO_DETAILS{battleNumber});
}

void VideoController::reqLshyVideoDetailList(const BattleId& battleNumber) {
    getModel().setCurVideoListId(TeamVideoFunType::Lshy, battleNumber);
    reqTeamVideoDetailList(TeamVideoFunType::Lshy, battleNumber);
}

// Returns to the details of the match last asked for. Any type other than TeamArena is treated as
// Lshy.
void VideoController::showMatchAgain(BATTLE_TYPE type) {
    const bool isTeamArena = type == BATTLE_TYPE::TeamArena;
    const BattleId match =
        getModel().getCurVideoListId(isTeamArena ? TeamVideoFunType::TeamArena : TeamVideoFunType::Lshy);
    // No details of this kind have been asked for yet, so there is nothing to return to.
    if (!match) return;
    // The request is enough here, since onSCVideoList opens the detail screen for TeamArena by
    // itself.
    if (isTeamArena) return reqTeamArenaVideoDetailList(match);
    // The record list has to be open before the answer arrives, or onSCVideoList would not show
    // the details.
    openLshyTeamVideo();
    reqLshyVideoDetailList(match);
}

// Only sends. A caller that wants showMatchAgain to find the match must store its id in the model
// first, as reqLshyVideoDetailList does.
void VideoController::reqTeamVideoDetailList(TeamVideoFunType funType, const BattleId& battleNumber) {
    sendMsg(CS_VIDEO_DATA_LIST{funType, battleNumber});
}
