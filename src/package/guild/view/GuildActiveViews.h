#pragma once

#include "core/mvc/BaseView.h"

/// The guild's activity level: what its members do for it, and what it gives them.
class GuildActiveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guildActive.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void showUpgrade();
    void showTasks();
    void showAttrs();
    void showProgress();
};

/// The awards of every step.
class GuildActiveAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guildActiveAward.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
};
