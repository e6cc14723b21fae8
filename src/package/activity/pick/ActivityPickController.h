/*
 * Gives each request of the draw boards a method that packs its arguments into a packet and sends
 * it. Nothing is stored or checked on the way, so a screen has to make sure beforehand that a draw
 * or a claim makes sense, and learns the outcome from the events in `ActivityPickEvents.h`. Each
 * request carries the id of its activity first.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"

class ActivityPickModel;

/// The boards of prizes and of cards, on which the player picks what to draw for. Their answers come as events.
class ActivityPickController : public Controller<ActivityPickController, ActivityPickModel> {
public:
    void reqWishTreasureChoose(int activityId, const std::vector<int>& itemIds) {
        sendMsg(CS_WISH_TREASURE_CHOOSE{activityId, itemIds});
    }
    void reqWishTreasureDraw(int activityId, DrawKind kind) { sendMsg(CS_WISH_TREASURE_DRAW{activityId, kind}); }

    void reqSelectWishId(int activityId, int cellId) { sendMsg(CS_SELECT_WISH_ID{activityId, cellId}); }
    void reqWishDrawOne(int activityId, int times) { sendMsg(CS_WISH_DRAW_ONE{activityId, times}); }
    void reqWishDrwaReset(int activityId) { sendMsg(CS_WISH_DRWA_RESET{activityId}); }

    void reqBdHeroChoose(int activityId, int ultimateId) { sendMsg(CS_BD_HERO_CHOOSE{activityId, ultimateId}); }
    void reqBdHeroDraw(int activityId, int pos) { sendMsg(CS_BD_HERO_DRAW{activityId, pos}); }
    // No event bears the name of this request, unlike the other four of its group.
    void reqBdHeroNextRound(int activityId) { sendMsg(CS_BD_HERO_NEXT_ROUND{activityId}); }
    void reqBdHeroAwardDetail(int activityId) { sendMsg(CS_BD_HERO_AWARD_DETAIL{activityId}); }
    void reqBdHeroUltimateInfo(int activityId) { sendMsg(CS_BD_HERO_ULTIMATE_INFO{activityId}); }

    void reqTaotieProbeDrawOne(int activityId, int times) { sendMsg(CS_TAOTIE_DRAW_ONE{activityId, times}); }
    // Sends the reset packet; `EventTaotieProbeResetResult` brings the matching answer.
    void reqTaotieProbeDrawRest(int activityId) { sendMsg(CS_TAOTIE_DRAW_RESET{activityId}); }

    // The events of this group go by another name: `EventNewYearsDay` and those that begin like
    // it.
    void reqYunyingTwiceTask(int activityId) { sendMsg(CS_YUNYING_TWICE_TASK{activityId}); }
    void reqYunyingTwiceDraw(int activityId, int pos) { sendMsg(CS_YUNYING_TWICE_DRAW{activityId, pos}); }
    void reqYunyingTwiceRefresh(int activityId) { sendMsg(CS_YUNYING_TWICE_REFRESH{activityId}); }

    // A mode that needs no position can leave `pos` out; 0 is then sent.
    void reqSpringPlaceDraw(int activityId, SpringPlaceDraw mode, int pos = 0) {
        sendMsg(CS_SPRING_PLACE_DRAW{activityId, mode, pos});
    }
    void reqResetSpringPlaceDraw(int activityId) { sendMsg(CS_RESET_SPRING_PLACE_DRAW{activityId}); }
    void reqSendSpringPlaceTask(int activityId) { sendMsg(CS_SEND_SPRING_PLACE_TASK{activityId}); }
    void reqGetSpringPlaceTaskAward(int activityId, int taskId) {
        sendMsg(CS_GET_SPRING_PLACE_TASK_AWARD{activityId, taskId});
    }
    // The answer is the only one regrouped before it is fired, as `SpringPlaceCombinations`.
    void reqCfgSpringPlace(int activityId) { sendMsg(CS_CFG_SPRING_PLACE{activityId}); }

    // The three requests of this group share one event, `EventYunyingYlsj`, so its type doesn't
    // tell which of them it answers.
    void reqYunyingYlsjCardAward(int activityId, int cardId) {
        sendMsg(CS_YUNYING_YLSJ_CARD_AWARD{activityId, cardId});
    }
    void reqYunyingYlsjLastAward(int activityId) { sendMsg(CS_YUNYING_YLSJ_LAST_AWARD{activityId}); }
    void reqYunyingYlsjBuy(int activityId) { sendMsg(CS_YUNYING_YLSJ_BUY{activityId}); }

private:
    void registerSocketHandler() override;
    /// The model stays: its cards keep their order as long as the client runs.
    void backLogin() override {}
};
