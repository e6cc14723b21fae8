#pragma once

#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/view/GuildDialog.h"

/// One red packet: the button that grabs a share, or who has got how much.
class GuildRedPacketGetView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildRedPacketGet.ui";
    using GuildDialog::GuildDialog;
    void active(const RedPacketId& id);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    /// The model replaces its records, so each redraw looks the packet up.
    void showState();
    void showSender();
    void showGrabs(const SC_GUILD_RED_PACKAGE_GET_LIST& packet);

    GuildRedPacketVo _packet;
};
