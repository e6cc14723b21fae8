#pragma once

#include "package/common/Figures.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// A boss, who can be fought on his day.
class CrossBossView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const CrossBossArgs& args);

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void redraw();
    void showState(const std::string& bossName);
    void setAwake(bool isAwake);
    void challenge();

    int _bossId = 0;
    HeroFigure _figure;
    /// Behind and before the boss's shadow.
    std::vector<Ref<SpineAnimationRo>> _shades;
};
