/*
 * Gives the screens one place to send requests for the boss activities and to open the Taotie
 * popups. The requests are thin: each packs its arguments into a packet, checks nothing and
 * returns no result. Answers arrive later through the handlers set in `registerSocketHandler`, so
 * a screen must listen for the event before it can show anything.
 */
#pragma once

#include "base/Callback.h"
#include "core/mvc/BaseController.h"
#include "package/activity/boss/ActivityBossProtocol.h"

// The name is enough here, as the model is only a template argument. Code that reads the model's
// fields has to include its header.
class ActivityBossModel;

/// The bosses of timed activities. Their answers come as events.
class ActivityBossController : public Controller<ActivityBossController, ActivityBossModel> {
public:
    void reqYunyingBossHit(int activityId) { sendMsg(CS_YUNYING_BOSS_HIT{activityId}); }
    void reqDial(int activityId) { sendMsg(CS_YUNYING_DIAL{activityId}); }
    // Sends `times` as it is. Whether the player can pay must be settled by the caller beforehand.
    void reqDialDraw(int activityId, int times) { sendMsg(CS_YUNYING_DIAL_DRAW{activityId, times}); }
    /// The "draw again" buttons of the award popup. The page draws, with all its checks.
    void onDialDrawAgain(int times);

    void reqYunyingServerBossTargetAward(int activityId, int targetId) {
        sendMsg(CS_YUNYING_SERVER_BOSS_TARGET_AWARD{activityId, targetId});
    }
    void reqYunyingTeamBossMatch(int activityId) { sendMsg(CS_YUNYING_TEAM_BOSS_MATCH{activityId}); }
    void reqYunyingTeamBossTargetAward(int activityId, int targetId) {
        sendMsg(CS_YUNYING_TEAM_BOSS_TARGET_AWARD{activityId, targetId});
    }
    // Takes no activity, as the packet has no fields. The answer is no event either: its count is
    // written to `clickYearMonsterNum` in the model.
    void reqCickYearMonster() { sendMsg(CS_KICK_YEAR_MOSTER{}); }

    void reqTaotieComeMineInfo(int activityId, int mineId) { sendMsg(CS_TAOTIE_COME_MINE_INFO{activityId, mineId}); }
    // The answer to this and to the next request reaches listeners in another form than the
    // packet, as `TaotieRankAwards` and `TaotieHurtAwards`.
    void reqTaotieDailyRankInfo(int activityId) { sendMsg(CS_TAOTIE_COME_DAILY_RANK_INFO{activityId}); }
    void reqTaotieHurtAwardInfo(int activityId) { sendMsg(CS_TAOTIE_COME_HURT_AWARD_INFO{activityId}); }
    void reqTaotieGetCollect(int activityId, int mineId) { sendMsg(CS_TAOTIE_COME_GET_COLLECT{activityId, mineId}); }
    void reqTaotieGetHurtAward(int activityId, int awardId) {
        sendMsg(CS_TAOTIE_COME_GET_HURT_AWARD{activityId, awardId});
    }
    void reqTaotieUnsetFormation(int activityId, int mineId) {
        sendMsg(CS_UNSET_TAOTIE_COME_FORMATION{activityId, mineId});
    }
    void reqTaotieMineReport(int activityId, int mineId) { sendMsg(CS_TAOTIE_COME_MINE_ACT_INFO{activityId, mineId}); }
    // Needs no listener, since the answer itself opens the preview.
    void reqTaotiePreview(int activityId) { sendMsg(CS_MI_KU_AWARD_INFO{activityId}); }

    // `callBack` may be left out; the screen then receives an empty one.
    void openTaotieSelectHeroView(int activityId, int mineId, Amount power, Callback<> callBack = {});
    void openTaotieRankView(int activityId);
    void openTaotieHurtAwardView(int activityId, Amount hurt);
    void openTaotieMineView(int activityId, int mineId, Amount power);
    void openTaotieReportView(int activityId, int mineId);

private:
    void registerSocketHandler() override;
    // Has a method of its own because it needs the model, unlike the free functions that only
    // convert or show a packet.
    void onSCKickYearMoster(const SC_KICK_YEAR_MOSTER& packet);
};
