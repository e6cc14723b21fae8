#pragma once

#include "package/beauty/view/BeautyStageView.h"

class BeautyVo;

/// One beauty with her levels, and the way to all that raises them.
class BeautyMainView : public BeautyStageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_main.ui";
    using BeautyStageView::BeautyStageView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw();

    Ref<BeautyVo> _beauty;
};

/// A beauty who has just been won.
class BeautyGetView : public BeautyStageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_get.ui";
    using BeautyStageView::BeautyStageView;
    void active(const Ref<BeautyVo>& beauty);
};

/// Another player's beauty.
class BeautyLookOtherView : public BeautyStageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_look_other.ui";
    using BeautyStageView::BeautyStageView;
    void active(const Ref<BeautyVo>& beauty);
};
