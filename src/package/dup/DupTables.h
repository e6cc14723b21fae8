#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// An entry of the dungeon hub.
struct DuplicateListCfg {
    TextId des;
    std::string icon;
    std::vector<ItemTid> awards;
    FIELDS(des, icon, awards)
};
TABLE(getDuplicateListCfg, "duplicate_list_config", DuplicateListCfg)
