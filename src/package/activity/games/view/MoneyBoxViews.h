#pragma once

#include "package/activity/games/ActivityGamesScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"

/// Tasks that fill a box, which comes by mail the next day. For money it becomes a better one.
class ActivitySurplusBoxFullOfMoneyView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitySurplusBoxFullOfMoneyView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void requestData() override;
    void deactive() override;

    void onBox(const SC_FULL_MONEY_INFO& box);
    void wordTask(Goal& goal, const ActivityProgressVo& task) const;
    void openUpgrade();
    void celebrate();

    /// None until the first packet.
    std::optional<SC_FULL_MONEY_INFO> _box;
    /// None once the player has the better box.
    ItemTid _lockedAward;
    Ref<GoalList> _tasks = GoalList::create(
        *this, find<List>("pgv_tasks"), [this](Goal& goal, const ActivityProgressVo& task) { wordTask(goal, task); });
};

/// The offer of the diamond box.
class ActivitySurplusBoxFullOfMoneyUpBoxView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitySurplusBoxFullOfMoneyUpBoxView.ui";
    using ActivityScreen::ActivityScreen;
    void active(const SC_FULL_MONEY_INFO& box);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw(const SC_FULL_MONEY_INFO& box);

    SC_FULL_MONEY_INFO _box;
};

/// All that a box holds.
class ActivitySurplusBoxFullOfMoneyReviewBoxView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitySurplusBoxFullOfMoneyReviewBoxView.ui";
    using BaseView::BaseView;
    void active(const MoneyBoxArgs& args);

private:
    void bindAllEvents() override;
};
