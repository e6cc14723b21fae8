#pragma once

#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildDialog.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/ListBox.h"

/// What happened in the guild, day by day: all of it, or only one kind.
class GuildLogView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildLog.ui";
    using GuildDialog::GuildDialog;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void choose(GUILD_LOG_TYPE type);
    void refresh();
    void addRows();

    /// A day's heading, or what happened at that time.
    struct Line {
        Timestamp time = 0;
        std::optional<std::string> text;
    };

    GUILD_LOG_TYPE _type = GUILD_LOG_TYPE::COMMON;
    /// Those that have no row yet.
    std::vector<Line> _lines;
    Ref<ListBox> _rows = find<ListBox>("lb_log");
    /// In the order of their types.
    std::vector<Ref<Checkbox>> _kinds{find<Checkbox>("cb_war"), find<Checkbox>("cb_contribute"),
                                      find<Checkbox>("cb_dup")};
};
