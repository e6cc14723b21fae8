#include "core/timer/TimerManager.h"
#include "package/hero/HeroControllerKit.h"

void HeroController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_OPEN_TALENT_LIST_VIEW, &HeroController::openTalentListView);
}

void HeroController::registerSocketHandler() {
    registerRosterHandlers();
    registerGrowthHandlers();
    registerStoneHandlers();
    registerPrayerHandlers();
    registerHolyHandlers();
    registerHolyEquipHandlers();
    registerRecycleHandlers();
    registerRelayHandlers();
    registerFlagHandlers();
    registerAddOnHandlers();
}

void HeroController::backLogin() {
    // Sent now, a sacrifice could strike whoever logs in next.
    for (const int timer : std::exchange(_sacrificeTimers, {})) TimerManager::get().removeTimer(timer);
    getModel().clearData();
}

void HeroController::onDestroy() {
    if (TimerManager* timers = TimerManager::tryGet()) timers->removeTimer(std::exchange(_updateMainUIReddotTimer, 0));
    BaseController::onDestroy();
}
