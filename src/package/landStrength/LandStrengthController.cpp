#include "package/landStrength/LandStrengthController.h"

#include "core/NotBuilt.h"

void LandStrengthController::openView() {
    notBuiltOpener("landStrength");
}
