#pragma once

#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/view/ActivityScreen.h"

/// A task of the square: how far it is, what it brings, and the way to it.
class ActivityLineLineDetailView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityLineLineDetail.ui";
    using ActivityScreen::ActivityScreen;
    void active(const LineLineTaskArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onDetail(const SC_SOUL_ARRAY_TASK_DETAIL& detail);
    void goThere();

    SC_SOUL_ARRAY_TASK_DETAIL _detail;
};

/// The box of a line: which tasks it takes, and what it holds.
class ActivityLineLineBoxDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityLineLineDetail.ui";
    using BaseView::BaseView;
    void active(const SC_SOUL_ARRAY_AWARD_DETAIL& detail);

private:
    void bindAllEvents() override;
};
