#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/GoalRow.h"
#include "package/common/TabStrip.h"
#include "package/common/ViewPart.h"
#include "platform/qx/List.h"

/// A task that brings points for a pass.
struct PassTask {
    /// Its title says what kind of task it is.
    Goal goal;
    /// What there is to do, and how far it is, in rich text.
    std::string target;
};

/// Tasks that are replaced by new ones at the same time.
struct PassTaskList {
    std::vector<PassTask> tasks;
    Timestamp resetTime = 0;
};

/// The task page of a pass: a tab for each list, such as the daily and the weekly tasks, and the time that the shown
/// list has left. A member of the view:
///
///     Ref<PassTasks> _tasks = makePart<PassTasks>(find("wt_tasks"));   // includes "ui/passTasks.ui"
class PassTasks : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// Claimable tasks come first and claimed ones last; else they stay in the order given. The chosen tab is kept.
    void show(std::vector<PassTaskList> lists);
    bool hasClaimable() const;
    /// From 0.
    int getChosen() const { return _tabs->getChosen().value_or(0); }

private:
    void showChosen(ScrollPosition position);

    Ref<TabStrip> _tabs = TabStrip::create(getRoot()->findNumbered("sc_tab"));
    Ref<List> _list = find<List>("pgv_task");
    std::vector<PassTaskList> _lists;
};
