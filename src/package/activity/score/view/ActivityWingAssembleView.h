/*
 * Declares a page of goals and of milestones with awards to pick from. Records enter through
 * redraw, picks gather in _picked and leave through claimMilestone.
 */
#pragma once

#include <map>

#include "package/activity/score/ActivityScoreProtocol.h"
#include "package/activity/score/BlessingScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// Goals bring points, and the points reach milestones, each with an award that the player picks himself.
class ActivityWingAssembleView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWingAssembleView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    // The values double as tab indices: showPage casts the chosen index to Page, and the titles
    // and red dots use the same order. A new page needs its place in each of them.
    enum Page { kGoals, kMilestones };

    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_GATHERING_INFO& info);
    void showPage(int page);
    void fillMilestone(Widget& row, const ActivityGatheringTargetVo& milestone);
    void fillChoice(Widget& cell, const ActivityGatheringTargetVo& milestone, const ItemCount& award);
    void claimMilestone(int id) const;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    // Each goal is given the same hero award, whatever its progress.
    Ref<GoalList> _goals = GoalList::create(
        *this, find<List>("pgv_goals"), [](Goal& goal, const ActivityProgressVo&) { goal.heroAward = kHeroOfGoals; });
    Ref<List> _milestones = find<List>("pgv_milestones");
    /// By milestone, until the next record.
    std::map<int, int> _picked;
    // Outlives a change of tab and is where active starts the tabs, so the first opening shows the
    // goals.
    Page _page = kGoals;
};
