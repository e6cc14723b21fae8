#pragma once

#include "base/Fields.h"
#include "package/props/PropsDefine.h"

struct SevenLoginDay {
    int day = 0;
    ITEM_AWARD_STATE status{};
    FIELDS(day, status)
};

/// The days that it leaves out stay as they are.
struct SC_SEVEN_LOGIN {
    std::vector<SevenLoginDay> list;
    PACKET(SC_SEVEN_LOGIN, 95001, list)
};
struct CS_SEVEN_LOGIN_AWARD {
    int day = 0;
    PACKET(CS_SEVEN_LOGIN_AWARD, 95002, day)
};
/// The main screen has announced the next day's gift.
struct CS_SEVEN_LOGIN_FORESHOW {
    PACKET(CS_SEVEN_LOGIN_FORESHOW, 95003)
};
