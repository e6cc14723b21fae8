#pragma once

#include "package/activity/score/ActivityScoreScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "package/common/CostSlot.h"
#include "package/common/MilestoneBox.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

class SpineAnimationRo;

/// A dragon blesses whoever brings it what it likes. Tasks bring points, and the points open chests.
class ActivityDragonBlessView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_bless.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_DRAGON_BLESSING_INFO& info);
    void choosePanel(int panel);
    void showBoxes();
    void showRedDots();
    bool canPay() const;
    void draw();
    /// The dragon has come to the end of a motion.
    void onMoved();

    SC_YUNYING_DRAGON_BLESSING_INFO _info;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<GoalList> _tasks = GoalList::create(*this, find<List>("pgv_taskList"), &ActivityDragonBlessView::wordTask);
    Ref<AwardChests> _chests = make<AwardChests>();
    Ref<CostSlot> _held, _price;
    Ref<SpineAnimationRo> _dragon;
    bool _isBlessing = false;

    static void wordTask(Goal& goal, const ActivityProgressVo& task);
};
