#pragma once

#include "package/formation/view/MultiFormationView.h"

/// The base of the editors of arenas in which the player's dan says how many teams fight. With two of them the overview
/// has a place for the third, which the dan does not open yet.
class DanTeamsView : public MultiFormationView {
public:
    using MultiFormationView::MultiFormationView;
    void active(const MultiFormationArgs& args);

protected:
    void initTabData() override;
    bool takesPart(int team) const override { return team < _teamNum; }
    void updateOverView() override;
    void refreshOverViewItem(Widget& row, int team) override;

    /// Toasts when a team has no hero.
    bool checkTeams();

    int _teamNum = 1;

private:
    bool _hasDrawnOverView = false;
};
