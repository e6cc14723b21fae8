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

void NationalWarController::openNationalWarPlayerInfoView(const SC_GET_PLAYER_INFO&) {
    notBuiltOpener("nationalwar");
}

void NationalWarController::onMoreLuck(int) {
    notBuilt("nationalwar");
}

std::optional<FeatureState> NationalWarController::getNationalState() const {
    return notBuilt<std::optional<FeatureState>>("nationalwar");
}

void NationalWarController::openNationalWarSuccView(const BattleResult&) {
    notBuiltOpener("nationalwar");
}
