#pragma once

#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/formation/view/MultiFormationView.h"

/// The player's three teams for the final, of which up to two may sit out. Those keep no hero from the others.
class ActivityBeautyBattleFormationView : public MultiFormationView {
public:
    using MultiFormationView::MultiFormationView;
    void active();

private:
    bool takesPart(int team) const override { return !_hideList.at(team); }
    void refreshOverViewItem(Widget& row, int team) override;
    void refreshItemHideState(Widget& row, int team) override;
    /// Only the two heroes count, not what else the teams have in common.
    bool canExchange(Place from, Place to) override;
    void swapTeams(int upper) override;
    void onOverViewSave() override;
    void onItemHideBtnClick(int team);
    void emptyTeam(int team);
    /// A team that sat out when the screen opened has what it had then, but for what the others use by now.
    void takeBack(int team);
    void rebuildTabs();
};
