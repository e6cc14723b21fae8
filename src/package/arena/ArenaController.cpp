#include "package/arena/ArenaController.h"

#include "core/NotBuilt.h"

std::optional<FeatureState> ArenaController::getArenaState() const {
    return notBuilt<std::optional<FeatureState>>("arena");
}

void ArenaController::openView() {
    notBuiltOpener("arena");
}

void ArenaController::openEnterView(ArenaDefine::EnterTabIndex) {
    notBuiltOpener("arena");
}
