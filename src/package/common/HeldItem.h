#pragma once

#include "package/common/CostSlot.h"

/// Shows how many of an item the player holds, in the widget that includes "ui/heldItem.ui", or in any other with a
/// picture and a label. Keep the slot in the view.
[[nodiscard]] Ref<CostSlot> createHeldItem(const Ref<Widget>& holder, int tid,
                                           Callback<void(const ItemCount&)> onTap = detached(&openSourcesOf));

/// The price that a button names: its icon and the amount, on an include of "ui/costSlot.ui" within the button.
[[nodiscard]] Ref<CostSlot> createButtonPrice(const Ref<Widget>& row);
