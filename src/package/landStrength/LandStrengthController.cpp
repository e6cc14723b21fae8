#include "package/landStrength/LandStrengthController.h"

#include "core/NotBuilt.h"

void LandStrengthController::openView() {
    notBuiltOpener("landStrength");
}

bool LandStrengthController::checkRedDot() const {
    return notBuilt<bool>("landStrength");
}

void LandStrengthController::onSCDishaInfo(const SC_DISHA_INFO&) {
    notBuilt("landStrength");
}

void LandStrengthController::onSCDishaUpLvBack(const SC_DISHA_UP_LV_BACK&) {
    notBuilt("landStrength");
}

void LandStrengthController::onSCResetDishaBackPreview(const SC_RESET_DISHA_BACK_PREVIEW&) {
    notBuilt("landStrength");
}
