#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/MilestoneBox.h"
#include "package/guild/GuildProtocol.h"

/// The three ways to contribute to the guild, and the day's boxes that all members fill together.
class GuildContributeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guildContribute.ui";
    using BaseView::BaseView;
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
class GuildContributeAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guildContributeAward.ui";
    using BaseView::BaseView;
    void active(const ItemCounts& awards);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
};
