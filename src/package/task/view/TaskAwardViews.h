#pragma once

#include "core/mvc/BaseView.h"
#include "package/task/TaskScreens.h"

/// Shows what a box holds. Nothing is claimed here.
class TaskAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/task_award.ui";
    using BaseView::BaseView;
    void active(const TaskAwardArgs& args);

private:
    void bindAllEvents() override;
};

/// Slides in from the top when a task is completed, and leads to it. A later one takes its place.
class TaskNoticeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/task_notice.ui";
    using BaseView::BaseView;
    void active(const TaskVo& task);

private:
    void bindAllEvents() override;
    void setUp() override;
    void slide();
    void openTask();

    TaskType _type{};
    Ref<Widget> _container = find("wt_container");
    /// Its places, shown and above the screen.
    Vec2 _rest, _hidden;
};
