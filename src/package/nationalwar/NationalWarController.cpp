#include "package/nationalwar/NationalWarController.h"

#include "core/NotBuilt.h"

void NationalWarController::openNationalWarView() {
    notBuiltOpener("nationalwar");
}

void NationalWarController::openNationalWarScoreView() {
    notBuiltOpener("nationalwar");
}

void NationalWarController::openNationalShop() {
    notBuiltOpener("nationalwar");
}

void NationalWarController::onMoreLuck(int) {
    notBuilt("nationalwar");
}
