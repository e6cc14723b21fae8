#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/equitypvp/EquityPVPScreens.h"

/// What the dans and the places of a season pay. Nothing is claimed here.
class EquityPvpAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_rank_award.ui";
    using BaseView::BaseView;
    void active();

private:
    enum ShowType { kStep, kRank };

    void addAllGlobalEventHandler() override;
    void choose(int tab);
    void showOwnRank();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// The players of one dan.
class EquityPvpStepRank : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_step_rank.ui";
    using BaseView::BaseView;
    void active(const SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO& dan);
};

/// The day's tasks of the contest.
class EquityPvpTaskView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_task_award.ui";
    using BaseView::BaseView;
    void active() { showTasks(); }

private:
    void addAllGlobalEventHandler() override;
    void showTasks();
};
