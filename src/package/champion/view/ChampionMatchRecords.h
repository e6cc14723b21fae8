#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"
#include "platform/qx/List.h"

/// Bets are open somewhere: shows what they can win, and the way there. It closes by itself after a while.
class ActivitySignView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_sign.ui";
    using BaseView::BaseView;
    void active(const ActivitySignArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;

    Callback<> _okFunc;
};

/// The player's matches in the championship.
class ChampionMatchLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_match_log.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showLog(const std::vector<ChampionMatchLog>& matches);
};

/// What each hero did in a match, beside the total of his side.
class ChampionReportView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_report.ui";
    using BaseView::BaseView;
    void active(const ChampionReport& report);

private:
    void bindAllEvents() override;

    BattleId _battle;
};
