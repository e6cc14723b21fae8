#pragma once

#include "package/formation/view/DanTeamsView.h"
#include "package/jzarena/model/JZArenaDefine.h"

// The editors of the Nine Provinces arena, which saves all teams of a kind at once.

/// What the attack and the defence teams have in common.
class JZArenaTeamsView : public DanTeamsView {
public:
    using DanTeamsView::DanTeamsView;

protected:
    /// False, with that toast and the editor closed, when there is no season to save for.
    bool checkSeason(TextId closedNotice);
    void sendTeams(JZArenaDefine::FormationType kind);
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
