#pragma once

#include "package/common/ResultPopup.h"
#include "package/dup/DupScreens.h"

/// The common award screen: of the endless and camp trials, the expedition and several bosses. The towers' result
/// screens derive from it.
class EndlessBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_endless_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const DupResultArgs& args);

protected:
    virtual int getCountdownSeconds() const { return 5; }
    /// Empties the winnings of the run that has ended.
    void deactive() override;

private:
    std::optional<BATTLE_TYPE> _shownType;
};

/// The victory on a floor of the trial tower or in a daily dungeon.
class TowerBattleSuccView : public EndlessBattleSuccView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_tower_succ.ui";
    using EndlessBattleSuccView::EndlessBattleSuccView;
    void active(const DupResultArgs& args);

private:
    int getCountdownSeconds() const override { return 10; }
    void bindAllEvents() override { onClick("btn_nextLayer", &TowerBattleSuccView::fightNextFloor); }
    void deactive() override;
    void fightNextFloor();
    void checkGuide();
};
