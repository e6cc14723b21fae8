/*
 * A screen that passes its two numbers straight to a progress bar and leaves its picture to the
 * dressing shared with the login screen.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/loading/view/StartUpBackground.h"
#include "platform/qx/ProgressBar.h"

/// A picture and a bar.
class LoadingView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/loading.ui";
    using BaseView::BaseView;

    void setMaximumValue(double value) { _bar->setMaxValue(value); }
    void setValue(double value) { _bar->setValue(value); }

private:
    void setUp() override { dressStartUpScreen(*find("img_bg"), *find("wt1")); }

    // Found while the view is constructed, so the widgets must exist once the base constructor
    // returns.
    Ref<ProgressBar> _bar = find<ProgressBar>("pb_bar");
};
