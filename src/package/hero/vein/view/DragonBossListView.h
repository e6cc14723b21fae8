#pragma once

#include "package/common/Figures.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The bosses that guard the player's level caps, in the order in which they are fought.
class DragonBossListView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/lv_boss_enter.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    std::string getPanelBg() const override;

    /// The marks of beaten bosses, and the one on the boss that awaits the player.
    void refreshMarks();
    static void onBossClick(int bossId);

    /// One for each boss.
    std::vector<Ref<Widget>> _nodes = findNumbered("wt_bossNode");
    std::vector<HeroFigure> _figures;
};
