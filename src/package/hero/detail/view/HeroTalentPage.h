#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The hero's talents.
class HeroTalentPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
