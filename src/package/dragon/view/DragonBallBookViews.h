#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/common/TabStrip.h"
#include "package/dragon/DragonScreens.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"

/// Every dragon ball that there is, level by level, and which the player has had.
class DragonBallCollectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_collect.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void refresh();

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    Ref<List> _balls = find<List>("pgv_balls");
};

/// Breaks balls of the bag down into material.
class DragonBallDecomposeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_decompose.ui";
    using BaseView::BaseView;
    void active(const DragonBallItemArgs& args);

private:
    void bindAllEvents() override;
    void showYield(Amount count);

    /// The stack itself if it is an evolved ball.
    Ref<ItemVo> _ball;
    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
};
