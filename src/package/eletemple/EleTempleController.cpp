#include "package/eletemple/EleTempleController.h"

#include "core/NotBuilt.h"

std::optional<FeatureState> EleTempleController::getEleTempleState() const {
    return notBuilt<std::optional<FeatureState>>("eletemple");
}
