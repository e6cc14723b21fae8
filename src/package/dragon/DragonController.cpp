#include "package/dragon/DragonController.h"

#include "core/NotBuilt.h"

void DragonController::openDragonSupportTaskView() {
    notBuiltOpener("dragon");
}

void DragonController::openDragonBallTipsView(const DragonBallTipsArgs&) {
    notBuiltOpener("dragon");
}

void DragonController::showDragonUpAttrEffectView(const AttrMap&, DragonUpEffect) {
    notBuilt("dragon");
}

void DragonController::reqSellDragonBallPreview(const std::vector<int>&) {
    notBuiltOpener("dragon");
}

void DragonController::reqSellDragonBall(const std::vector<int>&) {
    notBuiltOpener("dragon");
}

void DragonController::openDragonBallChangeView() {
    notBuiltOpener("dragon");
}
