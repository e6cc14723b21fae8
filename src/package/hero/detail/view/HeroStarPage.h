#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The next star, and the heroes and items that it consumes.
class HeroStarPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
