#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/games/ActivityGamesProtocol.h"

/// The catching game, the team's treasure and the box full of money. Their answers come as events.
class ActivityGamesController : public Controller<ActivityGamesController> {
public:
    void reqSmallGameChallenge(int activityId) { sendMsg(CS_SMALL_GAME_CHALLENGE{activityId}); }
    void reqSmallGameGetItem(int activityId, int targetType) {
        sendMsg(CS_SMALL_GAME_GET_ITEM{activityId, targetType});
    }
    void reqSmallGameEnd(int activityId, bool isAll = false);

    void reqFullMoneyTask(int activityId) { sendMsg(CS_FULL_MONEY_TASK{activityId}); }
    void reqFullMoneyTaskRefresh(int activityId) { sendMsg(CS_FULL_MONEY_TASK_REFRESH{activityId}); }

    void reqYunyingTeamTreasureBoxAward(int activityId, int boxId) {
        sendMsg(CS_YUNYING_TEAM_TREASURE_BOX_AWARD{activityId, boxId});
    }
    void reqYunyingTeamTreasureTreasure(int activityId, DrawKind kind) {
        sendMsg(CS_YUNYING_TEAM_TREASURE_TREASURE{activityId, kind});
    }
    /// The "draw again" buttons of the award popup. The page draws, with all its checks.
    void onYunyingTeamTreasureTake(DrawKind kind);

private:
    void registerSocketHandler() override;
};
