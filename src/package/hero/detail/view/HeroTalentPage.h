/*
 * Keeps the numbered talent widgets found in the layout. Slots count from 1, so slot 1 is the
 * first of them.
 */
#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The hero's talents.
class HeroTalentPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;

private:
    void redraw() override;
    void showSlot(int slot);
    void onEmptySlot(int slot) const;
    void onTalent(int slot) const;

    std::vector<Ref<Widget>> _slots = getRoot()->findNumbered("wt_talent");
};
