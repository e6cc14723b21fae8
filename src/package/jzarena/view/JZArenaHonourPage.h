#pragma once

#include "package/common/ViewPart.h"

/// The best of the last season, whom the player can like, and what his own rank would earn him.
class JZArenaHonourPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show();
    void showHonours();
};
