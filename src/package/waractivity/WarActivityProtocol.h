#pragma once

#include "base/Fields.h"

namespace WarActivityDefine {
enum class Type { Ladder = 1 };
}

struct WarActivityVo {
    WarActivityDefine::Type type{};
    bool isOpen = false;
    std::int64_t endTime = 0;
    FIELDS(type, isOpen, endTime)
};

/// At entry, and whenever one begins or ends. Those that it leaves out stay as they are.
struct SC_WAR_ACTIVITY_LIST {
    std::vector<WarActivityVo> list;
    PACKET(SC_WAR_ACTIVITY_LIST, 44001, list)
};
