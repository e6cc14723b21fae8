#pragma once

#include "core/base/EventDispatcher.h"
#include "package/rank/RankProtocol.h"

struct RankChange {
    RankType rankType{};
};

/// A board has arrived or changed.
EVENT(RANK_INFO_UPDATE, RankChange)
/// The player's own row of some board has.
EVENT(RANK_MY_INFO_UPDATE)
EVENT(RANK_FIRST_INFO_UPDATE)
EVENT(RANK_TASK_AWARD_UPDATE)
/// The first players who reached a goal; nothing keeps them.
EVENT(RANK_TASK_AWARD, SC_RANK_TASK_AWARD)

// Fired by the screens that have a button for these boards.
EVENT(RANK_OPEN_DRAMA_VIEW)
EVENT(RANK_OPEN_ADVENTURE_VIEW)
