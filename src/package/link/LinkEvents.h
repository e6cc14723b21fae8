#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

struct LinkArgs {
    /// One of `LinkId`.
    int linkId = 0;
    /// The stack that was used, for `LuckyTreasure` and `ChoosableGift`.
    Ref<ItemVo> item;
    /// For `HeroInfo`.
    HeroId heroId;
};

/// The same as `LinkController::openView`.
EVENT(LINK_OPEN_VIEW, LinkArgs)
