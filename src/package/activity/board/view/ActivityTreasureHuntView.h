#pragma once

#include <map>

#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/view/ActivityPage.h"

class DrawCourse;
class RunningLight;

/// A ring of 24 cells. A throw of the dice moves a light along it, and the player gets what lies where it stops.
class ActivityTreasureHuntView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_treasure_hunt.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_QXXB_INFO& info);
    void showRing();
    Ref<Widget> makeCell(int position);
    void throwDice();
    /// The dice lie still, with that number up.
    void endRoll(int pips);
    void onThrown(const SC_QXXB_THROW_DICE& thrown);

    std::map<int, Ref<Widget>> _cells;
    Ref<RunningLight> _light;
    Ref<DrawCourse> _throw;
    SC_YUNYING_QXXB_INFO _info;
};
