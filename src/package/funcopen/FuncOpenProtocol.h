#pragma once

#include "base/Fields.h"

struct ModuleState {
    int id = 0;
    /// 1 is open, anything else closed.
    int state = 0;
    /// When a timed feature ends.
    std::int64_t time = 0;
    FIELDS(id, state, time)
};

struct SC_SEND_MODULE_LIST {
    std::vector<ModuleState> list;
    PACKET(SC_SEND_MODULE_LIST, 34001, list)
};

struct SC_UPDATE_MODULE_LIST {
    std::vector<ModuleState> list;
    PACKET(SC_UPDATE_MODULE_LIST, 34002, list)
};
