#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The slots on both sides of the hero: equipment, runes, the totem and the war flag.
class HeroGearSlots : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;

    /// The slots slide in from both sides.
    void showInitEffect();

private:
    void redraw() override;
};
