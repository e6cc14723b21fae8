#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The four pieces of holy equipment.
class HeroHolyEquipPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

private:
    void redraw() override;
};
