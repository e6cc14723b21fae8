#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

EVENT(HERO_HANDBOOK_UPDATE)
EVENT(Hero_Collect_Award_Update)
EVENT(HERO_CATALOGUE_INFO)
EVENT(HERO_CATALOGUE_UPGRADE)

/// What resetting a camp's holy, or a totem, would return.
struct HolyResetPreview {
    int id = 0;
    ItemCounts awardList;
    bool isTotem = false;
};
EVENT(HERO_HOLY_UPDATE)
EVENT(HERO_HOLY_RESET_PREVIEW, HolyResetPreview)

EVENT(ACTIVE_HERO_FIGURE_UPDATE)
EVENT(HERO_FIGURE_RED_PT_UPDATE)
