/*
 * Declares a page that sets the score of a day beside that of a whole event. A record enters
 * through redraw, which passes it on to showBoxes and showTarget without storing it.
 */
#pragma once

#include "package/activity/score/ActivityScoreScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "package/common/AwardBoxes.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// Daily tasks bring points, which count for chests of the day and for targets of the whole event.
class ActivityHegemonyView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_hegemony.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_DYNASTY_INFO& info);
    void showBoxes(const SC_YUNYING_DYNASTY_INFO& info);
    void showTarget(Widget& row, const ScoreTarget& target);

    // These three are set up while the page is being constructed, so the layout's nodes must exist
    // by then.
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc"));
    Ref<GoalList> _tasks = GoalList::create(*this, find<List>("pgv_task"));
    Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_box"), {.isByValue = true});
};
