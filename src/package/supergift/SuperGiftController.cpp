/*
 * Sends the two gift requests and hands the answers to the model, whose events tell the views. The
 * first request goes out at game start. Both answers take the same way into the model, so a
 * purchase updates packs just as the full info does.
 */
#include "package/supergift/SuperGiftController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "core/utils/TimeUtil.h"
#include "package/supergift/SuperGiftProtocol.h"
#include "package/supergift/SuperGiftScreens.h"
#include "package/supergift/model/SuperGiftModel.h"

void SuperGiftController::registerSocketHandler() {
    handle<SC_SUPER_GIFT_INFO>(
        [this](const SC_SUPER_GIFT_INFO& packet) { getModel().parseSuperGiftServerData(packet.endTime, packet.list); });
    handle<SC_SUPER_GIFT_BUY>([this](const SC_SUPER_GIFT_BUY& packet) {
        // The empty time keeps the known end. A failed purchase changes nothing and fires no
        // event.
        if (packet.result == kSuccess) getModel().parseSuperGiftServerData({}, packet.list);
    });
}

void SuperGiftController::openSuperGift() {
    Game().UI.openUI(UI::SuperGiftView);
}

std::string SuperGiftController::getFundEndTime() const {
    // The time left turns negative after the end and is shown as zero.
    return TimeUtil::getHMSByTime2(std::max<Seconds>(getModel().getSuperGiftEndTime(), 0));
}

void SuperGiftController::reqSuperGiftInfo() {
    logInfo("reqSuperGiftInfo");
    sendMsg(CS_SUPER_GIFT_INFO{});
}

void SuperGiftController::reqBuySuperGift(const SuperGiftVo& gift) {
    sendMsg(CS_SUPER_GIFT_BUY{gift.id, gift.cost_buy});
}
