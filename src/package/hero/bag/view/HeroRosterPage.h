#pragma once

#include "package/common/ViewPart.h"

/// What belongs to the roster below the grid of heroes: its places, and the way to second images.
class HeroRosterPage : public ViewPart {
public:
    explicit HeroRosterPage(Ref<Widget> root);

    void refresh();
    void refreshCap();
};
