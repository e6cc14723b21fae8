/*
 * Declares the main screen of the hero-rise pass. Its tab strip chooses between a list of levels
 * and a part for the tasks, and the show methods refill these from the model's record.
 */
#pragma once

#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/activity/view/ActivityScreen.h"
#include "package/common/PassTasks.h"

class ActivityHeroRiseVo;

/// The pass: its level, the awards of both tracks, and the tasks that bring points.
class ActivityHeroRiseView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/activityHeroRise.ui";
    using ActivityScreen::ActivityScreen;
    void active(const ActivityHeroRiseArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    // Null until the server has sent something about this pass.
    Ref<ActivityHeroRiseVo> getPass() const;
    void onAwardsChanged(const Ref<ActivityHeroRiseVo>& pass);
    void onProgress(const Ref<ActivityHeroRiseVo>& pass);
    void openPurchase();

    void showHead();
    void showPage();
    void showAwardList();
    // The level counts from 1, and the pass must exist.
    void fillLevel(Widget& row, int level) const;
    void showTasks();
    PassTask describeTask(RiseTasks list, const ActivityProgressVo& record);

    // The order follows RiseTab: awards first, then tasks.
    Ref<TabStrip> _tabs = TabStrip::create({find("sc1"), find("sc2")});
    Ref<List> _levels = find<List>("pgv_award");
    Ref<PassTasks> _tasks = makePart<PassTasks>(find("wt_tasks"));
};
