#include "package/heaven/HeavenController.h"

#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/HeavenScreens.h"

void HeavenController::openPrayView() {
    notBuiltOpener("heaven");
}

void HeavenController::openPrayAwardView(const std::string& text) {
    Game().UI.openUI(UI::HeavenPrayAwardView, text);
}

void HeavenController::reqHeavenPray(int, PrayKind) {
    notBuiltOpener("heaven");
}

void HeavenController::openShopView() {
    notBuiltOpener("heaven");
}

std::optional<FeatureState> HeavenController::getHeavenState() const {
    return notBuilt<std::optional<FeatureState>>("heaven");
}

void HeavenController::reqChallenge(int, int, bool) {
    notBuiltOpener("heaven");
}

void HeavenController::openHeavenBattleInfoView(const Ref<OneBattleDataVo>&) {
    notBuilt("heaven");
}

void HeavenController::closeHeavenBattleInfoView() {
    notBuilt("heaven");
}

void HeavenController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OpenHeavenView, [] { notBuiltOpener("heaven"); });
}
