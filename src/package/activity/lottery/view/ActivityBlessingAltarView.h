#pragma once

#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"

class DrawCourse;
class RunningLight;

/// Eight prizes lie around an altar, and a light stops on the one that was drawn. Each draw fills a bar that ends with
/// a grand prize, and diamonds lay out other prizes.
class ActivityBlessingAltarView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityBlessingAltar.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    TimeLeftLine getTimeLeftLine() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_BLESSING_ALTAR_PLUS_INFO& info);
    void showPrizes();
    void showButtons();
    bool isClosed() const { return getTimeLeft() <= 0; }
    /// False, and the player is told why, once the activity is over.
    bool checkOpen() const;
    /// Whether the player can pay a draw. One who cannot is led to what he lacks.
    bool checkCost() const;
    void drawOnce();
    void drawAll();
    void refresh();

    void onWon(const SC_YUNYING_BLESSING_ALTAR_PLUS_BUY& won);
    void runTo(int prizeId);

    std::vector<Ref<Widget>> _cells = findNumbered("wt");
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    SC_YUNYING_BLESSING_ALTAR_PLUS_INFO _info;
    /// Where the light goes on when it has run.
    int _restingCell = 1;
};
