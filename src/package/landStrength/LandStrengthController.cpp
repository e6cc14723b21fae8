#include "package/landStrength/LandStrengthController.h"

#include "core/NotBuilt.h"

void LandStrengthController::openView() {
    notBuiltOpener("landStrength");
}

bool LandStrengthController::checkRedDot() const {
    return notBuilt<bool>("landStrength");
}
