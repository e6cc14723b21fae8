#pragma once

#include "base/Fields.h"

struct GMCommand {
    /// The group that it is listed under.
    std::string module;
    std::string desc;
    /// An example of its text.
    std::string eg;
    FIELDS(module, desc, eg)
};

struct CS_GM_LIST {
    PACKET(CS_GM_LIST, 14001)
};

struct SC_GM_LIST {
    std::vector<GMCommand> list;
    PACKET(SC_GM_LIST, 14002, list)
};

struct CS_GM_COMMAND {
    std::string text;
    PACKET(CS_GM_COMMAND, 14003, text)
};

struct SC_GM_COMMAND {
    std::string text;
    PACKET(SC_GM_COMMAND, 14004, text)
};
