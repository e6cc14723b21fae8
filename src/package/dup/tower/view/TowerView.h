#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/RequestMark.h"
#include "package/dup/tower/model/vo/TowerVo.h"
#include "package/rank/model/RankDefine.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// What tells the two towers apart on their screens.
struct TowerLook {
    RankType board{};
    ParamId<int> freeTries;
    TextId help;
    /// After news of the tries the tower scrolls back to the current floor: how soon, and for how long.
    double returnDelay = 0, returnSeconds = 0;
};

/// The screen of a tower. Its floors are one long list, with the player's head beside the one to fight next; around it
/// stand his tries and the best three climbers. Its layout includes "ui/tower.ui".
class TowerView : public FullScreenBgViewMarter {
public:
    TowerView(const ViewInit& init, const TowerLook& look) : FullScreenBgViewMarter(init), _look(look) {}
    void active();

protected:
    virtual const TowerVo& getTower() const = 0;
    virtual int getFloorCount() const = 0;
    virtual const ItemCounts& getFirstAwards(int floor) const = 0;
    /// What stands on the highest cleared floor while it can be swept.
    virtual std::optional<std::string> getSweepText(int floor) const = 0;
    virtual void openFloor(int floor) = 0;
    virtual void reqBuyTry() = 0;
    /// For what a floor shows besides.
    virtual void fillFloor(Widget& /*place*/, int /*floor*/) {}
    /// The current floor has come back into view.
    virtual void onReturned() {}

    /// News of the tries or the current floor.
    void refresh();
    void refreshFloors() { _floors->refreshItems(); }
    /// Scrolls to the floor unless it can be seen.
    Ref<Widget> showFloorAtOnce(int floor);

private:
    std::string getPanelBg() const override { return "star_tower_14.png"; }
    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void deactiveFrame() override { removeEntryEffect(); }
    void removeEntryEffect();

    /// The roof is the first row, and the base below floor 1 the last.
    int indexOf(int floor) const { return getFloorCount() + 1 - floor; }
    void fillRow(Widget& row, int index);
    void showFloor(Widget& place, int floor);
    void tapFloor(int floor);
    void showTries();
    void showTopThree();
    void buyTry();

    void returnSoon();
    void onReturnDue();
    void scrollToCurrent(double seconds);
    void followScroll();

    const TowerLook& _look;
    Ref<List> _floors = find<List>("pgv_floors");
    Ref<Widget> _marker = find("wt_marker");
    std::vector<Ref<Widget>> _tiles = findNumbered("img_tile");
    /// Each try costs more than the last.
    RequestMark _buying{*this};
};
