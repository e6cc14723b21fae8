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

void SkyladderController::onSCReportList2(int, const std::vector<VideoEntry>&, TeamVideoFunType) {
    notBuilt("skyladder");
}
