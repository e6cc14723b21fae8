#pragma once

#include "core/mvc/BaseView.h"
#include "package/viewmaster/FrameGeometry.h"

/// A screen without a frame, or a page of one. Its layout has the style "page" or a "wt_page", which lies between the
/// bars; a layout that is a dialog has neither.
class BetweenBarsView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void setUpFrame() override {
        if (const Ref<Widget> page = findOptional("wt_page"))
            FrameGeometry::fitPage(*page, FrameGeometry::betweenBars());
    }
};
