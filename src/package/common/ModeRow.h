#pragma once

#include <optional>

#include "base/Callback.h"
#include "core/utils/UIUtil.h"
#include "package/common/GameTypes.h"

/// A mode as a hub lists it.
struct ModeEntry {
    std::string picture;
    std::string description;
    /// Cells that only say what kinds of award there are.
    std::vector<ItemTid> awards;
    /// What opens the mode, in rich text. With it the row is dark, and the awards lie in that shade.
    std::optional<std::string> lockNotice;
    bool hasRedDot = false;
    /// Left out, the dot stands in the row's top right corner.
    std::optional<BadgeOptions> redDotPlace;
    /// Also while the mode is locked.
    Callback<> onTap;
};

/// Fills a row of "ui/modeRow.ui". A notice that counts down is a `startCountdown` on its "rlbl_open_condition".
void showMode(Widget& row, const ModeEntry& mode);
