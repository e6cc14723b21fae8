/*
 * Gathers the requests of the prize pages and the popups they open. Each request is a single
 * packet that names the activity, because several activities may share one kind of page, and it is
 * sent without a check of cost or count. Callers therefore check first, and wait for the matching
 * event instead of a return value.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"

/// The pages that draw from a pool of prizes. Their answers come as events.
class ActivityLotteryController : public Controller<ActivityLotteryController> {
public:
    void reqYunyingDivine(int activityId) { sendMsg(CS_YUNYING_DIVINE{activityId}); }

    // The altar and its plus version have separate packets, so a page has to call the set that
    // fits its kind.
    void reqYunyingBlessingAltarRefresh(int activityId) { sendMsg(CS_YUNYING_BLESSING_ALTAR_REFRESH{activityId}); }
    void reqYunyingBlessingAltarBuy(int activityId) { sendMsg(CS_YUNYING_BLESSING_ALTAR_BUY{activityId}); }
    void reqBlessingAltarHit(int activityId) { sendMsg(CS_BLESSING_ALTAR_HIT{activityId}); }
    void reqYunyingBlessingAltarPlusRefresh(int activityId) {
        sendMsg(CS_YUNYING_BLESSING_ALTAR_PLUS_REFRESH{activityId});
    }
    void reqYunyingBlessingAltarPlusBuy(int activityId) { sendMsg(CS_YUNYING_BLESSING_ALTAR_PLUS_BUY{activityId}); }
    void reqYunyingBlessingAltarPlusBuyAll(int activityId) {
        sendMsg(CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL{activityId});
    }
    void reqYunyingBlessingAltarPlusRecord(int activityId) {
        sendMsg(CS_YUNYING_BLESSING_ALTAR_PLUS_RECORD{activityId});
    }

    // The number of draws goes to the server as given; the hit below takes no number.
    void reqSuckBlessing(int activityId, int times) { sendMsg(CS_SUCK_BLESSING{activityId, times}); }
    void reqSuckBlessingHit(int activityId) { sendMsg(CS_SUCK_BLESSING_HIT{activityId}); }

    // Sends the draw at once, unlike sendMagicHeroLottry, which only asks the page to do so.
    void reqMagicHeroLottry(int activityId, DrawKind draw) { sendMsg(CS_MJZB_DRAW{activityId, draw}); }
    void reqBeautyDrawOne(int activityId, BeautyDraw draw) { sendMsg(CS_BEAUTY_DRAW_ONE{activityId, draw}); }
    void openBeautyShopView(const std::vector<BeautyDrawShop>& shopList);

    // Despite their names, these four send requests and do not handle answers.
    void onReqTaibaiDrawCfg(int activityId) { sendMsg(CS_CFG_TAI_BAI_DRAW{activityId}); }
    void onReqTaibaiDraw(int activityId, int times) { sendMsg(CS_TAI_BAI_DRAW{activityId, times}); }
    void onReqTaibaiDrawRefresh(int activityId) { sendMsg(CS_TAI_BAI_DRAW_REFRESH{activityId}); }
    void onReqTaibaiDrawBuy(int activityId, int count) { sendMsg(CS_TAI_BAI_DRAW_BUY{activityId, count}); }
    void openDivineAwardView(int activityId);

    // The "draw again" buttons of the award popup. The page draws, with all its checks.
    void sendMagicHeroLottry(DrawKind draw);
    // Works only while the draw page is open; otherwise the player gets a hint.
    void handleBeautyDraw(BeautyDraw draw);

private:
    // Has to cover the answers to the requests above, since none of them takes a callback.
    void registerSocketHandler() override;
};
