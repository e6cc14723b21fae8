#pragma once

#include "package/hero/detail/view/HeroViewPart.h"

/// The four pieces of holy equipment, and the ways to more. In the peach garden they come from the leader.
class HeroHolyEquipPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;

private:
    void redraw() override;
    void refreshSlot(int slot);
    void showPiece(int slot, const Ref<ItemVo>& piece);
    void onSlotTap(int slot);
    bool isLent(int slot) const;

    std::vector<Ref<Widget>> _slots = getRoot()->findNumbered("wt_slot");
};
