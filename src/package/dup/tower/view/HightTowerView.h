/*
 * Declares the high tower's form of TowerView. The private overrides answer the base's questions
 * about this tower, and the remaining methods redraw what only this tower adds: masters, the award
 * dot and the filter's button.
 */
#pragma once

#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/view/TowerView.h"

/// The high tower, with the stars of its floors and the masters of some.
class HightTowerView : public TowerView {
public:
    static constexpr auto UI_FILENAME = "ui/advance_tower.ui";
    explicit HightTowerView(const ViewInit& init);
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    const TowerVo& getTower() const override;
    int getFloorCount() const override;
    const ItemCounts& getFirstAwards(int floor) const override;
    std::optional<std::string> getSweepText(int floor) const override;
    void openFloor(int floor) override;
    void reqBuyTry() override;
    void fillFloor(Widget& place, int floor) override;

    // Called for master floors only, once their panel is visible.
    void showMaster(Widget& panel, int floor);
    void showAwardDot();
    void showFilter();
};
