#pragma once

#include "core/ui/Screen.h"
#include "package/props/ItemRecords.h"

/// What the reward display may show besides the items.
struct GetItemExtras {
    /// A line under the title.
    std::string titleDes;
    std::vector<AwardedHero> heroList;
};

struct GetItemViewArgs {
    /// One of `ITEM_SOURCE_TYPE` or `ITEM_CLIENT_SOURCE_TYPE`; 0 for none.
    int sourceType = 0;
    /// A full record carries `rune_info`, if only an empty one; of any other, the template and the count show.
    ServerItems awardList;
    GetItemExtras extras;
};
SCREEN(GetItemView, GetItemViewArgs)

struct ItemSourceArgs {
    int tid = 0;
    std::optional<int> subType;
    std::optional<Amount> leftNum;
};
SCREEN(ProItemSourceView, ItemSourceArgs)
