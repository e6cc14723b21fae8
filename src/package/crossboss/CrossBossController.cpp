#include "package/crossboss/CrossBossController.h"

#include "core/NotBuilt.h"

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
    notBuiltOpener("crossboss");
}

bool CrossBossController::isEntranceViewOpen() const {
    return notBuilt<bool>("crossboss");
}
