#pragma once

#include "core/mvc/BaseView.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildDialog.h"
#include "platform/qx/List.h"

/// All members, with what concerns the membership: recruiting, applications, and leaving the guild.
class GuildMemberView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guildMemberList.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void refresh();
    void showApplyRed();
    void askToLeave();
    void askToRecruit();
};

/// What the player can do about one member.
class GuildManagerView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildManager.ui";
    using GuildDialog::GuildDialog;
    void active(const Ref<GuildMemberVo>& member);

private:
    void bindAllEvents() override;
    void handOver();
    void promote();
    void askToExpel();
    void askToReplace();

    Ref<GuildMemberVo> _member;
};

class GuildApplyView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildApply.ui";
    using GuildDialog::GuildDialog;
    void active() { refresh(); }

private:
    void addAllGlobalEventHandler() override;
    void refresh();
};

/// Those who have not yet done what a kind of log entry tells of, and a way to remind them.
class GuildLogCheckMemberView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildMemberList.ui";
    using GuildDialog::GuildDialog;
    void active(GUILD_LOG_TYPE type);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void refresh();

    GUILD_LOG_TYPE _type{};
};
