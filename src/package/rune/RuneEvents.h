#pragma once

#include "core/base/EventDispatcher.h"
#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"

struct RuneRefined {
    BAG_TYPE package_type{};
    ItemId id;
    HeroId hero_id;
};
struct RuneFused {
    HeroId heroId;
    ItemId itemId;
};
EVENT(Rune_Refine_Succ, RuneRefined)
/// On every answer, which carries no result.
EVENT(Rune_Fuse_Succ, RuneFused)
