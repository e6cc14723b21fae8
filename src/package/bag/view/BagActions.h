#pragma once

#include "package/bag/BagDefine.h"

/// A button below the grid of one tab.
struct BagAction {
    BAG_TAB_INDEX tab;
    /// Its name in the layout.
    std::string_view button;
    TextId caption;
    void (*run)();
};

std::vector<BagAction> getBagActions(BAG_TAB_INDEX tab);
