#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/activity/gift/OptionalGiftRecords.h"

/// The pages leave different things to the dialog.
struct OptionalItemDetailArgs {
    OptionalGift data;
    /// Of the button that ends the choice.
    std::string confirmLabel;
    /// Whether the dialog has to show the pack's limit and its fixed award.
    bool showsPack = false;
    Callback<void(const OptionalGiftChoices&)> onConfirm;
};
SCREEN(OptionalItemDetailView, OptionalItemDetailArgs)

SCREEN(ActivityWishLishView)
SCREEN(OptionalItemView)
SCREEN(ActivitySuperValueGiftPackageView)
