#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/board/ActivityBoardProtocol.h"

EVENT(UpdateTreasureHuntInfo, SC_YUNYING_QXXB_INFO)
EVENT(TreasureHuntThrowDice, SC_QXXB_THROW_DICE)

// The monopoly board is in the model.
EVENT(EventAAMonoplyInit)
EVENT(EventAAMonoplyUpdate)
EVENT(EventAAMonoplyDefense, SC_SEND_POS_INFO)

EVENT(SMALL_GAME_INIT_DATA, SC_SMALL_GAME_PANEL)
EVENT(SMALL_GAME_POINT_CHANGE, SC_SAMLL_GAME_ADD_SCORE)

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

EVENT(EventFullMoneyInfo, SC_FULL_MONEY_INFO)
EVENT(EventFullMoneyTaskInfo, SC_FULL_MONEY_TASK)

EVENT(EventTeamTreasure, SC_YUNYING_TEAM_TREASURE)
EVENT(EventTeamTreasureTreasure, SC_YUNYING_TEAM_TREASURE_TREASURE)
// The player wants to draw again, from the popup that shows what he has won. This time the wheel does not turn.
EVENT(EventTeamTreasureTreasureOnce)
EVENT(EventTeamTreasureTreasureTenth)

EVENT(EventSoulArrayInfo, SC_SOUL_ARRAY_INFO)
EVENT(EventSoulArrayTaskDetail, SC_SOUL_ARRAY_TASK_DETAIL)
EVENT(EventSoulArrayAwardDetail, SC_SOUL_ARRAY_AWARD_DETAIL)
