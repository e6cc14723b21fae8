#pragma once

#include "core/config/ConfigTable.h"

struct JumpCfg {
    int id = 0;
    TextId name;
    /// The feature that must be open for the link to be followed; 0 for none.
    RowKey<"module_open"> func_open;
    FIELDS(id, name, func_open)
};
TABLE(getJumpCfg, "jump_config", JumpCfg)
