#include "package/rank/RankController.h"

#include "core/NotBuilt.h"

void RankController::openRankView(int) {
    notBuiltOpener("rank");
}

void RankController::reqRankInfo(RankType, RankSubtype) {
    notBuilt("rank");
}

void RankController::reqMyRankInfo(RankType) {
    notBuilt("rank");
}
