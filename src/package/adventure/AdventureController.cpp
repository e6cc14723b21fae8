#include "package/adventure/AdventureController.h"

#include "core/NotBuilt.h"

std::optional<FeatureState> AdventureController::getAdventureState() const {
    return notBuilt<std::optional<FeatureState>>("adventure");
}
