#include "package/video/VideoController.h"

#include "core/NotBuilt.h"
#include "core/base/EventBus.h"
#include "package/battle/BattleController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/video/VideoEvents.h"
#include "package/video/VideoProtocol.h"

namespace {

constexpr int kAnswersRequest = 1;

/// Plays the fights of the match that the player has just had; its result follows them.
void playMatch(BattleListType kind, const Ref<VideoVsRecord>& match) {
    if (!match->video_id_list.empty()) BattleController::get().reqBattleVideoList(match, kind);
}

}  // namespace

void VideoController::registerSocketHandler() {
    handle(&VideoController::onSCGetPvpVideo);
}

void VideoController::onSCGetPvpVideo(const SC_GET_PVP_VIDEO& packet) {
    using enum BattleListType;
    const bool isRecordList = packet.mode == kAnswersRequest;
    if (packet.listType == UncommonStep) return UncommonStepController::get().onSCGetCfdwsVideo2(packet.matches);
    if (isRecordList && packet.listType == TeamArena)
        return fireGlobalEvent(Event::UpdateTeamArenaVideoList, packet.matches);
    if (isRecordList && packet.listType == JzArena) return JZArenaController::get().onSCGetVideo(packet.matches);
    if (isRecordList && packet.listType == Lshy) return fireGlobalEvent(Event::UpdateLshyVideoList, packet.matches);
    if (packet.matches.empty() || (isRecordList && packet.listType != ActivityDragon)) return;

    const auto match = make<VideoVsRecord>(packet.matches.front());
    switch (packet.listType) {
        case TeamArena:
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
                match->video_id_list.resize(std::max<std::size_t>(match->video_id_list.size(), 2));
                match->video_id_list[1] = packet.matches[1].video_id_list.front();
            }
            break;
        case Lshy:
        case EquityPvp:
        case DragonDestiny: match->awardList = packet.awards; break;
        default: return;
    }
    playMatch(packet.listType, match);
}

void VideoController::openVideoView() {
    notBuiltOpener("video");
}

void VideoController::reqSelfList() {
    notBuiltOpener("video");
}

void VideoController::openTeamHarmListView(TeamVideoFunType, const BattleId&) {
    notBuiltOpener("video");
}

void VideoController::reqTeamVideoDetailList(TeamVideoFunType, const BattleId&) {
    notBuilt("video");
}

void VideoController::reqTeamArenaVideoDetailList(const BattleId&) {
    notBuilt("video");
}
