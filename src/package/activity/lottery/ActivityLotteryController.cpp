/*
 * Passes the answers of the draw pages on as events, so that each page listens for its own and
 * this controller keeps no state. Two packets are put in order on the way, and one is dropped. The
 * other methods open popups with the data they need, or hand a repeated draw back to the page that
 * began it.
 */
#include "package/activity/lottery/ActivityLotteryController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/tips/TipsController.h"

// A packet of these pages that is to reach a view needs an entry here, either a plain relay or a
// handler that fires the event itself.
void ActivityLotteryController::registerSocketHandler() {
    relay(Event::EventDivineInfo);
    relay(Event::EventWeekDivineInfo);
    relay(Event::EventLuckyWeekAltarAward);
    relay(Event::EventBlessingAltar);
    relay(Event::EventBlessingAltarAward);
    relay(Event::EventDemonRealm);
    relay(Event::EventDemonRealmAward);
    relay(Event::EventDemonRealmAwardRecord);
    relay(Event::EventDryDragonFortuneData);
    relay(Event::EventDryDragonFortuneConsumeBack);
    relay(Event::UpdateMagicHeroInfo);
    relay(Event::UpdateMagicHeroLottry);
    relay(Event::BeautyDrawInfo);
    relay(Event::BeautyDrawUpdate);
    // Taken by value so that it can be sorted before listeners see it. Prizes go by type and then
    // by id: type 1 with id 5 comes before type 2 with id 1.
    handle<SC_TAI_BAI_DRAW_INFO>([](SC_TAI_BAI_DRAW_INFO packet) {
        sortBy(packet.showList, [](const TaibaiPrize& prize) { return std::tuple(prize.type, prize.id); });
        fireGlobalEvent(Event::EventDivineDataInit, packet);
    });
    // Here the order is given by the record's own sort field.
    handle<SC_CFG_TAI_BAI_DRAW_BACK>([](SC_CFG_TAI_BAI_DRAW_BACK packet) {
        sortBy(packet.awardList, &TaibaiAward::sort);
        fireGlobalEvent(Event::EventDivineAwardInfo, packet);
    });
    relay(Event::EventDivineDrawBack);
    relay(Event::EventDivineRefresh);
    // The answer to a purchase is registered but has no effect on the client.
    ignore<SC_TAI_BAI_DRAW_BUY_BACK>();
}

void ActivityLotteryController::openBeautyShopView(const std::vector<BeautyDrawShop>& shopList) {
    Game().UI.openUI(UI::ActivityBeautyShopView, {shopList});
}

void ActivityLotteryController::openDivineAwardView(int activityId) {
    Game().UI.openUI(UI::ActivityDivineAwardView, {activityId});
}

// Sends nothing to the server itself; a request follows only if a listener of the event makes one.
void ActivityLotteryController::sendMagicHeroLottry(DrawKind draw) {
    fireGlobalEvent(Event::ONE_MORE_MAGIC_HERO, draw);
}

// The event would find no page to act on it if the draw page were closed, so the player gets a
// hint instead and no draw is begun.
void ActivityLotteryController::handleBeautyDraw(BeautyDraw draw) {
    constexpr TextId kPageClosed{614211};
    if (!Game().UI.getIsOpenUI(UI::ActivityBeautyDrawView)) return TipsController::get().showTips(kPageClosed);
    fireGlobalEvent(Event::HandleBeautyDraw, draw);
}
