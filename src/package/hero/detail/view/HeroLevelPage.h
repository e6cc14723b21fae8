#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// Levels and steps: what the hero is worth, its skills, and the button that raises it.
class HeroLevelPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
