#pragma once

#include "package/activity/pick/view/FlipCards.h"
#include "package/common/RequestMark.h"

class CardBoard;

/// Twelve cards lie face down, and the player turns them with draws that tasks bring. A full board turns back by
/// itself, and one that is not for diamonds.
class ActivityNewYearsDayFlipCard : public FlipCardPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityNewYearsDayFlipCard.ui";
    using FlipCardPage::FlipCardPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_TWICE& info);
    void showCounts();
    void showBoard();
    /// The cards that lie face up, and should not.
    std::vector<int> getCovered() const;

    void draw(int card);
    void onDrawn(const SC_YUNYING_TWICE_DRAW& drawn);
    void light(const std::vector<int>& cards);
    void onSettled();
    void showWon();
    void refresh();
    void onRefreshed(const SC_YUNYING_TWICE_REFRESH& answer);
    void coverAll();

    Ref<CardBoard> _board;
    SC_YUNYING_TWICE _info;
    /// Not yet shown.
    ItemCounts _won;
    RequestMark _refresh{*this};
};

/// The tasks that bring draws. They can be exchanged for others once.
class ActivityNewYearsDayFlipCardTask : public FlipCardTaskView {
public:
    static constexpr auto UI_FILENAME = "ui/activityNewYearsDayFlipCardTask.ui";
    using FlipCardTaskView::FlipCardTaskView;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void requestTasks() override;
    void onTasks(const ActivityGoals& tasks) override;
    void refreshTasks();

    /// Until a task in progress has been seen.
    bool _isAllDone = true;
    int _refreshState = 0;
};
