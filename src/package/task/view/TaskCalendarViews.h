#pragma once

#include "core/mvc/BaseView.h"
#include "package/task/TaskTables.h"
#include "package/viewmaster/TabPageView.h"

/// This week's activities, a line for each day. It is made when the page opens, and does not turn at midnight.
class TaskCalendarView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/task_calendar.ui";
    using TabPageView::TabPageView;
    void active();
};

/// An activity of the calendar, and the way to it.
class TaskCalendarDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/task_calendar_detail.ui";
    using BaseView::BaseView;
    void active(const ConfigRow<TaskCalendarCfg>& activity);
};
