#pragma once

#include "core/mvc/BaseView.h"
#include "package/excursion/ExcursionScreens.h"

/// A city before its gates: what is known of it, and how its siege begins, goes on or ends.
class ExcursionSiegeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_siege.ui";
    using BaseView::BaseView;
    void active(const ExcursionFloorArgs& args);

private:
    void bindAllEvents() override;
    void start();
    void goOn();

    int _floor = 0;
};

/// What all boxes of a city hold together.
class ExcursionAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_award.ui";
    using BaseView::BaseView;
    void active(const ExcursionFloorArgs& args);

private:
    void bindAllEvents() override { onClick("btn_sure", &ExcursionAwardView::close); }
};
