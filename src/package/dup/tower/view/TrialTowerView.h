/*
 * Completes TowerView for the trial tower: the overrides feed the shared list, the tries and the
 * purchases, while the other methods keep the award dot and the button to the high tower up to
 * date. active() is not virtual, so a call through a TowerView reference would leave those two
 * out.
 */
#pragma once

#include "package/battle/BattleEvents.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/view/TowerView.h"

/// The trial tower, from which the player also comes to the high tower.
class TrialTowerView : public TowerView {
public:
    static constexpr auto UI_FILENAME = "ui/trialTower.ui";
    explicit TrialTowerView(const ViewInit& init);
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    const TowerVo& getTower() const override;
    int getFloorCount() const override;
    const ItemCounts& getFirstAwards(int floor) const override;
    std::optional<std::string> getSweepText(int floor) const override;
    void openFloor(int floor) override;
    void reqBuyTry() override;
    void onReturned() override;

    void showAwardDot();
    void showHightTower();
    void showHightTowerDot();
    void showHightTowerFight();
    void onBattle(const BattleTypeNotice& notice);
    void enterHightTower();

    Ref<Widget> _hightTower = find("btn_highTower");
};
