#pragma once

#include "base/Fields.h"

/// The guide to run. With none, the first of the feature guides that has something to show.
struct SC_SEND_GUIDE_ID {
    int guideId = 0;
    std::vector<int> candidates;
    PACKET(SC_SEND_GUIDE_ID, 45001, guideId, candidates)
};

struct CS_FINISH_GUIDE_ID {
    int guideId = 0;
    PACKET(CS_FINISH_GUIDE_ID, 45002, guideId)
};

struct CS_GUIDE_DETAIL {
    int guideId = 0, step = 0;
    PACKET(CS_GUIDE_DETAIL, 45003, guideId, step)
};
