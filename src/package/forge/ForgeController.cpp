#include "package/forge/ForgeController.h"

#include "core/NotBuilt.h"

void ForgeController::onOpenView(ForgeTabIndex) {
    notBuiltOpener("forge");
}

void ForgeController::openGemTipsView(const GemTipsArgs&) {
    notBuiltOpener("forge");
}
