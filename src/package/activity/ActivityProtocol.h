#pragma once

#include "base/Fields.h"

struct CS_ACTIVATION_CODE_EXCHANGE {
    std::string code;
    PACKET(CS_ACTIVATION_CODE_EXCHANGE, 43001, code)
};

struct SC_ACTIVATION_CODE_EXCHANGE {
    int result = 0;
    PACKET(SC_ACTIVATION_CODE_EXCHANGE, 43002, result)
};
