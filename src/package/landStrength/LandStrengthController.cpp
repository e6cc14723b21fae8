#include "package/landStrength/LandStrengthController.h"

#include "core/NotBuilt.h"
#include "package/landStrength/LandStrengthProtocol.h"

void LandStrengthController::registerSocketHandler() {
    handle(&LandStrengthController::onSCDishaInfo, &LandStrengthController::onSCDishaUpLvBack,
           &LandStrengthController::onSCResetDishaBackPreview);
}

void LandStrengthController::openView() {
    notBuiltOpener("landStrength");
}

bool LandStrengthController::checkRedDot() const {
    return notBuilt<bool>("landStrength");
}

void LandStrengthController::reqLvlup(CAMP camp) {
    sendMsg(CS_DISHA_UP_LV{camp});
}

void LandStrengthController::reqRestartPreview(CAMP camp) {
    sendMsg(CS_RESET_DISHA_BACK{camp});
}

void LandStrengthController::reqRestart(CAMP camp) {
    sendMsg(CS_RESET_DISHA{camp});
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
