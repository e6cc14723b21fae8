#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/board/ActivityBoardProtocol.h"

class ActivityBoardModel;

/// The board games and other small games. Their answers come as events.
class ActivityBoardController : public Controller<ActivityBoardController, ActivityBoardModel> {
public:
    void reqQxxbThrowDice(int activityId) { sendMsg(CS_QXXB_THROW_DICE{activityId}); }
    void reqQxxbRecord(int activityId) { sendMsg(CS_QXXB_RECORD{activityId}); }

    void reqArtifactAdventMonoplyDicing(int activityId) { sendMsg(CS_DICING{activityId}); }
    void reqArtifactAdventMonoplyBuyTimes(int activityId) { sendMsg(CS_BUY_TIMES{activityId}); }
    void reqArtifactAdventMonoplyChooseDicing(int activityId, int face) { sendMsg(CS_CHOOSE_DICING{activityId, face}); }
    void reqArtifactAdventMonoplyPosInfo(int activityId, int pos) { sendMsg(CS_SEND_POS_INFO{activityId, pos}); }
    void reqArtifactAdventMonoplySendPosAward(int activityId, int pos) { sendMsg(CS_SEND_POS_AWARD{activityId, pos}); }
    void reqArtifactAdventMonoplySendBuyChallengeTimes(int activityId, int pos) {
        sendMsg(CS_BUY_CHALLENGES_TIMES{activityId, pos});
    }
    void openMonoplySelectView(int activityId);
    void openMonoplyDefenseView(int activityId, int pos);

    void reqYunyingPocketIdeaGridUnlock(int activityId, int gridId) {
        sendMsg(CS_YUNYING_POCKET_IDEA_GRID_UNLOCK{activityId, gridId});
    }
    void reqYunyingPocketIdeaGridBossUnlock(int activityId, int gridId) {
        sendMsg(CS_YUNYING_POCKET_IDEA_GRID_BOSS_UNLOCK{activityId, gridId});
    }
    void reqYunyingPocketIdeaGridReset(int activityId) { sendMsg(CS_YUNYING_POCKET_IDEA_GRID_RESET{activityId}); }
    void reqYunyingPocketIdeaBuy(int activityId, int count) { sendMsg(CS_YUNYING_POCKET_IDEA_BUY{activityId, count}); }
    void reqYunyingPocketIdeaTaskAward(int activityId, int taskId) {
        sendMsg(CS_YUNYING_POCKET_IDEA_TASK_AWARD{activityId, taskId});
    }
    void reqYunyingPocketIdeaAwardPreview(int activityId) { sendMsg(CS_YUNYING_POCKET_IDEA_AWARD_PREVIEW{activityId}); }

    void reqSoulArrayTaskDetail(int activityId, int taskId) { sendMsg(CS_SOUL_ARRAY_TASK_DETAIL{activityId, taskId}); }
    void reqSoulArrayAwardDetail(int activityId, SoulArrayAward type, int id) {
        sendMsg(CS_SOUL_ARRAY_AWARD_DETAIL{activityId, type, id});
    }
    void reqSoulArrayGetAward(int activityId, SoulArrayAward type, int id) {
        sendMsg(CS_SOUL_ARRAY_GET_AWARD{activityId, type, id});
    }

private:
    void registerSocketHandler() override;
};
