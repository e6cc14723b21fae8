#pragma once

#include "core/mvc/BaseView.h"
#include "package/guild/war/view/GuildWarAchievementView.h"

// What the war map tells of the war: its course, how it is fought, and what can be achieved in it.

/// The six stages with their times, what came of those that are past, and how long the present one lasts.
class DorAduzeScheduleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_schedule.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void refresh();
    void showClock();

    Timer::Handle _clock = 0;
};

/// A picture of the war and its rules.
class DorAduzeStrategyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_strategy.ui";
    using BaseView::BaseView;

private:
    void setUp() override;
};

class DorAduzeAchievementView : public GuildWarAchievementView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_achievement.ui";
    using GuildWarAchievementView::GuildWarAchievementView;

private:
    void setUp() override;
    std::vector<TaskVo> getTasks(int tab) const override;
};
