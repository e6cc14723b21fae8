#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A gem of the exclusive treasure, keyed by its item template.
struct GemCfg {
    int type = 0;
    /// A treasure takes one gem of each.
    int sub_type = 0;
    TextId subtype_name;
    AttrValues attr;
    FIELDS(type, sub_type, subtype_name, attr)
};
TABLE(getGemEquipCfg, "gemstone_config", GemCfg)
