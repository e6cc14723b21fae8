#include "package/rank/RankController.h"

#include "core/NotBuilt.h"

void RankController::openRankView(int) {
    notBuiltOpener("rank");
}
