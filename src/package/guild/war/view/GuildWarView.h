#pragma once

#include "package/guild/war/model/GuildWarRecords.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The war's home: the towers of either guild on a long map, the stars won so far, and the way to all else.
class GuildWarView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    enum class MapType { Own = 1, Foe };
    /// What the player sees besides the map.
    enum class Panel { War, Waiting, NoPart };

    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void refreshPanel();
    Panel getPanel() const;
    void showPanel(Panel panel);
    void createMap();
    void fillMapImage(Widget& image, int index);
    void fillTower(Widget& place, const GuildWarTower& tower, int number);
    void onTower(const GuildWarTower& tower) const;
    void refreshTop();
    void showCountdown();
    void refreshRank();
    void refreshBottom();

    void refreshLogDot();
    void refreshBoxDots();
    void refreshTaskDots();
    void refreshShopDots();
    void openBoxes();

    MapType _mapType = MapType::Foe;
    /// As the map was built.
    GuildWarStatus _status{};
    std::vector<GuildWarTower> _towers;
    Timer::Handle _countdown = 0;
    /// Time was left at the last tick.
    bool _isCounting = false;
};
