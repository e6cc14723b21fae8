#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A kind of red bag that the system hands out.
struct ActivityRedBagCfg {
    /// The description takes the name of whoever sent the bag.
    TextId name, des;
    ItemTid item_tid;
    FIELDS(name, des, item_tid)
};
TABLE(getActivityRedBagCfg, "red_bag_activity_config", ActivityRedBagCfg)
