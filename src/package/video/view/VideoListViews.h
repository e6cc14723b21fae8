/*
 * Declares two views that take their records whole through `active` and request nothing
 * themselves.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/video/VideoScreens.h"
#include "platform/qx/List.h"

/// The battles that the player has collected.
class VideoCollectedView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/video_collect.ui";
    using BaseView::BaseView;
    void active(const VideoCollectedArgs& args);

private:
    void showRecords(ScrollPosition position);
    void drop(const Ref<VideoVo>& record);

    // Edited by `drop`, so from the first drop until the next `active` it differs from what was
    // passed in.
    VideoCollectedArgs _args;
};

/// The player's own recent battles.
class VideoSelfLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/video_self.ui";
    using BaseView::BaseView;
    void active(const std::vector<Ref<VideoVo>>& records);
};
