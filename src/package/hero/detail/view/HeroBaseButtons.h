#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// Voice, comments, lock and sharing, which fold away behind one button.
class HeroBaseButtons : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
