#pragma once

#include <string>
#include <vector>

#include "package/common/ViewPart.h"

/// Up to four lines of gained attributes, "lab1" to "lab4", that appear beside a banner and rise as they fade. Their
/// panel is as high as what they need.
class GainFlight : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override { _place = getRoot()->getPosition(); }

    /// Without a gain the panel is hidden.
    void show(const std::vector<std::string>& gains);
    void stop();

private:
    Vec2 _place;
};
