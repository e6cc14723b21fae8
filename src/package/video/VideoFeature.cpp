/*
 * Adds the controller of battle records to the modules and hangs its screens and pages on the
 * handle this returns.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"
#include "package/video/view/TeamRecordViews.h"
#include "package/video/view/VideoListViews.h"
#include "package/video/view/VideoSubView.h"
#include "package/video/view/VideoView.h"

void registerVideoFeature(ModuleDefine& modules) {
    auto video = modules.addController<VideoController>(ModuleID::Video);
    video.addScreen(UI::VideoView);
    video.addPages(UI::VideoSubView);
    // The collection, the player's own battles and the match details set `touchClose`; the hall
    // and the two match lists are added without it.
    video.addScreen(UI::VideoCollectedView, {.touchClose = true});
    video.addScreen(UI::VideoSelfLogView, {.touchClose = true});
    video.addScreen(UI::TeamArenaRecordView);
    video.addScreen(UI::LshyTeamRecordView);
    video.addScreen(UI::TeamArenaDetailRecordView, {.touchClose = true});
    video.addScreen(UI::LshyTeamDetailRecordView, {.touchClose = true});
}
