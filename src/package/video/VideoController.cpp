#include "package/video/VideoController.h"

#include "core/NotBuilt.h"

void VideoController::openVideoView() {
    notBuiltOpener("video");
}

void VideoController::reqSelfList() {
    notBuiltOpener("video");
}
