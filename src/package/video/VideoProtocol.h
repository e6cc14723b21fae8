#pragma once

#include "package/video/model/vo/VideoVsRecord.h"

/// Matches of several fights, of many modes.
struct SC_GET_PVP_VIDEO {
    BattleListType listType{};
    /// 1 answers the request for a list. With any other value the player has just fought them.
    int mode = 0;
    std::vector<VideoVsRecord> matches;
    /// What the match was worth.
    Columns<ItemCount> awards;
    PACKET(SC_GET_PVP_VIDEO, 35001, listType, mode, matches, awards)
};
