/*
 * Shows a given set of recorded fights: active() copies the records out of its arguments, so that
 * refreshView() can draw them again later from _videos alone.
 */
#pragma once

#include "package/dup/tower/DupTowerScreens.h"
#include "package/onhook/view/OnHookVideoView.h"

/// The notable fights on one floor.
class TowerVideoView : public OnHookVideoView {
public:
    using OnHookVideoView::OnHookVideoView;
    void active(const TowerVideoArgs& args) {
        _videos = {args.records.begin(), args.records.end()};
        refreshView();
    }

private:
    void refreshView() override { showVideos(_videos); }

    std::vector<OnHookVideoVo> _videos;
};

class HightTowerVideoView : public TowerVideoView {
public:
    using TowerVideoView::TowerVideoView;
};
