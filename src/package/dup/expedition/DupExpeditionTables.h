/*
 * Describes the config rows of the expedition: difficulties with their floors, and the award boxes
 * that floors refer to.
 */
#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct ExpeditionFloorCfg {
    int floor = 0;
    // Key of the row in the box table, which holds that box's awards.
    RowKey<"expedition_box_config"> box_index;
    ItemCounts awards;
    FIELDS(floor, box_index, awards)
};

/// A difficulty of the expedition.
struct ExpeditionCfg {
    // An inclusive minimum: a fight value equal to it is enough.
    Amount need_fight = 0;
    std::vector<ExpeditionFloorCfg> floor_list;
    /// The sum of its floors and boxes.
    ItemCounts awards_show;
    FIELDS(need_fight, floor_list, awards_show)

    bool canChoose(Amount fight) const { return fight >= need_fight; }
};
TABLE(getExpeditionCfg, "expedition_config", ExpeditionCfg)

struct ExpeditionBoxCfg {
    ItemCounts awards;
    FIELDS(awards)
};
TABLE(getExpeditionBoxCfg, "expedition_box_config", ExpeditionBoxCfg)

namespace DupDefine {

// A current floor of 16 is thus one past the last.
inline constexpr int kExpeditionFloors = 15;

}  // namespace DupDefine
