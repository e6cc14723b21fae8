#pragma once

#include "package/common/CostSlot.h"
#include "package/common/ViewPart.h"
#include "platform/qx/Button.h"

/// The hall's own level: its experience, what it gives, and the next step.
class SwornLevelPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void refresh();
    /// Whether the next step can be paid.
    bool canPayNext() const;
    /// The button does nothing while the effect of a new level plays.
    void setRising(bool isRising) { _isRising = isRising; }
    const Ref<Button>& getLevelButton() const { return _levelUp; }

private:
    void refreshCost();
    void refreshAttrs();
    bool canRise() const;
    void onLevelUp();

    bool _isRising = false;
    Ref<Button> _levelUp = getRoot()->find<Button>("btn_levelUp");
    Ref<CostSlot> _cost = CostSlot::create(getRoot()->find("wt_cost"), {.shortEntry = ShortEntry::Last, .decimals = 2});
};
