#pragma once

#include "core/mvc/BaseView.h"

/// A page of either tab frame. Its layout has the style "page", whose content it lays over the frame's page area, so
/// a page never repeats the frame's measures. Register it with `addPages`.
class TabPageView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Null once the frame is gone, or when it is of another class.
    template <class Frame>
    Ref<Frame> getFrame() const {
        return getParent().as<Frame>();
    }

    void setUpFrame() override { coverPageArea(); }
    void activeFrame() override { coverPageArea(); }

private:
    void coverPageArea();

    Ref<Widget> _page = find("wt_page");
};
