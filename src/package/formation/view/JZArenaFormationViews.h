#pragma once

#include "package/formation/view/MultiFormationView.h"
#include "package/jzarena/model/JZArenaDefine.h"

// The editors of the Nine Provinces arena, which saves all teams of a kind at once.

/// What the attack and the defence teams have in common. With two teams the overview has a place for the third, which
/// the dan does not open yet.
class JZArenaTeamsView : public MultiFormationView {
public:
    using MultiFormationView::MultiFormationView;
    void active(const MultiFormationArgs& args);

protected:
    void initTabData() override;
    bool takesPart(int team) const override { return team < _teamNum; }
    void updateOverView() override;
    void refreshOverViewItem(Widget& row, int team) override;

    /// False, with that toast and the editor closed, when there is no season to save for.
    bool checkSeason(TextId closedNotice);
    /// Toasts when a team has no hero.
    bool checkTeams();
    void sendTeams(JZArenaDefine::FormationType kind);

    int _teamNum = 1;

private:
    bool _hasDrawnOverView = false;
};

class JZArenaAtkFormationView : public JZArenaTeamsView {
public:
    using JZArenaTeamsView::JZArenaTeamsView;

private:
    void initTabData() override;
    void refreshBottomBtnState() override;
    void handleBattleBtnClick() override { onOverViewSave(); }
    void onOverViewSave() override;
};

/// Of three defence teams, opponents cannot see one or two.
class JZArenaDefFormationView : public JZArenaTeamsView {
public:
    using JZArenaTeamsView::JZArenaTeamsView;

private:
    void addAllGlobalEventHandler() override;
    void initTabData() override;
    void refreshItemHideState(Widget& row, int team) override;
    void onOverViewSave() override;

    void refreshHideNum();
    void onItemHideBtnClick(int team);

    int _hideNum = 0;
};

/// The teams of either kind without an overview.
class JZArenaFormationView : public MultiFormationView {
public:
    using MultiFormationView::MultiFormationView;

private:
    void initTabData() override;
    void refreshBottomBtnState() override;
    // NOLINTNEXTLINE(bugprone-parent-virtual-call): unlike an artifact, it is not taken from another team
    void showBeautyChangeView() override { FormationView::showBeautyChangeView(); }
    void onOverViewSave() override;
};
