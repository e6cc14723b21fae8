#include "package/crossboss/CrossBossController.h"

#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "package/crossboss/CrossBossScreens.h"

void CrossBossController::openMainView() {
    notBuiltOpener("crossboss");
}

std::optional<FeatureState> CrossBossController::getCrossBossState() const {
    return notBuilt<std::optional<FeatureState>>("crossboss");
}

void CrossBossController::openView() {
    notBuiltOpener("crossboss");
}

void CrossBossController::openEntranceView() {
    Game().UI.openUI(UI::CrossBossEntranceView);
}

bool CrossBossController::isEntranceViewOpen() const {
    return Game().UI.getIsOpenUI(UI::CrossBossEntranceView);
}
