/*
 * Turns calls from the recruit pages into packets for three kinds of recruit: king, star and god.
 * A request returns at once and hands back nothing; the page has to listen for the matching event.
 * Arguments go out as they are given, so limits and costs are the caller's to check.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/recruit/ActivityRecruitProtocol.h"

/// The events that recruit heroes with an item of their own. Their answers come as events.
class ActivityRecruitController : public Controller<ActivityRecruitController> {
public:
    // Callers must not pass Free, as nothing here stops it.
    void reqYunyingKingRecruit(int activityId, EventRecruit kind) {
        sendMsg(CS_YUNYING_KING_RECRUIT{activityId, kind});
    }
    void reqYunyingKingRecruitTargetAward(int activityId, int targetId) {
        sendMsg(CS_YUNYING_KING_RECRUIT_TARGET_AWARD{activityId, targetId});
    }
    void reqKingRecruitHit(int activityId) { sendMsg(CS_KING_RECRUIT_HIT{activityId}); }

    void reqYunyingStarRecruit(int activityId, EventRecruit kind) {
        sendMsg(CS_YUNYING_STAR_RECRUIT{activityId, kind});
    }
    void reqYunyingStarRecruitTargetAward(int activityId, int targetId) {
        sendMsg(CS_YUNYING_STAR_RECRUIT_TARGET_AWARD{activityId, targetId});
    }
    // The info packet's buyNum tells how many can still be bought; count is not compared with it
    // here.
    void reqYunyingStarRecruitBuy(int activityId, int count) {
        sendMsg(CS_YUNYING_STAR_RECRUIT_BUY{activityId, count});
    }
    void reqStarRecruitHit(int activityId) { sendMsg(CS_STAR_RECRUIT_HIT{activityId}); }
    void reqYunyingStarRecruitLook(int activityId) { sendMsg(CS_YUNYING_STAR_RECRUIT_LOOK{activityId}); }
    // Wants the hero's own tid, whereas reqSelectGodHero wants that of his item.
    void reqYunyingStarRecruitSelect(int activityId, int heroTid) {
        sendMsg(CS_YUNYING_STAR_RECRUIT_SELECT{activityId, heroTid});
    }

    void reqCfgGodRecruit(int activityId) { sendMsg(CS_CFG_GOD_RECRUIT{activityId}); }
    // A plain number of recruits, not an EventRecruit: Ten has the value 2 there and would ask for
    // two.
    void reqGodRecruit(int activityId, int times) { sendMsg(CS_GOD_RECRUIT{activityId, times}); }
    /// By the hero's item.
    void reqSelectGodHero(int activityId, int targetTid) { sendMsg(CS_SELECT_GOD_HERO{activityId, targetTid}); }
    void reqBugRecruitCostTid(int activityId, int count) { sendMsg(CS_BUG_RECRUIT_COST_TID{activityId, count}); }
    void reqCfgTargetHero(int activityId) { sendMsg(CS_CFG_TARGET_HERO{activityId}); }
    /// The "draw again" buttons of the award popup. The page recruits, with all its checks.
    void GodsAndDevilsGoAgain(int times);

private:
    void registerSocketHandler() override;
};
