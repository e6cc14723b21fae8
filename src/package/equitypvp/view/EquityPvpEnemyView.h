#pragma once

#include "core/mvc/BaseView.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/formation/model/TeamDraft.h"

/// The last step before a contest battle: the opponent's teams over the player's own, whose order he may still change.
/// It begins by itself once the time for that has run out.
class EquityPvpEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_format.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showEnemy();
    void showSelf();
    void showBuff();
    void loadTeams();
    void showTeams();
    void showTimeLeft(int secondsLeft);
    void onCount(int seconds);

    void swapTeams(int upper);
    /// Toasts, and saves nothing, while a team has no hero.
    bool saveTeams();
    void attack();
    void matchAgain();

    /// The line-ups of the dan at which the screen was opened.
    std::vector<Formation_Type> _types;
    /// One for each, in the order in which they will fight.
    std::vector<TeamDraft> _teams;
    bool _isStarting = false, _hasAttacked = false;
};
