#pragma once

#include "base/Json.h"
#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoEntry.h"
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
struct CS_GET_PVP_VIDEO {
    BattleListType listType{};
    /// What it means depends on the list.
    int param = 0;
    PACKET(CS_GET_PVP_VIDEO, 35002, listType, param)
};

/// The keys of `SC_VIDEO_LIST`.
enum class VideoListKey { ListNumber = 1, Likes, LikeLimit, Collected, CollectLimit, LadderList };

/// Battle records, for whoever asked: the hall, the player's own lists and the matches of many modes.
struct SC_VIDEO_LIST {
    TeamVideoFunType funType{};
    std::vector<VideoEntry> videoList;
    /// By `VideoListKey`.
    Columns<TypeValue> values;
    /// What these mean depends on the kind of list.
    std::vector<int> extras;
    PACKET(SC_VIDEO_LIST, 35003, funType, videoList, values, extras)

    int valueOf(VideoListKey key) const {
        for (const TypeValue& value : values)
            if (value.type == static_cast<int>(key)) return static_cast<int>(value.value);
        return 0;
    }
};
struct CS_VIDEO_LIST {
    VideoIndex listNumber{};
    PACKET(CS_VIDEO_LIST, 35004, listNumber)
};
struct CS_COLLECT_LIST {
    PACKET(CS_COLLECT_LIST, 35005)
};
struct CS_HISTORY_LIST {
    PACKET(CS_HISTORY_LIST, 35006)
};
/// The battles of a team arena match.
struct CS_GET_ZHLS_VIDEO_DETAILS {
    BattleId battleNumber;
    PACKET(CS_GET_ZHLS_VIDEO_DETAILS, 35007, battleNumber)
};
/// The battles of any other match.
struct CS_VIDEO_DATA_LIST {
    TeamVideoFunType funType{};
    BattleId battleNumber;
    PACKET(CS_VIDEO_DATA_LIST, 35008, funType, battleNumber)
};

struct CS_VIDEO_ACTION {
    BattleId battleId;
    VideoAction action{};
    PACKET(CS_VIDEO_ACTION, 35009, battleId, action)
};
struct SC_VIDEO_ACTION {
    Json unread;
    /// 1 when it was done.
    int result = 0;
    PACKET(SC_VIDEO_ACTION, 35010, unread, result)
};
