#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/vo/OnHookVideoVo.h"

/// The notable fights of the current stage. The towers' record screens derive from it: each has an `active` of its own,
/// and a `refreshView` that hands its list to `showVideos`.
class OnHookVideoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_video.ui";
    using BaseView::BaseView;

    void active();

protected:
    virtual void refreshView();
    void showVideos(std::vector<OnHookVideoVo> videos);

private:
    void addAllGlobalEventHandler() override;
};
