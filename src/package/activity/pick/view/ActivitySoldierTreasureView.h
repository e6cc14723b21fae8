#pragma once

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class DrawCourse;
class SpineAnimationRo;

/// The player chooses a grand prize, and draws from a pool that every draw makes smaller. Once the grand prize has
/// come, diamonds fill the pool again.
class ActivitySoldierTreasureView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitySoldierTreasure.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    /// Unless it still has to wait.
    void showNextInfo();
    void showInfo(const SC_WISH_DRAW_PANEL& info);
    void showBoard();
    void showGrandPrize();
    /// What can still be drawn, the grand prize first.
    std::vector<WishDrawCell> getLeft() const;
    const WishDrawCell* findGrandPrize() const;

    void draw(int times);
    /// Once.
    Ref<SpineAnimationRo> playOnChest(const char* effect);
    /// At the end of whichever of the two animations is over first.
    void sendDraw();
    void onChestClosed();
    void onDrawn(const SC_WISH_DRAW_ONE_RESULT& drawn);
    bool isBusy() const;

    void chooseGrandPrize();
    void openPrizes();
    void askToReset();
    void offerReset();
    void reset();

    Ref<SpineAnimationRo> _chest, _glow;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    RequestMark _reset{*this};
    SC_WISH_DRAW_PANEL _info;
    /// Waits while a draw is under way.
    std::optional<SC_WISH_DRAW_PANEL> _nextInfo;
    /// Of the draw that is yet to be sent, and of the last one.
    int _timesToSend = 0, _times = 0;
    bool _isOpening = false;
};
