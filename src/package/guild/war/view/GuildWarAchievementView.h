#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"

/// What can be achieved in the guild wars, alone and with the guild.
class GuildWarAchievementView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_achievement.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void showTasks();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};
