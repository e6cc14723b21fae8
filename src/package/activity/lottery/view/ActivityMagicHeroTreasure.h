#pragma once

#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"

class DrawCourse;
class RunningLight;

/// Twelve prizes in a ring, with the two top ones above and below. A light gathers speed, and stops on the best prize
/// that was drawn.
class ActivityMagicHeroTreasure : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_magic_hero.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_MJZB_INFO& info);
    void showRing();
    void draw(DrawKind kind, bool isAgain = false);
    void onWon(const SC_MJZB_DRAW& won);
    void runTo(int prizeId);

    std::vector<Ref<Widget>> _cells = findNumbered("wt_awardItem");
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    SC_MJZB_INFO _info;
    /// The id of the prize in each cell; 0 where there is none.
    std::vector<int> _ring;
};
