#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/board/ActivityBoardProtocol.h"

EVENT(UpdateTreasureHuntInfo, SC_YUNYING_QXXB_INFO)
EVENT(TreasureHuntThrowDice, SC_QXXB_THROW_DICE)

// The monopoly board is in the model.
EVENT(EventAAMonoplyInit)
EVENT(EventAAMonoplyUpdate)
EVENT(EventAAMonoplyDefense, SC_SEND_POS_INFO)

struct PocketIdeaAwards {
    ItemCounts list;
    /// What the awards take, and whether the player has reached it.
    int targetNum = 0;
    bool completed = false;
};
struct PocketIdeaPreview {
    int activityId = 0;
    std::vector<PocketIdeaAwards> awardList;
};
EVENT(EventPocketIdeaInfo, SC_YUNYING_POCKET_IDEA_INFO)
EVENT(EventBossUnlockBack, SC_GRID_BOSS_UNLOCK_BACK)
EVENT(EventWiseCounseBuyBack, SC_YUNYING_POCKET_IDEA_BUY_BACK)
EVENT(EventPocketIdeaAwardPreviewBack, PocketIdeaPreview)

EVENT(EventSoulArrayInfo, SC_SOUL_ARRAY_INFO)
EVENT(EventSoulArrayTaskDetail, SC_SOUL_ARRAY_TASK_DETAIL)
EVENT(EventSoulArrayAwardDetail, SC_SOUL_ARRAY_AWARD_DETAIL)
