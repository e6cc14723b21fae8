/*
 * Brings the video screens up through the shared VideoController, one screen state per scenario.
 * Scenarios that go on to press a button settle the game first, so that the opened screen is there
 * to be tapped.
 */
#include "package/video/VideoController.h"
#include "package/video/VideoScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(VideoView) {
    VideoController::get().openVideoView();
}

SCENARIO(VideoSubView) {
    VideoController::get().openVideoView(VideoIndex::Arena);
}

// The screen name is the same as above, so the variant is what tells the two states apart.
SCENARIO(VideoSubView, .variant = "filter") {
    VideoController::get().openVideoView(VideoIndex::Arena);
    game.settle();
    game.tap("btn_down");
}

SCENARIO(VideoCollectedView) {
    VideoController::get().openVideoView();
    game.settle();
    tapAndSettle(game, "wt_video.btn_collect");
    VideoController::get().reqCollectList();
}

SCENARIO(VideoSelfLogView) {
    VideoController::get().reqSelfList();
}

SCENARIO(TeamArenaRecordView) {
    VideoController::get().openTeamArenaVideo();
}

SCENARIO(LshyTeamRecordView) {
    VideoController::get().openLshyTeamVideo();
}

SCENARIO(TeamArenaDetailRecordView) {
    VideoController::get().openTeamArenaVideo();
    game.settle();
    game.tap("btn_data");
}

SCENARIO(LshyTeamDetailRecordView) {
    VideoController::get().openLshyTeamVideo();
    game.settle();
    game.tap("btn_data");
}
