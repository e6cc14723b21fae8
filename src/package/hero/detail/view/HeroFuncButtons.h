#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The ways to the hero's add-ons, which fold away behind one button.
class HeroFuncButtons : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
