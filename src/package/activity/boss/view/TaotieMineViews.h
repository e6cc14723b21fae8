#pragma once

#include "package/activity/boss/ActivityBossScreens.h"
#include "package/common/HeroSlotsView.h"

class SpineAnimationRo;

/// A mine in which the player's heroes work: who they are, and what they bring to light.
class ActivityTaotieComeMineView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come_mine.ui";
    using BaseView::BaseView;
    void active(const TaotieMineArgs& args);

private:
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void requestData() const;
    void redraw(const SC_TAOTIE_COME_MINE_INFO& production);
    void showHeroes();
    void withdraw();

    TaotieMineArgs _mine;
};

/// The choice of two to five heroes, who go to the mine when it is confirmed.
class ActivityTaotieComeSelectHeroView : public HeroSlotsView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come_select.ui";
    using HeroSlotsView::HeroSlotsView;
    void active(const TaotieSelectHeroArgs& args);

private:
    HeroPickerContent getContent(CAMP camp) const override;
    void onConfirm() override;
    void showFight(Amount fight) override;

    TaotieSelectHeroArgs _args;
    Color _enough = _fight->getTextColor();
};

/// The last fight at a mine, or with the Taotie.
class ActivityTaotieComeReportView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come_report.ui";
    using BaseView::BaseView;
    void active(const TaotieReportArgs& args);

private:
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw(const SC_TAOTIE_COME_MINE_ACT_INFO& report);

    BattleId _battleId;
};
