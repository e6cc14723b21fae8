#pragma once

#include <map>

#include "package/activity/pick/ActivityPickProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class DrawCourse;
class RunningLight;

/// A board of 21 prizes, from which each draw takes one. A light hops over those that are left, and stops on the first
/// that was drawn.
class ActivityTaotieProbeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityTaotieProbeView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_TAOTIE_DRAW_PANEL& info);
    void showBoard();
    void showRedDots();
    void mark(int cell, bool isDrawn);

    /// The cells of the prizes that are left.
    std::vector<int> getLeft() const;
    void draw(int times);
    void onDrawn(const SC_TAOTIE_DRAW_ONE_RESULT& drawn);
    void runTo(int cell);
    void onStopped();
    void onRevealed();
    void onFree();
    void reset();
    void playReset();

    bool isBusy() const;

    std::vector<Ref<Widget>> _cells = findNumbered("wt_cell");
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    RequestMark _reset{*this};
    SC_TAOTIE_DRAW_PANEL _info;
    /// By the ids of the prizes.
    std::map<int, int> _cellOf;
    /// The cells that were left at the tap.
    std::vector<int> _leftAtTap;
    SC_TAOTIE_DRAW_ONE_RESULT _drawn;
    /// A record that the board does not show yet; the awards show, but the next draw waits.
    bool _hasNewBoard = false, _isResting = false;
};
