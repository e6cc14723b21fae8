#pragma once

#include "package/common/ViewPart.h"

/// What belongs to the roster below the grid of heroes: its places, and the way to second images.
class HeroRosterPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void refresh();
    void refreshCap();
};
