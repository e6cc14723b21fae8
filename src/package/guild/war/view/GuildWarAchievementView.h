#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/task/TaskProtocol.h"

/// What can be achieved in the guild wars, alone and with the guild. Another war has feats of its own.
class GuildWarAchievementView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_achievement.ui";
    using BaseView::BaseView;
    void active();

protected:
    /// Those that a tab lists, in their order.
    virtual std::vector<TaskVo> getTasks(int tab) const;
    /// What can be claimed comes first.
    static bool isCompleted(const TaskVo& task) { return task.state == TaskState::Completed; }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void showTasks(ScrollPosition position);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};
