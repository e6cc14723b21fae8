/*
 * Defines the messages that the controller exchanges with the server about the camps' training.
 * Types that begin with CS are sent, those with SC are handled on arrival.
 */
#pragma once

#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

// The controller fills this by position from a level-up answer, so the order of the members
// matters. Any `costFlag` other than 0 counts as set.
struct ServerDisha {
    CAMP camp{};
    int lv = 0;
    int costFlag = 0;
    FIELDS(camp, lv, costFlag)
};

struct SC_DISHA_INFO {
    Columns<ServerDisha> list;
    PACKET(SC_DISHA_INFO, 69001, list)
};

struct CS_DISHA_UP_LV {
    CAMP camp{};
    PACKET(CS_DISHA_UP_LV, 69002, camp)
};

struct SC_DISHA_UP_LV_BACK {
    CAMP camp{};
    int lv = 0;
    int costFlag = 0;
    PACKET(SC_DISHA_UP_LV_BACK, 69003, camp, lv, costFlag)
};

/// Asks for the preview of a reset.
struct CS_RESET_DISHA_BACK {
    CAMP camp{};
    PACKET(CS_RESET_DISHA_BACK, 69004, camp)
};

struct SC_RESET_DISHA_BACK_PREVIEW {
    CAMP camp{};
    Columns<ItemCount> awards;
    PACKET(SC_RESET_DISHA_BACK_PREVIEW, 69005, camp, awards)
};

struct CS_RESET_DISHA {
    CAMP camp{};
    PACKET(CS_RESET_DISHA, 69006, camp)
};
