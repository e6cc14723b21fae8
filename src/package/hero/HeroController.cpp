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
    const HeroRecycling choices = getModel().getRecycling();
    BaseController::backLogin();
    getModel().getRecycling() = choices;  // of the resolve dialogs, which last as long as the client runs
}

void HeroController::onDestroy() {
    if (TimerManager* timers = TimerManager::tryGet()) timers->removeTimer(std::exchange(_updateMainUIReddotTimer, 0));
    BaseController::onDestroy();
}
