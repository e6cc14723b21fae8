#pragma once

#include "core/base/EventDispatcher.h"
#include "package/adventure/AdventureRecords.h"

class AdventureGridInfoVo;

/// The hub of the exploration modes.
EVENT(ADVENTURE_OPEN_VIEW)
/// The floor or, before the player has chosen his heroes, that choice.
EVENT(ADVENTURE_OPEN_GOD_VIEW)

EVENT(ADVENTURE_INFO_UPDATE)
EVENT(ADVENTURE_FLOOR_UDPATE)
EVENT(ADVENTURE_KILL_NUM_UDPATE)
EVENT(ADVENTURE_CHOOSE_HERO_UDPATE)
/// For each changed cell; then once for all of them.
EVENT(ADVENTURE_GRID_INFO_UPDATE, Ref<AdventureGridInfoVo>)
EVENT(ADVENTURE_GRID_LIST_UPDATE)
EVENT(ADVENTURE_BLESSING_INFO_UDPATE)
EVENT(ADVENTURE_HERO_INFO_UDPATE)
EVENT(ADVENTURE_TARGET_AWARD_UDPATE)
EVENT(ADVENTURE_SKIP_STATE_UPDATE)

EVENT(ADVENTURE_SHOP_INFO_UPDATE)
/// With the changed goods, also those of a summoned merchant.
EVENT(ADVENTURE_SHOP_GOODS_UPDATE, std::vector<AdventureGoodsInfoVo>)
