#include "package/arena/ArenaController.h"

#include "core/NotBuilt.h"
#include "package/arena/ArenaEvents.h"

void ArenaController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_OPEN_VIEW, &ArenaController::openView);
}

std::optional<FeatureState> ArenaController::getArenaState() const {
    return notBuilt<std::optional<FeatureState>>("arena");
}

void ArenaController::openView() {
    notBuiltOpener("arena");
}

void ArenaController::openEnterView(ArenaDefine::EnterTabIndex) {
    notBuiltOpener("arena");
}
