#pragma once

#include "base/Fields.h"
#include "base/Json.h"

// A `result` of 0 is a refusal. The client learns what is in use from the attributes of the player record.

// Heads.

struct SC_HEAD_INFO {
    std::vector<int> owned, openedByActivities;
    PACKET(SC_HEAD_INFO, 31101, owned, openedByActivities)
};

struct SC_UPDATE_HEAD_INFO {
    std::vector<int> gained, lost;
    PACKET(SC_UPDATE_HEAD_INFO, 31102, gained, lost)
};

struct CS_CHANGE_HEAD {
    int id = 0;
    PACKET(CS_CHANGE_HEAD, 31104, id)
};

struct SC_CHANGE_HEAD {
    int result = 0;
    Json unread;
    PACKET(SC_CHANGE_HEAD, 31103, result, unread)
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

struct CS_CHANGE_IMAGE {
    int id = 0;
    PACKET(CS_CHANGE_IMAGE, 31114, id)
};

struct SC_CHANGE_IMAGE {
    int result = 0;
    Json unread;
    PACKET(SC_CHANGE_IMAGE, 31113, result, unread)
};

// Titles and head frames.

enum class OrnamentState {
    Worn = 1,
    /// It waits to be activated.
    Won,
    Active,
    /// In an update, it takes away what the player holds.
    Removed,
};

/// What an `SC_CHANGE_TITLE` or `SC_CHANGE_FRAME` answers.
enum class OrnamentChange { Wear = 1, Activate };

struct ServerOrnament {
    int id = 0;
    OrnamentState state{};
    /// When an active one ends, or how long one that waits will last; 0 for neither.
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

struct CS_CHANGE_TITLE {
    int id = 0;
    PACKET(CS_CHANGE_TITLE, 31124, id)
};

struct CS_ACTIVE_TITLE {
    int id = 0;
    PACKET(CS_ACTIVE_TITLE, 31125, id)
};

struct SC_CHANGE_TITLE {
    OrnamentChange kind{};
    int result = 0;
    Json unread;
    PACKET(SC_CHANGE_TITLE, 31123, kind, result, unread)
};

struct SC_FRAME_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_FRAME_INFO, 31131, list)
};

struct SC_UPDATE_FRAME_INFO {
    std::vector<ServerOrnament> list;
    PACKET(SC_UPDATE_FRAME_INFO, 31132, list)
};

struct CS_CHANGE_FRAME {
    int id = 0;
    PACKET(CS_CHANGE_FRAME, 31135, id)
};

struct CS_ACTIVE_FRAME {
    int id = 0;
    PACKET(CS_ACTIVE_FRAME, 31136, id)
};

struct SC_CHANGE_FRAME {
    OrnamentChange kind{};
    int result = 0;
    Json unread;
    PACKET(SC_CHANGE_FRAME, 31133, kind, result, unread)
};

/// The frames that running activities offer.
struct SC_ACTIVITY_FRAME_LIST {
    std::vector<int> frameIds;
    PACKET(SC_ACTIVITY_FRAME_LIST, 31134, frameIds)
};
