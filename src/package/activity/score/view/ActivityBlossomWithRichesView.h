#pragma once

#include "package/activity/score/ActivityScoreScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/Carousel.h"
#include "package/common/CostSlot.h"

/// Tasks bring points, and the points make flowers bloom. Each flower unlocks one of the gift boxes on the carousel,
/// for which the points are exchanged once the event is over.
class ActivityBlossomWithRichesView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityBlossomWithRichesView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_RICH_FLOWER_INFO& info);
    void showPhase();
    void showFlowers();
    void showFlower(Widget& node, const ScoreTarget& target, int index);
    void showBox();
    void exchange();
    void openTasks();

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card"), _titles = findNumbered("imgFont");
    Ref<Carousel> _carousel;
    Ref<CostSlot> _held;
    SC_YUNYING_RICH_FLOWER_INFO _info;
    bool _hasCards = false;
};
