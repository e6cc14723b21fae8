#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"

/// Presents a feature that has just opened, for a moment.
class GuideShowView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guide_show.ui";
    using BaseView::BaseView;
    void active(const GuideShowArgs& args);

private:
    void bindAllEvents() override { onClick("img_bg", &GuideShowView::finish); }
    void deactive() override;
    void finish();

    Callback<void(Vec2)> _onDone;
};
