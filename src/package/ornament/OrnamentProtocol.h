#pragma once

#include "base/Fields.h"

// A `result` of 0 is a refusal.

// Heads.

struct SC_HEAD_INFO {
    std::vector<int> owned, openedByActivities;
    PACKET(SC_HEAD_INFO, 31101, owned, openedByActivities)
};

struct SC_UPDATE_HEAD_INFO {
    std::vector<int> gained, lost;
    PACKET(SC_UPDATE_HEAD_INFO, 31102, gained, lost)
};

struct SC_CHANGE_HEAD {
    int result = 0, id = 0;
    PACKET(SC_CHANGE_HEAD, 31103, result, id)
};

// Figures.

struct SC_IMAGE_INFO {
    std::vector<int> owned;
    PACKET(SC_IMAGE_INFO, 31111, owned)
};

struct SC_UPDATE_IMAGE_INFO {
    std::vector<int> gained, lost;
    PACKET(SC_UPDATE_IMAGE_INFO, 31112, gained, lost)
};

struct SC_CHANGE_IMAGE {
    int result = 0, id = 0;
    PACKET(SC_CHANGE_IMAGE, 31113, result, id)
};

// Titles and head frames.

struct ServerOrnament {
    int id = 0;
    /// 1 and 3 are active, 2 waits to be activated, and 4 in an update takes it away.
    int state = 0;
    /// When an active one ends, or how long a waiting one will last; 0 for neither.
    std::int64_t time = 0;
    FIELDS(id, state, time)
};

struct SC_TITLE_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_TITLE_INFO, 31121, list)
};

struct SC_UPDATE_TITLE_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_UPDATE_TITLE_INFO, 31122, list)
};

struct SC_CHANGE_TITLE {
    int kind = 0, result = 0, id = 0;
    PACKET(SC_CHANGE_TITLE, 31123, kind, result, id)
};

struct SC_FRAME_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_FRAME_INFO, 31131, list)
};

struct SC_UPDATE_FRAME_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_UPDATE_FRAME_INFO, 31132, list)
};

struct SC_CHANGE_FRAME {
    int kind = 0, result = 0, id = 0;
    PACKET(SC_CHANGE_FRAME, 31133, kind, result, id)
};

/// The frames that running activities offer.
struct SC_ACTIVITY_FRAME_LIST {
    std::vector<int> frameIds;
    PACKET(SC_ACTIVITY_FRAME_LIST, 31134, frameIds)
};
