/*
 * Declares the full-screen view of the path, which redraws its parts through separate methods and
 * keeps only what must outlast a draw.
 */
#pragma once

#include "package/viewmaster/FullScreenBgViewMarter.h"

class SpineAnimationRo;

/// The expedition's path: fifteen floors with a box at every third.
class HeroExpeditionInfoView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/expeditInfo.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void redraw();
    void showEarnings();
    void showFloors();
    void showBoxes();
    Ref<Widget> getFloorButton(int floor) const;

    // The texture path in use since `active`, kept so that `deactive` removes that same one.
    std::string _background;
    Ref<SpineAnimationRo> _currentMark;
};
