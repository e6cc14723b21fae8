/*
 * Declares two pages that keep their widgets and goals side by side. The widgets are looked up
 * once, when the page is made, while the goals are replaced by each update. Drawing and tapping
 * both go by the index the two have in common.
 */
#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"

/// Four boxes, each with a wish to fulfil on the day.
class ActivitySeptemberAndAutumnView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySeptemberAndAutumnView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    TimeLeftLine getTimeLeftLine() const override { return {.color = "#67de45"}; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw(const SC_ACTIVITY_YUNYING_PROGRESS_INFO& packet);
    void fillBox(Widget& box, const ActivityProgressVo& goal) const;
    void openBox(int place) const;

    std::vector<Ref<Widget>> _boxes = findNumbered("wt_box");
    // Sorted by id, so an index here is also that of a box. Empty until the first update.
    ActivityGoals _goals;
};

/// A row of gifts. Those that can be claimed shake.
class ActivityStartworkView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityStartwork.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw(const ActivityGoals& goals);
    void fillGift(Widget& gift, const ActivityProgressVo& goal) const;
    void openGift(int place) const;

    std::vector<Ref<Widget>> _gifts = findNumbered("wt_gift");
    // A sorted copy of the list received, because openGift needs it after redraw has ended.
    ActivityGoals _goals;
};
