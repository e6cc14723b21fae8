/*
 * Passes the server's recruit answers on as global events, and carries the award popup's wish for
 * another draw to the page that can fulfil it.
 */
#include "package/activity/recruit/ActivityRecruitController.h"

#include "core/GameMode.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/tips/TipsController.h"

// EventGodsAndDevilsAgain is not among these: it comes from the client, fired by
// GodsAndDevilsGoAgain.
void ActivityRecruitController::registerSocketHandler() {
    relay(Event::EventHeroRecruitingInfo);
    relay(Event::EventHeroRecruitingBack);
    relay(Event::EventStarRecruitInfo);
    relay(Event::EventStarRecruit);
    relay(Event::EventStarRecruitBuyBack);
    relay(Event::EventStarRecruitLookBack);
    relay(Event::EventStarRecruitSelectBack);
    relay(Event::EventCfgGodRecruitBack);
    relay(Event::EventSendGodRecruitInfo);
    relay(Event::EventGodRecruitBack);
    relay(Event::EventSelectGodHeroBack);
    relay(Event::EventBugRecruitCostTidBack);
    relay(Event::EventCfgTargetHeroBack);
}

void ActivityRecruitController::GodsAndDevilsGoAgain(int times) {
    constexpr TextId kPageClosed{615117};
    // The page does the recruiting, so with it closed the event would draw nothing. The player
    // gets a tip instead.
    if (!Game().UI.getIsOpenUI(UI::ActivityBattleOfTheGodsAndDevils))
        return TipsController::get().showTips(kPageClosed);
    fireGlobalEvent(Event::EventGodsAndDevilsAgain, times);
}
