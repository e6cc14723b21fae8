#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The hero's gift skills.
class HeroGiftPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
