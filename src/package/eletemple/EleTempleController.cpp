#include "package/eletemple/EleTempleController.h"

#include "core/NotBuilt.h"
#include "package/eletemple/EleTempleEvents.h"

std::optional<FeatureState> EleTempleController::getEleTempleState() const {
    return notBuilt<std::optional<FeatureState>>("eletemple");
}

void EleTempleController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OpenEleTempleView, [] { notBuiltOpener("eletemple"); });
}
