#pragma once

#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

/// A track of days, each with its awards, which are claimed day by day. The goal of each day has its number.
class DayTrackPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;

protected:
    virtual int chooseDay() const = 0;
    /// The day to which a long track scrolls.
    virtual int getDayInView() const { return getFurthest(); }
    virtual void showItem(Widget& node, const ActivityProgressVo& day) = 0;
    virtual void showChosen(const ActivityProgressVo& day) = 0;
    virtual void onDayTapped(int /*day*/) {}

    /// The last that the player has reached; 1 if none. With a state, the last in that state.
    int getFurthest(std::optional<ITEM_AWARD_STATE> state = {}) const;
    void choose(int day);
    int getChosen() const { return _chosen; }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw(const SC_ACTIVITY_YUNYING_PROGRESS_INFO& goals);
    void showDay(Widget& node, const ActivityProgressVo& day);
    void claimChosen() const;
    const ActivityProgressVo* findChosen() const;

    Ref<List> _days = find<List>("pgvProgress");
    ActivityGoals _goals;
    /// 0 before the first choice.
    int _chosen = 0;
};

/// The player chooses a day to see all of its awards.
class ActivityDoubleHoliday : public DayTrackPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityDoubleHoliday.ui";
    using DayTrackPage::DayTrackPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    int chooseDay() const override { return getChosen() != 0 ? getChosen() : getFurthest(); }
    void showItem(Widget& node, const ActivityProgressVo& day) override;
    void showChosen(const ActivityProgressVo& day) override;
    void onDayTapped(int day) override;
};

/// The page chooses the day: the last that can be claimed or else, the last that was reached.
class ActivityExquisiteView : public DayTrackPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityExquisite.ui";
    using DayTrackPage::DayTrackPage;

private:
    HallLook getLook() const override;
    int chooseDay() const override;
    int getDayInView() const override { return getChosen(); }
    void showItem(Widget& node, const ActivityProgressVo& day) override;
    void showChosen(const ActivityProgressVo& day) override;
};
