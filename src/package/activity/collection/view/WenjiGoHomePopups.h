#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/collection/ActivityCollectionScreens.h"

/// A task of the way home: its award, and the way to it.
class ActivityWenjiGoHomeTaskView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWenjiGoHomeTaskView.ui";
    using BaseView::BaseView;
    void active(const WenjiGoHomeTaskArgs& args);

private:
    void bindAllEvents() override;
    void claim();

    WenjiGoHomeTaskArgs _args;
};

/// A building on the way home, and what reaching it brings.
class ActivityWenjiGoHomeTargetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWenjiGoHomeTargetView.ui";
    using BaseView::BaseView;
    void active(const WenjiGoHomeTargetArgs& args);

private:
    void bindAllEvents() override;

    WenjiGoHomeTargetArgs _args;
};
