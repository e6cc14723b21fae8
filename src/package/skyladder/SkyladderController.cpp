#include "package/skyladder/SkyladderController.h"

#include "core/NotBuilt.h"

void SkyladderController::openUI() {
    notBuiltOpener("skyladder");
}

void SkyladderController::openShopUI() {
    notBuiltOpener("skyladder");
}

std::optional<FeatureState> SkyladderController::getSkyLadderState() const {
    return notBuilt<std::optional<FeatureState>>("skyladder");
}
