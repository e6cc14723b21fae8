#include "package/forge/ForgeController.h"

#include "core/NotBuilt.h"
#include "package/forge/ForgeEvents.h"

void ForgeController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORGE_OPEN_VIEW, [this](ForgeTabIndex tab) { onOpenView(tab); });
}

void ForgeController::onOpenView(ForgeTabIndex) {
    notBuiltOpener("forge");
}

void ForgeController::openGemTipsView(const GemTipsArgs&) {
    notBuiltOpener("forge");
}
