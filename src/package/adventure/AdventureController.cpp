#include "package/adventure/AdventureController.h"

#include "core/NotBuilt.h"
#include "package/adventure/AdventureEvents.h"

void AdventureController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ADVENTURE_OPEN_GOD_VIEW, [] { notBuiltOpener("adventure"); });
    addGlobalEventHandler(Event::ADVENTURE_OPEN_VIEW, [] { notBuiltOpener("adventure"); });
}

std::optional<FeatureState> AdventureController::getAdventureState() const {
    return notBuilt<std::optional<FeatureState>>("adventure");
}
