#include "package/video/VideoController.h"

#include "core/NotBuilt.h"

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
