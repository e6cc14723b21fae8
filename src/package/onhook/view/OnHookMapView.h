#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/ScrollingPicture.h"
#include "package/onhook/OnHookScreens.h"

class IdleBubbles;
class IdleFight;

/// The background of the stage screen: the main line-up runs through a scrolling landscape and strikes down the
/// stage's monsters. It is only a show; the server counts the income.
class OnHookMapView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_map.ui";
    using BaseView::BaseView;

    void active(const OnHookMapArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void showMap();

    ScrollingPicture _back{find("img_bg1"), find("img_bg2"), 0.75}, _front{find("img_fg1"), find("img_fg2"), 2};
    std::optional<int> _mapId;
    /// Runs on from one opening to the next.
    int _curFrame = 0;
    Ref<IdleFight> _fight;
    Ref<IdleBubbles> _bubbles;
};
