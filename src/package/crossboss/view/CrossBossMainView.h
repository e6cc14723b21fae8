/*
 * Declares the map view. redraw() is the one way in, from active() and from the update event, and
 * it calls the other drawing steps.
 */
#pragma once

#include "package/crossboss/CrossBossScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class SpineAnimationRo;

/// The map of the bosses, a city for each, on which today's stands out.
class CrossBossMainView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_main.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active() { redraw(); }

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void redraw();
    void showToday(Widget& city);
    void greet(Widget& portrait);
    void markFight(Widget& city);

    // Ordered by boss: the city at index 0 belongs to boss 1.
    std::vector<Ref<Widget>> _cities = findNumbered("wt_city");
    // Null while the effect is not on screen.
    Ref<SpineAnimationRo> _light, _fight;
};
