#include "package/doraduze/DorAduzeController.h"

#include "core/NotBuilt.h"

void DorAduzeController::openDorAduzeView() {
    notBuiltOpener("doraduze");
}

void DorAduzeController::openDorAduzePlayerInfoView(const SC_GET_PLAYER_INFO&) {
    notBuiltOpener("doraduze");
}

std::optional<FeatureState> DorAduzeController::getDorAduzeState() const {
    return notBuilt<std::optional<FeatureState>>("doraduze");
}
