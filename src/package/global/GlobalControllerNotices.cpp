#include "package/global/GlobalController.h"

void GlobalController::reqGameFcm() {}
void GlobalController::showFcmMessage(const std::string&) {}
void GlobalController::checkIsOldApp() {}
