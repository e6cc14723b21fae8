/*
 * Gives the pages of the board activities their requests. Most send one packet at once, with the
 * activity's id first and no check of the arguments here. The two dice requests of the monopoly
 * may send nothing, since both must first begin `_throw`, which lasts until an update shows a new
 * place. The methods that open views only pass on their arguments.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/common/RequestMark.h"

class ActivityBoardModel;

/// The boards on which one throws dice or walks from place to place, and the tasks in a square. Their answers come as
/// events, but the monopoly is in the model.
class ActivityBoardController : public Controller<ActivityBoardController, ActivityBoardModel> {
public:
    void reqQxxbThrowDice(int activityId) { sendMsg(CS_QXXB_THROW_DICE{activityId}); }
    // The answer fires no event of its own: `onSCQxxbRecord` opens the list of records directly.
    void reqQxxbRecord(int activityId) { sendMsg(CS_QXXB_RECORD{activityId}); }

    // Sends nothing if `_throw.begin()` returns false, so a call alone does not mean that an
    // update will follow.
    void reqArtifactAdventMonoplyDicing(int activityId);
    void reqArtifactAdventMonoplyBuyTimes(int activityId) { sendMsg(CS_BUY_TIMES{activityId}); }
    void reqArtifactAdventMonoplyChooseDicing(int activityId, int face);
    /// From the request of either throw until the board answers.
    bool isMonopolyThrown() const { return _throw.isUnderWay(); }
    void reqArtifactAdventMonoplyPosInfo(int activityId, int pos) { sendMsg(CS_SEND_POS_INFO{activityId, pos}); }
    // Also called by `onMonopolyUpdate` after a move while the monopoly's view is closed, so that
    // the claim does not depend on the page.
    void reqArtifactAdventMonoplySendPosAward(int activityId, int pos);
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
    // The answer arrives as `EventPocketIdeaAwardPreviewBack`, with the awards already split by
    // group.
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
    void onMonopolyUpdate(const SC_UPDATE_YUNGYING_ARTIFACT_BEFALL& packet);

    // One mark for both kinds of monopoly throw, so `isMonopolyThrown()` answers for either. The
    // treasure hunt's dice do not use it.
    RequestMark _throw;
};
