#include "package/equitypvp/EquityPVPController.h"

#include "core/NotBuilt.h"

void EquityPVPController::openEquityPvpView() {
    notBuiltOpener("equitypvp");
}

void EquityPVPController::openEquityPvpBattleResult(const Ref<VideoVsRecord>&) {
    notBuiltOpener("equitypvp");
}

void EquityPVPController::openEquityHeroInfo(const Ref<HeroVo>&) {
    notBuiltOpener("equitypvp");
}

EquityArtifactLevels EquityPVPController::getCupEquityArtifactInfo() const {
    return notBuilt<EquityArtifactLevels>("equitypvp");
}
