#pragma once

#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"

class DrawCourse;
class SpineAnimationRo;

/// One or ten draws at a time from a board of prizes, which fill a bar towards an award.
class ActivityDryDragonFortuneView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityDryDragonFortuneView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void reportVisit() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_SUCK_BLESSING_INFO& info);
    void showPrizes();
    ItemCount getCost(int times) const;
    void draw(int times);
    void onWon(const SC_SUCK_BLESSING& won);
    void playReveal();

    Ref<DrawCourse> _draw;
    Ref<SpineAnimationRo> _reveal;
    Ref<CostSlot> _held;
    SC_YUNYING_SUCK_BLESSING_INFO _info;
    /// In the order in which they are shown.
    ItemCounts _prizes;
};

/// All prizes of the dry dragon.
class ActivityDryDragonFortuneMoreAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityDryDragonFortuneMoreAwardView.ui";
    using BaseView::BaseView;
    void active(const DryDragonPrizesArgs& args);
};
