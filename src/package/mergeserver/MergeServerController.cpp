#include "package/mergeserver/MergeServerController.h"

#include "core/NotBuilt.h"

void MergeServerController::openMergeView() {
    notBuiltOpener("mergeserver");
}

void MergeServerController::openMergeShop() {
    notBuiltOpener("mergeserver");
}

void MergeServerController::openBattleMergeServerSuccView(const BattleResult&) {
    notBuiltOpener("mergeserver");
}
