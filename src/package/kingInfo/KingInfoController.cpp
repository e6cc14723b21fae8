#include "package/kingInfo/KingInfoController.h"

#include "core/NotBuilt.h"

void KingInfoController::openExchangeCoinView() {
    notBuiltOpener("kingInfo");
}

void KingInfoController::openBindPhoneView() {
    notBuiltOpener("kingInfo");
}

void KingInfoController::openKingSetNameView() {
    notBuiltOpener("kingInfo");
}

void KingInfoController::openKingLevupRewardView(const KingLevelUp&) {
    notBuiltOpener("kingInfo");
}

void KingInfoController::closeKingInfoView() {
    notBuilt("kingInfo");
}

void KingInfoController::closeKingRenameView() {
    notBuilt("kingInfo");
}
