/*
 * Declares the main screen of the temples, with a full redraw and narrower ones for the tries and
 * the times.
 */
#pragma once

#include "package/eletemple/EleTempleScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The temples of the five elements.
class EleTempleView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/eletemple_main.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    std::string getPanelBg() const override;

    void redraw();
    void showTries();
    void showTemple(int type) const;
    void showTimes() const;

    // The temple of element `type` is at index `type - 1`. `bindAllEvents` reads this list, so it
    // must be filled before that runs.
    std::vector<Ref<Widget>> _temples = findNumbered("wt_temple");
};
