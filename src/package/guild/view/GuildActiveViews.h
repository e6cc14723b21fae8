#pragma once

#include "package/guild/view/GuildDialog.h"

/// The guild's activity level: what its members do for it, and what it gives them.
class GuildActiveView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildActive.ui";
    using GuildDialog::GuildDialog;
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
class GuildActiveAwardView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildActiveAward.ui";
    using GuildDialog::GuildDialog;
    void active();
};
