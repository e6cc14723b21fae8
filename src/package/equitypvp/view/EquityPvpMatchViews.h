#pragma once

#include "core/mvc/BaseView.h"
#include "package/equitypvp/EquityPVPScreens.h"

/// Leafs through the players among whom an opponent is drawn, and leads to the one that was found.
class EquityPvpMatchView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_match.ui";
    using BaseView::BaseView;
    /// Empty until the server has answered.
    void active();

private:
    void addAllGlobalEventHandler() override;
    void begin();
    void tick();
    void showCandidate(const EquityCandidate& player);

    int _ticks = 0;
    Timer::Handle _timer = 0;
};

/// Tells of a battle that another player began.
class EquityPvpScoreChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_score_change.ui";
    using BaseView::BaseView;
    void active(const SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE& change);
};
