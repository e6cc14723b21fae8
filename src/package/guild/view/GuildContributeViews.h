#pragma once

#include "package/common/MilestoneBox.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/view/GuildDialog.h"

/// The three ways to contribute to the guild, and the day's boxes that all members fill together.
class GuildContributeView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildContribute.ui";
    using GuildDialog::GuildDialog;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void refreshExp();
    void showBoxes();

    Ref<AwardChests> _chests = make<AwardChests>();
};

/// What a box holds that cannot be opened now.
class GuildContributeAwardView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildContributeAward.ui";
    using GuildDialog::GuildDialog;
    void active(const ItemCounts& awards);

private:
    void bindAllEvents() override;
};
