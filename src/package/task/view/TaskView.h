#pragma once

#include "package/task/TaskScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

struct UIChange;

/// Daily tasks, achievements, experience tasks and the weekly calendar.
class TaskView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;
    void choosePage(int position) override;
    /// Above the screens of its layer or, during a fight, above that.
    void raise();

private:
    void addAllGlobalEventHandler() override;
    void onTabRefresh(int position, Widget& cell, const TabData& tab) override;
    void markLockedTabs();
    void onScreenOpened(const UIChange& screen);
    void onScreenClosed(const UIChange& screen);

    std::vector<Tab> getTabList() override;
    double getHeight() const override { return 828; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};
