/*
 * Connects the hero goals and the new server shop to the server, the UI and the main screen's
 * icons. Goal packets are passed on as events for the view, while the hero award is handled here,
 * since the view has closed itself by then. The shop's red dot is a flag of this session, set at
 * login and cleared when the shop is opened.
 */
#include "package/activity/limitbuy/ActivityLimitBuyController.h"

#include "core/GameMode.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/limitbuy/ActivityLimitBuyEvents.h"
#include "package/activity/limitbuy/ActivityLimitBuyScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/model/FuncOpenModel.h"
#include "package/hero/Roster.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitScreens.h"

using namespace ActivityDefine;

void ActivityLimitBuyController::registerSocketHandler() {
    relay(Event::UpdateLimitPurchase);
    handle(&ActivityLimitBuyController::onSCLimitBuyAward);
}

// The controller outlives a login, so the flag has to be raised again by hand, or the dot would
// stay off for the next one.
void ActivityLimitBuyController::backLogin() {
    Controller::backLogin();
    _isNewServerShopNew = true;
}

// The packet has only the hero's own id, while the award popup also needs the tid, which is looked
// up in the roster. If the hero is not found there, no popup opens.
void ActivityLimitBuyController::onSCLimitBuyAward(const SC_LIMIT_BUY_AWARD& packet) {
    const Ref<HeroVo> hero = findHero(packet.heroId);
    if (!hero) return;
    RecruitController::get().openRecruitAwardView2({.heroList = {{packet.heroId, hero->getTid()}}, .noStartEff = true});
}

void ActivityLimitBuyController::openActivityLimitPurchaseView() {
    Game().UI.openUI(UI::ActivityLimitPurchaseView);
}

void ActivityLimitBuyController::openNewServerShopView() {
    Game().UI.openUI(UI::ActivityNewServerShopView);
}

void ActivityLimitBuyController::reqLimitBuyAward() {
    sendMsg(CS_LIMIT_BUY_AWARD{});
}

bool ActivityLimitBuyController::getLimitPurchaseRed() const {
    return ActivityController::get().getActivityIsRed(ACTIVITY_ID_LimitPurchase);
}

// The time comes from the function's entry, not from the activity that the red dot asks about.
// Without an entry, zero seconds are formatted.
std::string ActivityLimitBuyController::getLimitPurchaseTimeStr() const {
    const Ref<FuncOpenVo> func = FuncOpenController::get().getModel().getFuncVo(Func_ID_KingWindComes);
    return TimeUtil::getRemainTime18(func ? secondsUntil(func->getTime()) : 0);
}

// The flag falls before the event is fired, so an icon that asks getNewServerShopRed in response
// already gets false.
void ActivityLimitBuyController::setNewServerShopRed() {
    _isNewServerShopNew = false;
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_NewServerShop});
}

std::string ActivityLimitBuyController::getNewServerShopTimeStr() const {
    const bool isThere =
        static_cast<bool>(ActivityController::get().getModel().getActivityInfoById(ACTIVITY_ID_NewServerShop));
    // At 22:00 server time this is 7200 seconds. Without the activity the text is that of zero,
    // and a negative rest is raised to zero.
    const Seconds left = TimeUtil::getNextDayZeroTime(serverTime()) - serverTime();
    return TimeUtil::getRemainTime12(isThere ? std::max<Seconds>(left, 0) : 0);
}
