#pragma once

#include "core/ui/Screen.h"
#include "package/heaven/HeavenPrayRecords.h"

struct HeavenPrayResultArgs {
    int prayId = 0;
    PrayKind kind = PrayKind::One;
    ItemCounts awards;
};
SCREEN(HeavenPrayResultView, HeavenPrayResultArgs)

/// Rich text.
SCREEN(HeavenPrayAwardView, std::string)

SCREEN(HeavenShopView)
