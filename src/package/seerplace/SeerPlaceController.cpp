#include "package/seerplace/SeerPlaceController.h"

#include "core/NotBuilt.h"

void SeerPlaceController::openSeerPlaceViewHandler(SeerPlaceTab) {
    notBuiltOpener("seerplace");
}

void SeerPlaceController::updateChangeHeroSoruceId(const HeroId&) {
    notBuilt("seerplace");
}

void SeerPlaceController::updateHeroChangeResult(int) {
    notBuilt("seerplace");
}

void SeerPlaceController::clearChangeInfo() {
    notBuilt("seerplace");
}
