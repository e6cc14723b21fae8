/*
 * Answers a wish to open the voyage, whether it comes as an event or as a direct call, with one
 * notice.
 */
#include "package/voyage/VoyageController.h"

#include "package/tips/TipsController.h"
#include "package/voyage/VoyageEvents.h"

namespace {
constexpr TextId kClosed{905007};
}

void VoyageController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::VOYAGE_OPEN_VIEW, &VoyageController::openView);
}

void VoyageController::openView() {
    TipsController::get().showTips(kClosed);
}
