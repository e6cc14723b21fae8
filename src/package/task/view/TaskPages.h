#pragma once

#include "package/common/AwardBoxes.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/List.h"

/// Today's tasks, and the boxes that their liveness opens.
class TaskDailyView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/task_daily.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void setUp() override;
    void addAllGlobalEventHandler() override;
    void refreshAll();
    void showBoxes();
    void showLiveness();
    void showTasks();

    Ref<AwardBoxes> _boxes;
};

class TaskAchievementView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/task_achievement.ui";
    using TabPageView::TabPageView;
    void active() { showTasks(); }

private:
    void addAllGlobalEventHandler() override;
    void showTasks();
};

/// The tasks that are done once, with their date. Inner tabs show all or one kind of them.
class TaskExperienceView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/task_experience.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void refreshAll();
    void choose(int kind);
    void showTasks();

    /// 0 for all, else a `TaskSubtype`.
    int _kind = 0;
    Ref<List> _kinds = find<List>("pgv_tab");
};
