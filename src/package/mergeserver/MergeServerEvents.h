#pragma once

#include "core/base/EventDispatcher.h"
#include "package/mergeserver/MergeServerProtocol.h"

EVENT(MergeServerStateUpdate)
EVENT(MergeServerRedDoc)
EVENT(MergeServerListUpdate)
/// A line of the player's own server has come.
EVENT(MergeServerLineInfoUpdate)
EVENT(MergeServerScoreInfo)

struct MergeCityNotice {
    /// The server at the line's other end.
    int line = 0;
    int pos = 0;
};
EVENT(UpdateOneMergePos, MergeCityNotice)

/// Newer defenders for the screen that shows some.
EVENT(MergeServerPointInfo, SC_GET_MERGE_BATTLE_POS_INFO)
EVENT(MergeEnmeyDetailInfo, SC_GET_MERGE_BATTLE_PLAYER_INFO)
EVENT(MergeServerOvervview, SC_GET_MERGE_BATTLE_LINK_RANK)
