#include "package/equitypvp/EquityPVPController.h"

#include "core/NotBuilt.h"

void EquityPVPController::openEquityPvpView() {
    notBuiltOpener("equitypvp");
}

void EquityPVPController::openEquityPvpBattleResult(const Ref<VideoVsRecord>&) {
    notBuiltOpener("equitypvp");
}

EquityArtifactLevels EquityPVPController::getCupEquityArtifactInfo() const {
    return notBuilt<EquityArtifactLevels>("equitypvp");
}

int EquityPVPController::getArtifactLv() const {
    return notBuilt<int>("equitypvp");
}

int EquityPVPController::getCurEquityArtifactSkillLv() const {
    return notBuilt<int>("equitypvp");
}
