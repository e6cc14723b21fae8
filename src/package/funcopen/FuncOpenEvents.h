#pragma once

#include <vector>

#include "core/base/EventDispatcher.h"

struct FuncInfoUpdate {
    /// The server has sent its whole list.
    bool isInit = false;
    /// The function ids concerned; empty when the sender does not say.
    std::vector<int> updateList;
};

/// Features have opened or closed.
EVENT(Update_Func_Info, FuncInfoUpdate)
