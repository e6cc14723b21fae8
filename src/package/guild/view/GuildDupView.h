#pragma once

#include "package/common/Figures.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildDialog.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

struct GuildDupVo;

/// The guild's bosses, which it meets one after the other. All that shows comes with `UpdateGuildDupList`.
class GuildDupView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildDup.ui";
    using GuildDialog::GuildDialog;
    void active() {}

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void refresh();
    void fillTab(Widget& tab, int boss);
    void chooseBoss(int boss);
    void markTab(int boss, bool isChosen);
    void showBoss(const GuildDupVo& boss);
    void showHealth(const GuildDupVo& boss);
    void showBoost(const GuildDupVo& boss);
    void showHarm(const GuildDupVo& boss);
    void showCounters();
    void showRally();

    void askToBoost();
    void askToRally();
    void challenge();
    void sweep();
    void buyTry();

    /// By its place; 0 before the bosses have come.
    int _chosen = 0;
    HeroFigure _figure;
    Ref<List> _tabs = find<List>("pgv_boss");
    Ref<Label> _boost = find<Label>("lab_attr"), _rally = find<Label>("lab_time");
};
