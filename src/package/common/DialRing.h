#pragma once

#include <vector>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

struct DialPrize {
    ItemCount award;
    /// It cannot be won again.
    bool isTaken = false;
};

/// Shows the prizes of a draw in the cells of "ui/dialRing.ui", where they appear one after another. Cells without a
/// prize are hidden.
void showDialPrizes(const std::vector<Ref<Widget>>& cells, const std::vector<DialPrize>& prizes);
