#pragma once

#include "package/common/GameTypes.h"

struct CostLineOptions {
    /// "held/needed" in place of the amount needed alone.
    bool showsHeld = false;
    /// Picks the red that suits a dark ground or a button.
    bool onDark = false;
};

/// For a `RichLabel`: each entry's icon and amount, the amount red while the player is short of it.
std::string costLine(const ItemCounts& cost, const CostLineOptions& options = {});
/// An item's picture.
std::string itemIconPath(int tid);
/// For a `RichLabel`: an item's icon within a line of text.
std::string itemIconMarkup(int tid, int size = 36);
