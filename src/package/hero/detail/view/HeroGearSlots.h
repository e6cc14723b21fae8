#pragma once

#include "package/hero/detail/view/HeroViewPart.h"
#include "platform/qx/Button.h"
#include "platform/qx/StateContainer.h"

/// The slots on both sides of the hero: equipment, runes, the totem and the war flag; and the button that puts on the
/// best equipment, or takes it all off. Slots count from 1. The group stands back until the player touches it.
class HeroGearSlots : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;
    void deactive() override;

    /// The slots slide in from both sides.
    void showInitEffect();
    /// Puts on what is better, while the button has its dot; otherwise takes everything off.
    void onPutin();
    const Ref<Button>& getPutinButton() const { return _putin; }

private:
    void redraw() override;
    /// On every tap on a slot.
    void showEquipNode();
    void fadeLater();

    void refreshEquip(int slot);
    void refreshPutin();
    void onEquipTap(int slot);
    int leaderEquip(int slot) const;

    // HeroGearSlotsAddOns.cpp
    void refreshRune(int slot);
    void removeRuneGlow(int slot);
    void onRuneTap(int slot);
    void refreshTotem();
    void onTotemTap();
    void refreshFlag();
    void onFlagTap();

    /// Equipment, then runes, the totem and the flag: the even ones stand on the right.
    std::vector<Ref<StateContainer>> _slots = getRoot()->findNumbered<StateContainer>("sc_slot");
    /// Where the layout has placed them, once they have moved.
    std::vector<Vec2> _places;
    Ref<Widget> _group = find("wt_equip");
    Ref<Button> _putin = find<Button>("btn_putin");
    bool _hasBetterEquip = false, _hasEquip = false, _putsOn = false;
};
